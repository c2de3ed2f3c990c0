/*
 * Shows a sheet with search, a grid of sections and the appearance settings. Search and the
 * sections that are screens take one path, which closes the sheet and then opens the screen in the
 * tabs. Sections that are web pages open outside that path.
 */
import type { Href } from 'expo-router';
import { Pressable, View } from 'react-native';

import { AppearancePanel } from '@/modules/navigation/components/appearance-panel';
import { MORE_SECTIONS, type MoreSection } from '@/modules/navigation/lib/more-sections';
import { openWebPage } from '@/shared/lib/external-links';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { ICON, SPACE } from '@/shared/theme/tokens';
import { ActionTile } from '@/shared/ui/action-tile';
import { AppText } from '@/shared/ui/app-text';
import { FloatingSheet } from '@/shared/ui/floating-sheet';
import { SearchSolidIcon } from '@/shared/ui/icons/search-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { verticalTouchSlop } from '@/shared/ui/touch-slop';

const PILL_RADIUS = 1000;
/**
 * Sets the height of the field as well as its touch area, so the two cannot drift apart.
 */
const SEARCH_HEIGHT = 42;
/**
 * Three tiles take 90% of the row and leave the rest for the gaps; a fourth would need 120%, so it
 * wraps.
 */
const THREE_IN_A_ROW = { minWidth: '30%' } as const;

export function MoreSheet({ onClose }: { onClose: () => void }) {
  const styles = useThemedStyles();
  const openInTab = useOpenInTab();

  // Shared by search and the section tiles, so that neither leaves the sheet open over the new
  // screen.
  const openScreen = (href: Href) => {
    onClose();
    openInTab(href);
  };

  return (
    <FloatingSheet accessibilityLabel="Ещё" onClose={onClose}>
      <Pressable
        accessibilityRole="search"
        aria-label="Поиск"
        hitSlop={verticalTouchSlop(SEARCH_HEIGHT)}
        onPress={() => openScreen('/search')}
        style={({ pressed }) => [styles.search, pressed && styles.pressed]}
      >
        <SearchSolidIcon size={ICON.size} color={styles.icon.color} />
        <AppText variant="dialogQuietAction" style={styles.searchText}>
          Поиск
        </AppText>
        <InnerStroke color={styles.searchEdge.color} radius={PILL_RADIUS} />
      </Pressable>
      <View collapsable={false} aria-label="Разделы" style={styles.tiles}>
        {MORE_SECTIONS.map((section) => (
          <SectionTile key={section.label} section={section} onOpenScreen={openScreen} />
        ))}
      </View>
      <AppearancePanel />
    </FloatingSheet>
  );
}

/**
 * The kind of a section tells whether it carries an href within the app or a url for the web.
 */
type SectionTileProps = { section: MoreSection; onOpenScreen: (href: Href) => void };

function SectionTile({ section, onOpenScreen }: SectionTileProps) {
  const open = () => {
    // Only a screen closes the sheet. A web page leaves it open beneath, and a failure to open one
    // passes without a message.
    if (section.kind === 'screen') onOpenScreen(section.href);
    else openWebPage(section.url).catch(() => undefined);
  };

  return (
    <ActionTile
      icon={section.icon}
      label={section.label}
      role="link"
      onPress={open}
      style={THREE_IN_A_ROW}
    />
  );
}

/**
 * The entries searchEdge and icon hold only a colour, read as a value for the stroke and the
 * search icon.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    height: SEARCH_HEIGHT,
    paddingHorizontal: SPACE.lg,
    borderRadius: PILL_RADIUS,
    backgroundColor: palette.framedFill,
  },
  searchText: { flex: 1, color: palette.composerFaint },
  searchEdge: { color: palette.framedEdge },
  pressed: { backgroundColor: palette.neutralFillPressed },
  icon: { color: palette.composerQuiet },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
}));
