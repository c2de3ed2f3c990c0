/*
 * Turns the state of a comment being written into the props of CommentField: placeholder, banner,
 * attach button and whether sending is allowed. The text, the photo and the reply or edit target
 * come from the owner in writing, so nothing is stored here. Typing goes up through onChangeText
 * and sending through onSend, while cancelling and photo actions go straight to writing.
 */
import { Image } from 'expo-image';
import type { RefObject } from 'react';
import { ActivityIndicator, type TextInputInstance, View } from 'react-native';

import { CommentBanner } from '@/modules/comments/components/comment-banner';
import { CommentField } from '@/modules/comments/components/comment-field';
import type { CommentWriting } from '@/modules/comments/lib/use-comment-writing';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { CommentFieldButton } from '@/shared/ui/comment-field-button';
import { IconButton } from '@/shared/ui/icon-button';
import { CloseIcon } from '@/shared/ui/icons/close-icon';
import { ImagePlusIcon } from '@/shared/ui/icons/image-plus-icon';
import { PenWritingSolidIcon } from '@/shared/ui/icons/pen-writing-solid-icon';
import { ReplySolidIcon } from '@/shared/ui/icons/reply-solid-icon';

/**
 * Side of the square preview; the shade over it stretches to the same size.
 */
const PHOTO_SIZE = 64;

type CommentComposerProps = {
  writing: CommentWriting;
  /**
   * Not read here, like inputRef and onChangeText: the three reach CommentField through the rest
   * props.
   */
  maxLength: number;
  isSending: boolean;
  inputRef: RefObject<TextInputInstance | null>;
  gutter: number;
  onChangeText: (text: string) => void;
  onSend: () => void;
};

/** Where one writes in the discussion of a post. */
export function CommentComposer({
  writing,
  isSending,
  gutter,
  onSend,
  ...field
}: CommentComposerProps) {
  const styles = useThemedStyles();
  const { text, photo, replyTo, edited } = writing;
  // A photo alone is enough to send, but not before its upload ends. Two spaces without a photo
  // give false, the same spaces with an uploaded photo give true, and any text gives false while a
  // photo is uploading.
  const canSend = !isSending && !photo.isUploading && (text.trim() !== '' || photo.uri !== null);

  // An edit takes precedence over a reply in the banner, so at most one of the two shows, with the
  // photo preview beneath it. During an edit the attach button is gone and the field asks for
  // focus.
  return (
    <CommentField
      {...field}
      placeholder={replyTo ? `Ответить ${replyTo.author.name}…` : 'Написать комментарий…'}
      value={text}
      canSend={canSend}
      isSending={isSending}
      isFocusedAtStart={edited !== null}
      gutter={gutter}
      banner={
        <>
          {edited ? (
            <CommentBanner
              icon={PenWritingSolidIcon}
              text="Редактирование"
              cancelLabel="Отменить редактирование"
              gutter={gutter}
              onCancel={writing.cancelEditing}
            />
          ) : replyTo ? (
            <CommentBanner
              icon={ReplySolidIcon}
              text={`Ответ для ${replyTo.author.name}`}
              cancelLabel="Отменить ответ"
              gutter={gutter}
              onCancel={writing.cancelReply}
            />
          ) : null}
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
        edited ? null : (
          <CommentFieldButton
            icon={ImagePlusIcon}
            accessibilityLabel="Прикрепить фото"
            isDisabled={isSending || photo.isUploading}
            onPress={photo.pick}
          />
        )
      }
      onSend={onSend}
    />
  );
}

/**
 * No view wears spinner: its colour is read out for ActivityIndicator, which takes it as a prop.
 * The hidden overflow of photo is what rounds the corners of the picture and the shade.
 */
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
