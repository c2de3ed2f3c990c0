/*
 * Collects a comment and at most one attachment for a repost, then hands them to the owner to
 * publish. The photo chooser and the release picker both write to the same attachment state, which
 * the chip shows and can clear. The publishing flag comes from the owner and locks the inputs
 * meanwhile. A successful repost dismisses the sheet through its transition, and onClose then
 * tells the owner to unmount it.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { ReleasePickerSheet } from '@/modules/posts/components/release-picker-sheet';
import { RepostAttachmentChip } from '@/modules/posts/components/repost-attachment-chip';
import { RepostedPost } from '@/modules/posts/components/reposted-post';
import type { Post } from '@/modules/posts/lib/post';
import { REPOST_COMMENT_MAX_LENGTH } from '@/modules/posts/lib/repost';
import type { ChosenAttachment } from '@/modules/posts/lib/use-post-repost';
import { pickSinglePhoto } from '@/shared/api/photo-upload';
import { getPhotoProblem, REPOST_PHOTO_RULES } from '@/shared/lib/photo-rules';
import { showToast } from '@/shared/lib/show-toast';
import { useFileDraft } from '@/shared/lib/use-file-draft';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet } from '@/shared/ui/bottom-sheet';
import { Handwriting } from '@/shared/ui/handwriting';
import { ImagePlusIcon } from '@/shared/ui/icons/image-plus-icon';
import { MusicAlbumSolidIcon } from '@/shared/ui/icons/music-album-solid-icon';
import { PillAction } from '@/shared/ui/pill-action';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { SheetForm } from '@/shared/ui/sheet-form';
import { TextAreaField } from '@/shared/ui/text-area-field';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

type RepostSheetProps = {
  post: Post;
  /**
   * Held by the owner, who runs the request. It locks the field, the chip and both attachment
   * buttons, so what is shown stays what was sent.
   */
  isPublishing: boolean;
  /** Yields whether the repost was made; its owner has told of a failure. */
  onPublish: (comment: string, attachment: ChosenAttachment | null) => Promise<boolean>;
  /** Called once the sheet has left the screen. */
  onClose: () => void;
};

/** Where a repost gets its comment, and one photo or release. */
export function RepostSheet({ post, isPublishing, onPublish, onClose }: RepostSheetProps) {
  const styles = useThemedStyles();
  // Mounting opens the sheet. Closing has to go through this transition, since the owner hears of
  // it only after the sheet has left.
  const transition = useOverlayTransition({ isVisible: true, onClose });
  // Photos are chosen and published through this one draft, so it knows which files are in use.
  const files = useFileDraft();
  const [comment, setComment] = useState('');
  // One value for both kinds, which is what limits a repost to a single attachment: choosing a
  // release while a photo is set replaces the photo.
  const [attachment, setAttachment] = useState<ChosenAttachment | null>(null);
  // Mounts the release picker next to this sheet and not inside it. It turns false in the picker's
  // onClose, after its exit, so the picker can finish its way out.
  const [isPickingRelease, setIsPickingRelease] = useState(false);

  // An earlier attachment survives a cancelled or refused choice, because state is set only when a
  // file was taken.
  const pickPhoto = async () => {
    // The check returns either a message or the file itself, and choose sorts the results into
    // problems and taken. A photo that breaks no rule makes getPhotoProblem yield nothing, so the
    // file passes through.
    const { taken, problems } = await files.choose(
      pickSinglePhoto,
      (file) => getPhotoProblem(file, REPOST_PHOTO_RULES) ?? file,
    );
    // One photo is picked at a time, so the first entry of each list is enough.
    if (problems[0]) showToast(problems[0]);
    if (taken[0]) setAttachment({ kind: 'photo', photo: taken[0] });
  };

  // The comment and attachment are those of the render in which the button was pressed. When
  // onPublish yields false the sheet stays open with everything in it, ready for another try.
  const publish = async () => {
    // The photo is still on its way when the sheet is closed meanwhile.
    if (await files.hold(() => onPublish(comment, attachment))) transition.dismiss();
  };

  // The picker comes after the sheet, so it opens over it, and the comment and attachment stay in
  // state beneath. The label above the buttons changes once something is attached, as a further
  // choice then replaces it.
  return (
    <>
      <BottomSheet
        transition={transition}
        title="Репост в вашу ленту"
        footer={
          <PillAction
            tone="accent"
            label={isPublishing ? 'Публикуем…' : 'Репостнуть'}
            isLoading={isPublishing}
            onPress={() => void publish()}
          />
        }
      >
        <SheetForm>
          <AppText variant="composerChip" style={styles.hint}>
            Добавьте пару слов, фото или релиз — или просто поделитесь постом.
          </AppText>
          <RepostedPost post={post} />
          <TextAreaField
            placeholder="Добавить комментарий (необязательно)…"
            maxLength={REPOST_COMMENT_MAX_LENGTH}
            value={comment}
            isDisabled={isPublishing}
            onChangeText={setComment}
          />
          {attachment ? (
            <RepostAttachmentChip
              attachment={attachment}
              isDisabled={isPublishing}
              onRemove={() => setAttachment(null)}
            />
          ) : null}
          <View style={styles.extras}>
            <Handwriting variant="sectionNote" color={styles.note.color} isTilted={false}>
              {attachment ? 'или заменить на другое?' : 'прикрепить что-то ещё?'}
            </Handwriting>
            <View style={styles.chips}>
              <QuietChip
                label="Фото"
                icon={ImagePlusIcon}
                isDisabled={isPublishing}
                // A chooser that fails chooses nothing.
                onPress={() => void pickPhoto().catch(() => undefined)}
              />
              <QuietChip
                label="Релиз"
                icon={MusicAlbumSolidIcon}
                isDisabled={isPublishing}
                onPress={() => setIsPickingRelease(true)}
              />
            </View>
          </View>
        </SheetForm>
      </BottomSheet>
      {isPickingRelease ? (
        <ReleasePickerSheet
          onSelect={(release) => setAttachment({ kind: 'release', release })}
          onClose={() => setIsPickingRelease(false)}
        />
      ) : null}
    </>
  );
}

/**
 * note is read for its colour alone, which the handwriting takes as a prop.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  hint: { color: palette.composerQuiet },
  extras: { gap: SPACE.sm },
  note: { color: palette.handwriting },
  chips: { flexDirection: 'row', gap: SPACE.sm },
}));
