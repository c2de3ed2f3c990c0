import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  CabinetHeader,
  type CabinetHeaderProps,
} from '@/modules/cabinet/components/cabinet-header';
import { MiniPlayer } from '@/modules/player/components/mini-player';
import { selectCurrentTrack, usePlayerStore } from '@/modules/player/lib/use-player-store';
import { useIsFocusLayer } from '@/shared/navigation/use-focus-layer';
import { BottomInsetContext, useBottomSpace } from '@/shared/ui/bottom-inset';

type CabinetScreenProps = Pick<CabinetHeaderProps, 'title' | 'isRoot' | 'gutter'> & {
  isSectionHeader?: boolean;
  /** Left out: the account actions. Given, even as null: what stands at the end of the header. */
  headerActions?: ReactNode;
  /** Drawn beneath the header and the body; it positions itself. */
  backdrop?: ReactNode;
  isPlayerHidden?: boolean;
  children?: ReactNode;
};

/** The frame of every screen of the cabinet. */
export function CabinetScreen({
  title,
  isRoot,
  isSectionHeader,
  gutter,
  headerActions,
  backdrop,
  isPlayerHidden = false,
  children,
}: CabinetScreenProps) {
  // Inside the tabs the tab bar holds the player, and nothing lies beneath the first screen of one.
  const isOverTabs = useIsFocusLayer();
  const hasTrack = usePlayerStore((state) => !!selectCurrentTrack(state));
  const hasPlayer = isOverTabs && !isPlayerHidden && hasTrack;
  const bottomSpace = useBottomSpace();
  return (
    <View style={styles.fill}>
      {backdrop}
      <CabinetHeader
        title={title}
        isRoot={isRoot && !isOverTabs}
        isSection={isSectionHeader || isRoot}
        gutter={gutter}
        actions={headerActions}
      />
      {/* The player below the page stands clear of the system's buttons by itself. */}
      <BottomInsetContext value={hasPlayer ? 0 : bottomSpace}>
        <View style={styles.fill}>{children}</View>
      </BottomInsetContext>
      {hasPlayer ? <MiniPlayer placement="screen" /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
