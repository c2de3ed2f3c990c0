/*
 * Shows the release's video in one of three states, checked in this order: locked, closed, open.
 * Locked gives a caption if a video is saved and nothing otherwise, closed gives a card that
 * offers to add one, and open gives the upload field under a header that can remove it. The open
 * flag and the upload live in the form, while an attempt is reached through the upload store by
 * its slot.
 */
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { OpenVideoHeader } from '@/modules/release-editor/components/open-video-header';
import { VideoFileField } from '@/modules/release-editor/components/video-file-field';
import { getReleaseVideoSlot } from '@/modules/release-editor/lib/editor-work';
import { useReleaseLocks } from '@/modules/release-editor/lib/release-locks-context';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import type { VideoUpload } from '@/modules/release-editor/lib/video-form';
import { RELEASE_VIDEO_HELP } from '@/modules/release-editor/lib/video-help';
import { useVideoUploadStore } from '@/modules/release-editor/lib/video-upload-store';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { VideoIcon } from '@/shared/ui/icons/video-icon';
import { OptionalAddCard } from '@/shared/ui/optional-add';

/** The one video that may go with a release. */
export function ReleaseVideoField() {
  const form = useEditorForm();
  const { control, change } = form;
  const slot = getReleaseVideoSlot(form);
  const video = useWatch({ control, name: 'releaseVideo' });
  const { videosLockedReason } = useReleaseLocks();

  const setOpen = (isOpen: boolean) => change('releaseVideo.isOpen', isOpen);
  // Passing null drops the upload but leaves the field open, which is what onRemoveUpload needs;
  // the header's remove also closes the field.
  const setUpload = (upload: VideoUpload | null) => change('releaseVideo.upload', upload);
  // The saved video stays in the form: opened again, the field has it back.
  const remove = () => {
    // The attempt belongs to the store, so clearing the form alone would not reach it. It is
    // cancelled before the form fields are reset.
    useVideoUploadStore.getState().cancelAttempt(slot);
    setUpload(null);
    setOpen(false);
  };

  // Checked before isOpen, so a field that was open when the lock came gives way to the caption.
  // The hooks stand above this return because React needs the same ones in each render.
  if (videosLockedReason) {
    if (!video.saved) return null;
    return (
      <AppText variant="caption" tone="tertiary">
        {`К релизу прикреплено видео. ${videosLockedReason}`}
      </AppText>
    );
  }
  if (!video.isOpen) {
    return (
      <OptionalAddCard
        icon={VideoIcon}
        title="Добавить видео к релизу"
        hint="Необязательно. Одно видео ко всему релизу, в формате .mov"
        onPress={() => setOpen(true)}
      />
    );
  }
  return (
    <View style={styles.field}>
      <OpenVideoHeader
        label="Видео к релизу"
        help={RELEASE_VIDEO_HELP}
        removeLabel="Убрать видео"
        onRemove={remove}
      />
      <VideoFileField
        kind="album"
        slot={slot}
        video={video}
        onUploaded={setUpload}
        onRemoveUpload={() => setUpload(null)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ field: { gap: SPACE.sm } });
