import { Image } from 'expo-image';
import { type RefObject, useState } from 'react';
import { ActivityIndicator, type TextInputInstance, View } from 'react-native';

import { CommentBanner } from '@/modules/comments/components/comment-banner';
import { CommentField } from '@/modules/comments/components/comment-field';
import { useCommentPhoto } from '@/modules/comments/lib/use-comment-photo';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { CommentFieldButton } from '@/shared/ui/comment-field-button';
import { IconButton } from '@/shared/ui/icon-button';
import { CloseIcon } from '@/shared/ui/icons/close-icon';
import { ImagePlusIcon } from '@/shared/ui/icons/image-plus-icon';
import { PenWritingSolidIcon } from '@/shared/ui/icons/pen-writing-solid-icon';
import { ReplySolidIcon } from '@/shared/ui/icons/reply-solid-icon';

const PHOTO_SIZE = 64;

export type CommentDraft = {
  /** As it was typed. */
  text: string;
  /** The storage key of the photo. */
  mediaKey: string | null;
};

type CommentComposerProps = {
  maxLength: number;
  placeholder: string;
  /** Read once: for another comment the owner makes another composer. */
  initialText?: string;
  /** Whom the next comment answers. */
  replyToName: string | null;
  /** The next press saves a comment that is there already. */
  isEditing: boolean;
  isSending: boolean;
  isFocusedAtStart: boolean;
  inputRef: RefObject<TextInputInstance | null>;
  gutter: number;
  onCancelReply: () => void;
  onCancelEditing: () => void;
  /** Yields whether the comment was saved; its owner has told of a failure. */
  onSubmit: (draft: CommentDraft) => Promise<boolean>;
};

/** Where one writes in the discussion of a post. */
export function CommentComposer({
  initialText = '',
  replyToName,
  isEditing,
  isSending,
  gutter,
  onCancelReply,
  onCancelEditing,
  onSubmit,
  ...field
}: CommentComposerProps) {
  const styles = useThemedStyles();
  const [text, setText] = useState(initialText);
  const photo = useCommentPhoto();
  const canSend = !isSending && !photo.isUploading && (text.trim() !== '' || photo.uri !== null);

  const submit = async () => {
    if (!canSend || !(await onSubmit({ text, mediaKey: photo.key }))) return;
    // What was typed meanwhile stays.
    setText((typed) => (typed === text ? '' : typed));
    photo.remove();
  };

  return (
    <CommentField
      {...field}
      value={text}
      canSend={canSend}
      isSending={isSending}
      gutter={gutter}
      banner={
        <>
          {isEditing ? (
            <CommentBanner
              icon={PenWritingSolidIcon}
              text="Редактирование"
              cancelLabel="Отменить редактирование"
              gutter={gutter}
              onCancel={onCancelEditing}
            />
          ) : replyToName === null ? null : (
            <CommentBanner
              icon={ReplySolidIcon}
              text={`Ответ для ${replyToName}`}
              cancelLabel="Отменить ответ"
              gutter={gutter}
              onCancel={onCancelReply}
            />
          )}
          {photo.uri === null ? null : (
            <View style={[styles.photoRow, { paddingHorizontal: gutter }]}>
              <View style={styles.photo}>
                <Image source={photo.uri} contentFit="cover" style={styles.picture} />
                {photo.isUploading ? (
                  <View style={styles.shade}>
                    <ActivityIndicator size="small" color={styles.spinner.color} />
                  </View>
                ) : null}
              </View>
              <IconButton
                icon={CloseIcon}
                size="compact"
                accessibilityLabel="Убрать фото"
                onPress={photo.remove}
              />
            </View>
          )}
        </>
      }
      attachButton={
        isEditing ? null : (
          <CommentFieldButton
            icon={ImagePlusIcon}
            accessibilityLabel="Прикрепить фото"
            isDisabled={isSending || photo.isUploading}
            onPress={photo.pick}
          />
        )
      }
      onChangeText={setText}
      onSend={() => void submit()}
    />
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  photoRow: { flexDirection: 'row', alignItems: 'flex-start', gap: SPACE.xs },
  photo: { borderRadius: RADIUS.sm, overflow: 'hidden', backgroundColor: palette.neutralFill },
  picture: { width: PHOTO_SIZE, height: PHOTO_SIZE },
  shade: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.mediaBadge,
  },
  spinner: { color: palette.onMedia },
}));
