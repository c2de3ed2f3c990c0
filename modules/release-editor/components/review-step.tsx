/*
 * Builds the last look at a release: lists of findings by severity, followed by the preview for
 * listeners. useReleaseReview sorts the findings, and each goes into a ReviewIssues list that
 * calls renderFix when a line is opened. renderFix answers with the matching fields of the release
 * or of a track, or with a chip that leads to the tracks. These fields are the editor's own
 * components, so the release can be mended without leaving the step.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';

import { AiQuestionField } from '@/modules/release-editor/components/ai-question-field';
import { CoverField } from '@/modules/release-editor/components/cover-field';
import { GenreFields } from '@/modules/release-editor/components/genre-fields';
import { LabelFields } from '@/modules/release-editor/components/label-fields';
import { ListenerPreview } from '@/modules/release-editor/components/listener-preview';
import { PlatformsField } from '@/modules/release-editor/components/platforms-field';
import { ReleaseArtistsFields } from '@/modules/release-editor/components/release-artists-fields';
import { ReleaseDateFields } from '@/modules/release-editor/components/release-date-fields';
import { ReleaseTitleFields } from '@/modules/release-editor/components/release-title-fields';
import { ReleaseTypePicker } from '@/modules/release-editor/components/release-type-picker';
import { ReviewIssues } from '@/modules/release-editor/components/review-issues';
import { TrackFields } from '@/modules/release-editor/components/track-fields';
import type { EditorCatalogs } from '@/modules/release-editor/lib/editor-catalogs';
import { useReleaseReview } from '@/modules/release-editor/lib/release-review';
import {
  describeReviewHeading,
  type ReleaseFixField,
  type ReviewFix,
} from '@/modules/release-editor/lib/review-model';
import type { TrackPart } from '@/modules/release-editor/lib/track-part';
import { usePalette } from '@/shared/theme/appearance';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CountBadge } from '@/shared/ui/count-badge';
import { ArrowRightSolidIcon } from '@/shared/ui/icons/arrow-right-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { QuietChip } from '@/shared/ui/quiet-chip';

type ReviewStepProps = {
  catalogs: EditorCatalogs;
  /**
   * Behind the chip that renderFix shows when a finding concerns neither one release field nor one
   * track.
   */
  onOpenTracks: () => void;
  /** Scrolls to a line that is no longer on screen. */
  revealLine: (line: ViewInstance) => void;
};

/** What is still missing, what a moderator may object to, and the release as listeners will see it. */
export function ReviewStep({ catalogs, onOpenTracks, revealLine }: ReviewStepProps) {
  const { review, platformCount } = useReleaseReview(catalogs);
  // liveItems goes to three of the lists below, so a line that moves between them while open can
  // be held in place. The Apple Music line is a single item of its own and takes no part in this.
  const { blockingItems, blockingCount, warnItems, appleMusicItem, hintItems, liveItems } = review;

  // The first two kinds return early, so the chip at the end serves the remaining kind.
  const renderFix = (fix: ReviewFix) => {
    if (fix.kind === 'release') return <ReleaseFix field={fix.field} catalogs={catalogs} />;
    if (fix.kind === 'track') return <TrackFix index={fix.index} parts={fix.parts} />;
    return (
      <QuietChip
        isInline
        icon={ArrowRightSolidIcon}
        label="Перейти к трекам"
        style={styles.chip}
        onPress={onOpenTracks}
      />
    );
  };

  // Each list keeps its own open line, so one may be open in each, but only the blocking list
  // opens its first line by itself. The blocking section wraps its list from outside and keeps its
  // heading when nothing blocks; the others get their section through frame and vanish with their
  // last visible line. A blocking count of 0 becomes undefined, which hides the badge.
  return (
    <>
      <ReviewSection {...describeReviewHeading(review)} count={blockingCount || undefined}>
        <ReviewIssues
          isFirstOpen
          items={blockingItems}
          liveItems={liveItems}
          tone="error"
          renderFix={renderFix}
          onOpen={revealLine}
        />
      </ReviewSection>
      <ReviewIssues
        items={warnItems}
        liveItems={liveItems}
        tone="warn"
        renderFix={renderFix}
        onOpen={revealLine}
        frame={frameWith(
          'Стоит проверить',
          'Отправке это не мешает, но модератор может попросить исправить.',
        )}
      />
      <ReviewIssues
        items={[appleMusicItem]}
        tone="warn"
        renderFix={renderFix}
        onOpen={revealLine}
        frame={frameWith(
          'Сроки проверки',
          'Отправке это не мешает. Если дата релиза близко, уберите Apple Music или перенесите дату.',
        )}
      />
      <ReviewIssues
        items={hintItems}
        liveItems={liveItems}
        tone="hint"
        renderFix={renderFix}
        onOpen={revealLine}
        frame={frameWith(
          'Советы',
          'Отправке они не мешают. Посмотрите, если хотите сделать релиз ещё лучше.',
        )}
      />
      <ReviewSection title="Как релиз увидят слушатели">
        <ListenerPreview platformCount={platformCount} />
      </ReviewSection>
    </>
  );
}

