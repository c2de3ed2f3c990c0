/*
 * Draws two framed lists for a profile page: the member's links elsewhere, and the steps that help
 * an owner fill an empty page. Links are folded to a short list until the reader asks for the
 * rest, and a tap hands the address to openContentLink. The steps are fixed and lead to screens
 * inside the app. Both lists share the styles at the end, so their rows look alike.
 */
import { type Href, useRouter } from 'expo-router';
import { useState } from 'react';
import { Pressable, View } from 'react-native';

import { getLinkGlyph, type ProfileLink } from '@/modules/public-profile/lib/profile-links';
import { openContentLink } from '@/shared/lib/external-links';
import { makeRowKeys } from '@/shared/lib/row-keys';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FramedGroup } from '@/shared/ui/framed-group';
import { ArrowUpRightSolidIcon } from '@/shared/ui/icons/arrow-up-right-solid-icon';
import { ChevronRightSolidIcon } from '@/shared/ui/icons/chevron-right-solid-icon';
import { GlobeSolidIcon } from '@/shared/ui/icons/globe-solid-icon';
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { NewspaperSolidIcon } from '@/shared/ui/icons/newspaper-solid-icon';
import { PenWritingSolidIcon } from '@/shared/ui/icons/pen-writing-solid-icon';
import { PinSolidIcon } from '@/shared/ui/icons/pin-solid-icon';

/**
 * Also part of the left padding of the "more" row, which keeps its text in line with the titles
 * above it.
 */
const GLYPH_SIZE = 18;
/**
 * With four links there is no button. With five, four are shown and the button offers one more.
 */
const FOLDED_COUNT = 4;

/** Where else the member can be found. */
export function ProfileLinks({ links }: { links: ProfileLink[] }) {
  const styles = useThemedStyles();
  // Goes from false to true and never back: once all the links are shown, the button that sets it
  // is gone.
  const [isExpanded, setIsExpanded] = useState(false);
  const shown = isExpanded ? links : links.slice(0, FOLDED_COUNT);
  // Counted from what is shown, so it drops to 0 on expanding and the button goes away without a
  // check of its own.
  const hiddenCount = links.length - shown.length;
  // Read by index next to the shown links, so the keys have to be made from that same list and not
  // from all the links.
  const keys = makeRowKeys(shown, ({ title, url }) => `${title}:${url}`);

  return (
    <FramedGroup title="где найти" style={styles.group}>
      {shown.map((link, index) => (
        <LinkRow key={keys[index]} link={link} />
      ))}
      {hiddenCount > 0 ? (
        <Pressable
          role="button"
          onPress={() => setIsExpanded(true)}
          style={({ pressed }) => [styles.more, pressed && styles.pressed]}
        >
          <AppText variant="dialogText" style={styles.quiet}>
            Показать ещё {hiddenCount}
          </AppText>
        </Pressable>
      ) : null}
    </FramedGroup>
  );
}

/**
 * Title and address are cut to one line on screen, but the label for screen readers has both in
 * full. The address is for reading; the tap opens the url.
 */
function LinkRow({ link }: { link: ProfileLink }) {
  const styles = useThemedStyles();
  const navigate = useOpenInTab();
  const { title, url, address, isSmartLink } = link;

  return (
    <Pressable
      role="link"
      aria-label={`${title}, ${address}`}
      onPress={() => void openContentLink(url, navigate)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <LinkGlyph link={link} />
      <View style={styles.texts}>
        <AppText variant="contentName" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        <AppText variant="composerChip" numberOfLines={1} style={styles.faint}>
          {isSmartLink ? `Смарт-ссылка · ${address}` : address}
        </AppText>
      </View>
      <ArrowUpRightSolidIcon size={12} color={styles.faint.color} />
    </Pressable>
  );
}

/** The mark of a service, larger or smaller about its centre. */
function LinkGlyph({ link }: { link: ProfileLink }) {
  const { quiet } = useThemedStyles();
  const { path, scale } = getLinkGlyph(link);
  // The path is drawn on a 24 by 24 grid, and the scale is applied by showing a smaller or larger
  // square of it around the centre at 12. Scale 1 gives "0 0 24 24". Scale 2 gives a side of 12
  // from 6, "6 6 12 12", so the mark looks twice as large. Scale 0.5 gives "-12 -12 48 48", half
  // as large. The scale has to be above zero, as the side is divided by it.
  const side = 24 / scale;
  const start = 12 - side / 2;
  return (
    <Glyph
      size={GLYPH_SIZE}
      color={quiet.color}
      path={path}
      viewBox={`${start} ${start} ${side} ${side}`}
    />
  );
}

/**
 * Shown in this order. The titles serve as keys, so no two may be the same; the targets may
 * repeat, as the first three do.
 */
const STEPS: [icon: IconView, title: string, href: Href][] = [
  [PenWritingSolidIcon, 'Рассказать о себе в биографии', '/settings/public-profile'],
  [GlobeSolidIcon, 'Добавить ссылки на площадки и соцсети', '/settings/public-profile'],
  [PinSolidIcon, 'Закрепить лучшие релизы наверху', '/settings/public-profile'],
  [NewspaperSolidIcon, 'Написать первый пост в ленту', '/posts/new'],
];

/** What a member can do about their empty page. */
export function ProfileSetup() {
  // Unlike the links above, a step is pushed onto the navigation stack, so going back returns to
  // the profile.
  const styles = useThemedStyles();
  const router = useRouter();

  return (
    <FramedGroup style={styles.group}>
      {STEPS.map(([Icon, title, href]) => (
        <Pressable
          key={title}
          role="button"
          onPress={() => router.push(href)}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          <Icon size={GLYPH_SIZE} color={styles.quiet.color} />
          <AppText variant="contentName" style={[styles.texts, styles.title]}>
            {title}
          </AppText>
          <ChevronRightSolidIcon size={12} color={styles.faint.color} />
        </Pressable>
      ))}
    </FramedGroup>
  );
}

/**
 * The entries quiet and faint are used twice: as text styles, and for their colour, which the
 * icons take as a prop. The flexible texts entry fills the middle of a row and so pushes the small
 * arrow to the right edge.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  group: { paddingHorizontal: PAGE_GUTTER },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    minHeight: 60,
    paddingVertical: SPACE.md,
    paddingHorizontal: SPACE.lg,
  },
  more: {
    justifyContent: 'center',
    minHeight: 48,
    paddingVertical: SPACE.md,
    // Below the titles.
    paddingLeft: SPACE.lg + GLYPH_SIZE + SPACE.md,
    paddingRight: SPACE.lg,
  },
  pressed: { backgroundColor: palette.neutralFillPressed },
  texts: { flex: 1, gap: SPACE.xxs },
  title: { color: palette.contentText },
  quiet: { color: palette.composerQuiet },
  faint: { color: palette.composerFaint },
}));
