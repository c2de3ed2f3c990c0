/*
 * Lets an artist submit one release for pitching. The promo overview is loaded first, the release
 * named in the address is then looked up in it, and the outcome picks between the form and a
 * closed notice. The submission command lives one level above the form, so it outlasts the moment
 * the form gives way to the notice. The form takes its track and texts from a draft kept per
 * release and its photos from a separate hook, and on each render works out from both what is
 * still missing before it enables sending.
 */
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { PitchingPhotos } from '@/modules/promo/components/pitching-photos';
import { PitchingReleaseCard } from '@/modules/promo/components/pitching-release-card';
import { PitchingTrackPicker } from '@/modules/promo/components/pitching-track-picker';
import { PromoIntro } from '@/modules/promo/components/promo-intro';
import { usePitchingPhotos } from '@/modules/promo/lib/pitching-photos';
import { usePromoOverview } from '@/modules/promo/lib/promo-queries';
import {
  formatDayMonth,
  getPitchingStatusLabel,
  listMissingPitchingFields,
  PITCHING_TEXT_MAX,
} from '@/modules/promo/lib/promo-rules';
import { getPitchingDraftName, useSubmitPitching } from '@/modules/promo/lib/submit-pitching';
import type { PromoRelease } from '@/shared/api/generated/endpoints/promo/promo';
import { useShownCommand } from '@/shared/lib/use-command';
import { useDraft } from '@/shared/lib/use-draft';
import { useAddressParams } from '@/shared/navigation/use-address-params';
import { usePalette } from '@/shared/theme/appearance';
import { FIELD_LABEL_GAP, PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { MegaphoneSolidIcon } from '@/shared/ui/icons/megaphone-solid-icon';
import { Notice } from '@/shared/ui/notice';
import { PillAction } from '@/shared/ui/pill-action';
import { QueryView } from '@/shared/ui/query-view';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { ScrollPage } from '@/shared/ui/scroll-page';
import { TextAreaField } from '@/shared/ui/text-area-field';

const ONCE_NOTE = 'Каждый релиз можно отправить один раз.';

export function PitchingScreen() {
  return (
    <CabinetScreen title="Питчинг" isSectionHeader gutter={PAGE_GUTTER} isPlayerHidden>
      <Pitching />
    </CabinetScreen>
  );
}

/**
 * The child function runs with a loaded overview, so PitchingOf needs no loading state: a release
 * it can't find is absent from the list, not still on its way.
 */
function Pitching() {
  return (
    <QueryView
      query={usePromoOverview()}
      errorMessage="Не удалось загрузить промо"
      waitingDelay={0}
      errorStyle={styles.error}
    >
      {({ releases }) => <PitchingOf releases={releases} />}
    </QueryView>
  );
}

/**
 * All hooks stand before the early returns because React needs them in the same order on each
 * render. That is why the submission is set up from the address's releaseId and not from the
 * release, which may be undefined.
 */
function PitchingOf({ releases }: { releases: PromoRelease[] }) {
  const { releaseId } = useAddressParams<{ releaseId: string }>();
  const router = useRouter();
  const release = releases.find(({ id }) => id === releaseId);
  // dismissTo goes back to /promo if it is in the history and otherwise replaces this page with
  // it, so the used form isn't left underneath.
  const submission = useSubmitPitching(releaseId, () => router.dismissTo('/promo'));
  // Here and not in the form, which is gone before the submission counts as done.
  useShownCommand(submission);

  // An id that is unknown and a release that isn't in the overview yet look the same here and get
  // the same text.
  if (!release) {
    return (
      <PitchingClosed
        title="Этот релиз пока нельзя отправить"
        text="Когда модерация одобрит релиз, его можно будет отправить на питчинг."
      />
    );
  }
  // Only a release with no pitching entry gets the form. An entry of any status, a rejected one
  // included, leads to the notice below, which is how the page keeps to one submission per
  // release.
  if (!release.pitching) return <PitchingForm release={release} submission={submission} />;
  const { status, submittedAt } = release.pitching;
  // An empty result drops the first sentence of the notice. With a day of "5 мая" the text starts
  // "Заявка от 5 мая." and goes on with the note; without one the note stands alone.
  const day = formatDayMonth(submittedAt);
  return (
    <PitchingClosed
      title={getPitchingStatusLabel(status)}
      text={day ? `Заявка от ${day}. ${ONCE_NOTE}` : ONCE_NOTE}
    />
  );
}

function PitchingClosed({ title, text }: { title: string; text: string }) {
  const router = useRouter();
  return (
    <View style={styles.closed}>
      <QuietEmpty icon={MegaphoneSolidIcon} title={title} text={text}>
        <PillAction
          tone="accent"
          label="Перейти в промо"
          isInline
          onPress={() => router.dismissTo('/promo')}
        />
      </QuietEmpty>
    </View>
  );
}

type PitchingFormProps = {
  release: PromoRelease;
  /**
   * Owned by the parent. The form only starts it, locks its fields while it runs and shows its
   * error.
   */
  submission: ReturnType<typeof useSubmitPitching>;
};

export function PitchingForm({ release, submission }: PitchingFormProps) {
  const { composerFaint } = usePalette();
  const { tracks } = release;
  // The draft's name carries the release id, so texts for two releases don't mix. A sole track is
  // chosen from the start, as there is nothing to pick: one track with id "t1" gives "t1", while
  // two tracks or none leave the choice blank.
  const [draft, setDraft] = useDraft(getPitchingDraftName(release.id), {
    trackId: tracks.length === 1 ? (tracks[0]?.id ?? '') : '',
    description: '',
    bio: '',
  });
  const { trackId, description, bio } = draft;
  // Photos aren't part of the draft. The list for display and the keys to send are separate
  // values, and only the keys count towards a complete form.
  const { photos, uploadedKeys, isUploading, limitError, addPhoto, removePhoto } =
    usePitchingPhotos();
  const { isRunning, errorMessage } = submission;

  // Recomputed on each render, so the button and the note under it follow every edit. With three
  // entries in photos and one in uploadedKeys the count passed is 1.
  const missing = listMissingPitchingFields({
    trackId,
    description,
    bio,
    photoCount: uploadedKeys.length,
  });
  // One notice serves both sources. A submission error wins, and the photo limit shows only when
  // there is none.
  const problem = errorMessage ?? limitError;

  // Checks nothing itself: the button's isDisabled keeps it from running while fields are missing
  // or photos are uploading. Texts are trimmed here and not in onChangeText, where a space typed
  // after a word would vanish before the next word began.
  const send = () =>
    submission.run({
      trackId,
      trackDescription: description.trim(),
      artistBio: bio.trim(),
      photoKeys: uploadedKeys,
    });

  return (
    <ScrollPage keyboardGap={SPACE.xl} gutter={PAGE_GUTTER} gap={SPACE.xl}>
      <PitchingReleaseCard release={release} />
      <PromoIntro text="Расскажите о ключевом треке и о себе. Команда Dorudiа проверит заявку и подаст релиз на питчинг. Отправить релиз можно один раз." />
      <FormField label="Ключевой трек" note={tracks.length > 1 ? 'нажмите на трек' : undefined}>
        <PitchingTrackPicker
          tracks={tracks}
          selectedTrackId={trackId}
          isDisabled={isRunning}
          onSelect={(selected) => setDraft({ ...draft, trackId: selected })}
        />
      </FormField>
      <FormField label="Описание трека">
        <TextAreaField
          value={description}
          placeholder="О чём трек, как звучит, на что похож"
          maxLength={PITCHING_TEXT_MAX}
          isDisabled={isRunning}
          onChangeText={(text) => setDraft({ ...draft, description: text })}
        />
      </FormField>
      <FormField label="Биография артиста" note="от третьего лица">
        <TextAreaField
          value={bio}
          placeholder="Вера — певица из Казани, пишет песни о ночных городах…"
          maxLength={PITCHING_TEXT_MAX}
          isDisabled={isRunning}
          onChangeText={(text) => setDraft({ ...draft, bio: text })}
        />
      </FormField>
      <FormField label="Фотографии артиста">
        <PitchingPhotos
          photos={photos}
          isDisabled={isRunning}
          onAdd={addPhoto}
          onRemove={removePhoto}
        />
      </FormField>
      {problem ? <Notice tone="danger" message={problem} /> : null}
      <View style={styles.send}>
        <PillAction
          tone="accent"
          label={isRunning ? 'Отправляем…' : 'Отправить на питчинг'}
          isLoading={isRunning}
          isDisabled={missing.length > 0 || isUploading}
          onPress={send}
        />
        <AppText variant="composerChip" style={[styles.sendNote, { color: composerFaint }]}>
          {describeSending(missing, isUploading)}
        </AppText>
      </View>
    </ScrollPage>
  );
}

/**
 * The order matters: while photos upload, their keys may not be counted yet, so a list of missing
 * fields could name something already on its way. After that, two missing names "a" and "b" give
 * "Осталось: a, b", and only a complete form gets the warning that sending is final.
 */
function describeSending(missing: readonly string[], isUploading: boolean): string {
  if (isUploading) return 'Дождитесь загрузки фотографий';
  if (missing.length > 0) return `Осталось: ${missing.join(', ')}`;
  return 'После отправки изменить заявку не получится';
}

type FormFieldProps = { label: string; note?: string; children: ReactNode };

/**
 * Non-breaking spaces leave the label no place to break between words. When the label and the note
 * don't fit side by side, the wrapping row moves the note below instead of splitting the label.
 */
export function FormField({ label, note, children }: FormFieldProps) {
  const { composerFaint, contentText } = usePalette();
  return (
    <View style={styles.field}>
      <View style={styles.label}>
        <AppText variant="contentName" numberOfLines={1} style={{ color: contentText }}>
          {label.replaceAll(' ', '\u00A0')}
        </AppText>
        {note ? (
          <AppText variant="composerChip" style={{ color: composerFaint }}>
            {note}
          </AppText>
        ) : null}
      </View>
      {children}
    </View>
  );
}

/**
 * In label only columnGap is set, so a note that wraps to a second line adds no extra space
 * between the lines.
 */
const styles = StyleSheet.create({
  closed: { flex: 1, justifyContent: 'center' },
  error: { paddingHorizontal: PAGE_GUTTER },
  send: { gap: SPACE.md },
  sendNote: { textAlign: 'center' },
  field: { gap: FIELD_LABEL_GAP },
  label: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: SPACE.md,
  },
});
