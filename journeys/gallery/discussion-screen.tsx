/*
 * Runs a comment field against a list kept in memory, with nothing sent to a server by the screen
 * itself. The draft, the reply mark and the sent comments live here; the field reports typing and
 * sending back and is drawn from the result. The query client is provided around it for components
 * that look for one.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';

import { CommentBanner } from '@/modules/comments/components/comment-banner';
import { CommentField } from '@/modules/comments/components/comment-field';
import { queryClient } from '@/shared/api/query-client';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CommentFieldButton } from '@/shared/ui/comment-field-button';
import { ImageMountainSolidIcon } from '@/shared/ui/icons/image-mountain-solid-icon';
import { ReplySolidIcon } from '@/shared/ui/icons/reply-solid-icon';
import { PillAction } from '@/shared/ui/pill-action';

/** Comments and the field beneath them. */
export function DiscussionScreen() {
  const input = useRef<TextInputInstance>(null);
  const [comments, setComments] = useState<string[]>([]);
  const [text, setText] = useState('');
  const [isReply, setIsReply] = useState(false);

  // Keeps the draft: answering only adds the banner and moves the focus to the field.
  const answer = () => {
    setIsReply(true);
    input.current?.focus();
  };

  // Stores the text as typed, with its outer spaces, though `canSend` judges it trimmed. Clearing
  // the draft makes `canSend` false again.
  const send = () => {
    setComments([...comments, text]);
    setText('');
    setIsReply(false);
  };

  // An index will do as the key, since comments are only added at the end.
  return (
    <QueryClientProvider client={queryClient}>
      <View style={styles.comments}>
        <PillAction tone="quiet" label="Ответить" onPress={answer} />
        {comments.map((comment, index) => (
          <AppText key={index}>{comment}</AppText>
        ))}
      </View>
      <CommentField
        isFocusedAtStart
        inputRef={input}
        value={text}
        placeholder="Написать комментарий…"
        maxLength={500}
        canSend={text.trim() !== ''}
        isSending={false}
        banner={
          isReply ? (
            <CommentBanner
              icon={ReplySolidIcon}
              text="Ответ для Лея Норд"
              cancelLabel="Отменить ответ"
              onCancel={() => setIsReply(false)}
            />
          ) : null
        }
        attachButton={
          <CommentFieldButton icon={ImageMountainSolidIcon} accessibilityLabel="Прикрепить фото" />
        }
        onChangeText={setText}
        onSend={send}
      />
    </QueryClientProvider>
  );
}

const styles = StyleSheet.create({
  comments: { flex: 1, gap: SPACE.md, padding: SPACE.lg },
});
