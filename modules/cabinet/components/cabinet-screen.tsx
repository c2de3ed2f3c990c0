import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CabinetHeader, type CabinetHeaderProps } from '@/modules/cabinet/components/cabinet-header';

type CabinetScreenProps = Pick<CabinetHeaderProps, 'title' | 'isRoot' | 'gutter'> & {
  isSectionHeader?: boolean;
  /** Left out: the account actions. Given, even as null: what stands at the end of the header. */
  headerActions?: ReactNode;
  /** Drawn beneath the header and the body; it positions itself. */
  backdrop?: ReactNode;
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
  children,
}: CabinetScreenProps) {
  return (
    <View style={styles.fill}>
      {backdrop}
      <CabinetHeader
        title={title}
        isRoot={isRoot}
        isSection={isSectionHeader}
        gutter={gutter}
        actions={headerActions}
      />
      <View style={styles.fill}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