/**
 * Returns a function that ReviewIssues calls directly and doesn't render as a component. A new one
 * is made in each render, so using it as a component type would remount the list each time and
 * lose the open line and its state.
 */
const frameWith = (title: string, text: string) =>
  function frameList(list: ReactNode) {
    return (
      <ReviewSection title={title} text={text}>
        {list}
      </ReviewSection>
    );
  };

/**
 * count is tested against undefined, so a 0 passed here would be drawn as a badge; callers leave
 * it out to show none.
 */
type ReviewSectionProps = { title: string; count?: number; text?: string; children: ReactNode };

/**
 * Spaces in the title become non-breaking, so it has no place to wrap and shrinks to fit one line
 * instead. The badge beside it keeps its size, as only the title is allowed to shrink.
 */
export function ReviewSection({ title, count, text, children }: ReviewSectionProps) {
  const palette = usePalette();
  return (
    <View style={[styles.section, { backgroundColor: palette.framedFill }]}>
      <View style={styles.head}>
        <AppText
          role="heading"
          variant="contentPostTitle"
          numberOfLines={1}
          adjustsFontSizeToFit
          style={[styles.title, { color: palette.contentText }]}
        >
          {title.replaceAll(' ', '\u00A0')}
        </AppText>
        {count === undefined ? null : (
          <CountBadge text={String(count)} color={palette.danger} fill={palette.dangerTint} />
        )}
      </View>
      {text ? (
        <AppText variant="contentCardText" style={{ color: palette.contentMuted }}>
          {text}
        </AppText>
      ) : null}
      {children}
      <InnerStroke color={palette.composerEdge} radius={RADIUS.lg} />
    </View>
  );
}

type ReleaseFixProps = { field: ReleaseFixField; catalogs: EditorCatalogs };

/** The fields of the release step, without the card around them. */
export function ReleaseFix({ field, catalogs }: ReleaseFixProps) {
  // There is no default branch: a new ReleaseFixField value needs its own case here, or its line
  // opens with no fields in it. Catalogs matter to the label, genre and platforms cases alone.
  switch (field) {
    case 'type':
      return <ReleaseTypePicker />;
    case 'title':
      return <ReleaseTitleFields />;
    case 'artists':
      return <ReleaseArtistsFields />;
    case 'label':
      return <LabelFields canUseCustomCopyright={catalogs.canUseCustomCopyright} />;
    case 'genre':
      return <GenreFields genres={catalogs.genres} />;
    case 'date':
      return <ReleaseDateFields />;
    case 'ai':
      return <AiQuestionField />;
    case 'platforms':
      return (
        <PlatformsField
          platformGroups={catalogs.platformGroups}
          isCatalogFailed={catalogs.isPlatformCatalogFailed}
        />
      );
    case 'cover':
      return <CoverField />;
  }
}

type TrackFixProps = { index: number; parts: TrackPart[] | null };

/** The fields of a track that lacked something; those that are complete by now stay. */
export function TrackFix({ index, parts }: TrackFixProps) {
  // Starts from the parts lacking when the line is opened. Collapsing the line unmounts this
  // component, so the next opening starts afresh and leaves out what has been completed.
  const [heldParts, setHeldParts] = useState(parts);
  // Parts that are lacking now but not held yet. It is null in two cases: nothing is held as a
  // list any more, or parts itself has become null.
  const added = heldParts && (parts?.filter((part) => !heldParts.includes(part)) ?? null);
  // State is set during render, so React renders again before the fields are drawn with an old
  // list. The condition ends the loop: with one part held and another reported, the first pass
  // holds both, and the second finds nothing to add. If parts turns null, null is held from then
  // on and later lists are ignored.
  if (heldParts && (!added || added.length > 0)) setHeldParts(added && [...heldParts, ...added]);

  // The held list is passed, not parts: a field completed by the first typed letter would
  // otherwise vanish under the cursor. A held null reaches TrackFields as undefined.
  return <TrackFields index={index} parts={heldParts ?? undefined} />;
}

const styles = StyleSheet.create({
  section: { gap: SPACE.md, padding: SPACE.lg, borderRadius: RADIUS.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  title: { flexShrink: 1 },
  chip: { alignSelf: 'flex-start' },
});
