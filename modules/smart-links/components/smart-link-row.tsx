/*
 * Shows one link of a list as a pressable row with its cover, title, subtitle and status.
 * Published links show their views and clicks in short form, while drafts show their kind and date
 * in the same place. A screen reader gets one label for the whole row, with the full counts and
 * the kind and date in either case.
 */
import { Pressable, View } from 'react-native';

import { LinkCover } from '@/modules/smart-links/components/link-cover';
import { LinkStatus } from '@/modules/smart-links/components/link-status';
import {
  describeLinkSubtitle,
  formatLinkDate,
  getKindLabel,
} from '@/modules/smart-links/lib/link-format';
import type { SmartLink } from '@/modules/smart-links/lib/smart-links-api';
import { formatCompactCount } from '@/shared/lib/format-count';
import { joinSentences } from '@/shared/lib/join-sentences';
import { parseCount } from '@/shared/lib/parse-count';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { OVERVIEW_PRESSED_OPACITY } from '@/shared/ui/overview-layout';

/**
 * Given to the cover as its side; the edge drawn over it takes the same corner radius, so the two
 * must change together.
 */
const COVER_SIZE = 64;

/**
 * `onPress` gets the link itself, so a list can pass one handler to all its rows.
 */
type SmartLinkRowProps = { link: SmartLink; onPress: (link: SmartLink) => void };

export function SmartLinkRow({ link, onPress }: SmartLinkRowProps) {
  const styles = useThemedStyles();
  // Parsed once and used twice: in full in the spoken label and shortened in the visible text.
  const views = parseCount(link.views);
  const clicks = parseCount(link.clicks);
  const subtitle = describeLinkSubtitle(link);
  // Always part of the spoken label, but visible only for a draft, as a published row gives that
  // place to the counts.
  const origin = `${getKindLabel(link.kind)} · ${formatLinkDate(link.createdAt)}`;

  // The label is written out because it replaces the texts inside the row for a screen reader. It
  // names only the unpublished state; the visible dot names both.
  return (
    <Pressable
      role="button"
      aria-label={joinSentences([
        link.title,
        subtitle,
        link.isPublished ? null : 'не опубликована',
        origin,
        `просмотров: ${views}, кликов: ${clicks}`,
      ])}
      onPress={() => onPress(link)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View>
        <LinkCover artworkUrl={link.artworkUrl} size={COVER_SIZE} radius={RADIUS.sm} />
        <InnerStroke color={styles.coverEdge.color} radius={RADIUS.sm} />
      </View>
      <View style={styles.texts}>
        <AppText variant="listTrackName" numberOfLines={1} style={styles.title}>
          {link.title}
        </AppText>
        <AppText variant="listTrackArtist" numberOfLines={1} style={styles.subtitle}>
          {subtitle}
        </AppText>
        <View style={styles.status}>
          <LinkStatus link={link} />
          <AppText variant="composerChip" numberOfLines={1} style={styles.meta}>
            {link.isPublished
              ? `${formatCompactCount(views)} просм. · ${formatCompactCount(clicks)} клик.`
              : origin}
          </AppText>
        </View>
      </View>
    </Pressable>
  );
}

/**
 * `coverEdge` isn't applied as a style: its color is read out and passed to the stroke over the
 * cover. `texts` takes the width left by the cover, so a long title is cut to one line there, and
 * `meta` may shrink beside the status.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: SPACE.sm },
  pressed: { opacity: OVERVIEW_PRESSED_OPACITY },
  coverEdge: { color: palette.coverEdge },
  texts: { flex: 1, gap: 3 },
  title: { color: palette.contentText },
  subtitle: { color: palette.contentMuted },
  status: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  meta: { flexShrink: 1, color: palette.composerFaint },
}));
