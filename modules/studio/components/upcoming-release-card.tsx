/*
 * Shows one release as a pressable card, or, through the second component, an empty state that
 * leads to the release editor. The card turns the release into display strings with the shared
 * format helpers, keeps the facts that have a value, and draws cover, status, title and artists
 * above them. A press on the card opens the release's own page. Both components only navigate and
 * hold no state; which release to show is up to the caller.
 */
import { useRouter } from 'expo-router';
import { Pressable, View } from 'react-native';

import { useGenreName } from '@/modules/releases/lib/genre-name';
import {
  formatArtists,
  formatReleaseDate,
  getReleaseTitle,
  getReleaseTypeName,
} from '@/modules/releases/lib/release-format';
import { DETAILS_STATUS_COLORS, RELEASE_STATUS_LABEL } from '@/modules/releases/lib/release-status';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { useAppearance } from '@/shared/theme/appearance';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FramedGroup } from '@/shared/ui/framed-group';
import { CalendarSolidIcon } from '@/shared/ui/icons/calendar-solid-icon';
import { ChevronRightSolidIcon } from '@/shared/ui/icons/chevron-right-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { PillAction } from '@/shared/ui/pill-action';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { QuietFact } from '@/shared/ui/quiet-fact';
import { ReleaseCover } from '@/shared/ui/release-cover';
import { StatusDot } from '@/shared/ui/status-dot';
import { useWholeWords } from '@/shared/ui/whole-words';

const COVER_SIZE = 72;

/**
 * The whole card is a single button, so its label names just the title and artists. The press goes
 * to the release by `id`, passed as a route parameter rather than built into the path string.
 */
export function UpcomingReleaseCard({ release }: { release: Release }) {
  const styles = useThemedStyles();
  const router = useRouter();
  // The status colours are a table by theme mode and then by status, so the mode is needed here
  // besides the themed styles.
  const { mode } = useAppearance();
  const genre = useGenreName(release.genreId, release.subGenreId);

  // For the cover the thumbnail key comes first, and `imageKey` is taken only when the thumbnail
  // is null or undefined.
  const { id, status, imageThumbKey, imageKey, releaseDate, type, upc } = release;
  const title = getReleaseTitle(release);
  // It yields text props together with a style. The `style` given after the spread replaces the
  // spread one, which is why `wholeWords.style` is listed again in front of the title's own
  // colour.
  const wholeWords = useWholeWords(title, 'contentPostTitle');
  const artists = formatArtists(release);
  // `flatMap` drops each fact without a value and keeps the order of the rest. A UPC of two spaces
  // trims to an empty string, so its row goes; with a date and a type but no genre, two rows
  // remain. When nothing is left, the block below the head isn't drawn, so its padding leaves no
  // gap. Labels serve as React keys and must stay distinct.
  const facts = [
    { label: 'Дата релиза', value: formatReleaseDate(releaseDate) },
    { label: 'Тип', value: getReleaseTypeName(type) },
    { label: 'Жанр', value: genre },
    { label: 'UPC', value: upc?.trim() },
  ].flatMap(({ label, value }) => (value ? [{ label, value }] : []));

  return (
    <Pressable
      role="button"
      aria-label={`${title}, ${artists}`}
      onPress={() => router.push({ pathname: '/releases/[id]', params: { id } })}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <FramedGroup>
        <View style={styles.head}>
          <View>
            <ReleaseCover
              imageKey={imageThumbKey ?? imageKey}
              size={COVER_SIZE}
              radius={RADIUS.md}
            />
            <InnerStroke color={styles.coverEdge.color} radius={RADIUS.md} />
          </View>
          <View style={styles.titles}>
            <StatusDot
              label={RELEASE_STATUS_LABEL[status]}
              color={DETAILS_STATUS_COLORS[mode][status]}
            />
            <AppText {...wholeWords} numberOfLines={2} style={[wholeWords.style, styles.title]}>
              {title}
            </AppText>
            <AppText variant="dialogText" numberOfLines={1} style={styles.faint}>
              {artists}
            </AppText>
          </View>
          <ChevronRightSolidIcon size={12} color={styles.faint.color} />
        </View>
        {facts.length > 0 ? (
          <View style={styles.facts}>
            {facts.map((fact) => (
              <QuietFact key={fact.label} {...fact} />
            ))}
          </View>
        ) : null}
      </FramedGroup>
    </Pressable>
  );
}

/**
 * The button goes to the editor with `new` in place of a release's id.
 */
export function UpcomingReleaseEmpty() {
  const router = useRouter();
  return (
    <QuietEmpty
      icon={CalendarSolidIcon}
      title="Впереди пока пусто"
      text="Релиз появится здесь, как только вы отправите его на модерацию и назначите дату выхода"
    >
      <PillAction
        tone="accent"
        label="Создать релиз"
        isInline
        onPress={() => router.push('/release-editor/new')}
      />
    </QuietEmpty>
  );
}

/**
 * `coverEdge` and `faint` are also read for their `color` alone, since the stroke and the chevron
 * take a colour and not a style. Renaming or removing that property would leave them without one.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  pressed: { opacity: 0.7 },
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, padding: SPACE.lg },
  coverEdge: { color: palette.coverEdge },
  titles: { flex: 1, gap: SPACE.xs },
  title: { color: palette.contentText },
  faint: { color: palette.composerFaint },
  facts: { gap: SPACE.md, padding: SPACE.lg },
}));
