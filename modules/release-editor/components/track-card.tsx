/*
 * Joins the header, the fields and the removal dialog of one track into a card. Form values,
 * validation errors and the two upload stores are combined into the title and status that the
 * header shows. Expansion belongs to the parent, while the card itself only remembers whether
 * removal is being confirmed. Upload state is looked up by track id, whereas form values and
 * errors are looked up by position.
 */
import { useDeferredValue, useState } from 'react';
import { useFormState, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { TrackCardHeader } from '@/modules/release-editor/components/track-card-header';
import { TrackFields } from '@/modules/release-editor/components/track-fields';
import { clearTrackWork } from '@/modules/release-editor/lib/editor-work';
import { useReleaseLocks } from '@/modules/release-editor/lib/release-locks-context';
import { getTrackAudio, useTrackAudioStore } from '@/modules/release-editor/lib/track-audio-store';
import { getTrackTitle } from '@/modules/release-editor/lib/track-form';
import { getTrackStatus } from '@/modules/release-editor/lib/track-status';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import {
  isVideoUploading,
  useVideoUploadStore,
} from '@/modules/release-editor/lib/video-upload-store';
import { usePalette } from '@/shared/theme/appearance';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { ConfirmDialog } from '@/shared/ui/confirm-dialog';
import { TrashSolidIcon } from '@/shared/ui/icons/trash-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { QuietChip } from '@/shared/ui/quiet-chip';

type TrackCardProps = {
  index: number;
  trackCount: number;
  isExpanded: boolean;
  onToggle: () => void;
  onMove: (toIndex: number) => void;
  /**
   * Called only after the user has confirmed, when the work tied to the track has been cleared.
   */
  onRemove: () => void;
};

export function TrackCard({
  index,
  trackCount,
  isExpanded,
  onToggle,
  onMove,
  onRemove,
}: TrackCardProps) {
  const palette = usePalette();
  const { control, getValues } = useEditorForm();
  const { lockedTrackIds } = useReleaseLocks();
  // What is typed shows at once, and the head of its card a moment later.
  const track = useDeferredValue(useWatch({ control, name: `tracks.${index}` }));
  const { errors } = useFormState({ control, name: `tracks.${index}` });
  // Comes from the deferred value, so the id, title and status are all drawn from the same
  // snapshot of the track.
  const { trackId } = track;
  const audioAttempt = useTrackAudioStore(({ tracks }) => getTrackAudio(tracks, trackId).attempt);
  // Selects the verdict instead of the whole attempt, so changes to the attempt that leave the
  // verdict the same need not render the card.
  const isClipUploading = useVideoUploadStore(({ attempts }) =>
    isVideoUploading(attempts[trackId]),
  );
  const [isRemoving, setIsRemoving] = useState(false);
  const title = getTrackTitle(track, index);
  const status = getTrackStatus(track, {
    audioAttempt,
    hasErrors: errors.tracks?.[index] !== undefined,
    isClipUploading,
  });
  const separator = { borderTopColor: palette.contentSeparator };

  // The order matters: the track has to be read from the form before onRemove takes it out. Once
  // index 1 of three is gone, `tracks.1` would be the former third track, and the wrong work would
  // be cleared. The values come from getValues because the watched track is deferred and may lag
  // behind.
  const remove = () => {
    setIsRemoving(false);
    clearTrackWork(getValues(`tracks.${index}`));
    onRemove();
  };

  // Collapsing unmounts the fields, so local state inside them is lost, but the form values are
  // not kept there. A locked track has no removal chip. The dialog sits outside the expanded part
  // and therefore does not depend on it.
  return (
    <View style={[styles.card, { backgroundColor: palette.framedFill }]}>
      <TrackCardHeader
        index={index}
        trackCount={trackCount}
        title={title}
        status={status}
        isExpanded={isExpanded}
        onToggle={onToggle}
        onMove={onMove}
      />
      {isExpanded ? (
        <View style={[styles.fields, separator]}>
          <TrackFields index={index} />
          {lockedTrackIds.includes(trackId) ? null : (
            <View style={[styles.actions, separator]}>
              <QuietChip
                isInline
                icon={TrashSolidIcon}
                label="Удалить трек"
                onPress={() => setIsRemoving(true)}
              />
            </View>
          )}
        </View>
      ) : null}
      <InnerStroke color={palette.composerEdge} radius={RADIUS.lg} />
      {isRemoving ? (
        <ConfirmDialog
          note="Удаление трека"
          title="Удалить трек?"
          subject={title}
          subjectTone="danger"
          confirmLabel="Удалить"
          confirmVariant="quietDanger"
          onConfirm={remove}
          onClose={() => setIsRemoving(false)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: RADIUS.lg },
  fields: { gap: SPACE.xl, padding: SPACE.lg, borderTopWidth: StyleSheet.hairlineWidth },
  actions: {
    flexDirection: 'row',
    paddingTop: SPACE.lg,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
});
