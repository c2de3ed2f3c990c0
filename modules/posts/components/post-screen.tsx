/*
 * Shows the post named in the address, with its discussion below. The address parameters choose
 * the query, and its result feeds the view record, the owner's menu and the discussion. A missing
 * post gets its own empty state ahead of the general handling of waiting and errors.
 */
import { StyleSheet } from 'react-native';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { PostDiscussion } from '@/modules/comments/components/post-discussion';
import { useCommentWriting } from '@/modules/comments/lib/use-comment-writing';
import { useMyUserId } from '@/modules/messenger/lib/direct-queries';
import { OwnPostMenu } from '@/modules/posts/components/own-post-menu';
import { PostHeader } from '@/modules/posts/components/post-header';
import { isPostOwnedBy } from '@/modules/posts/lib/post-mappers';
import { isMissingPost, usePost, usePostViewRecord } from '@/modules/posts/lib/post-query';
import { useHasScreenOpened } from '@/shared/lib/use-has-screen-opened';
import { useAddressParams } from '@/shared/navigation/use-address-params';
import { useGoBack } from '@/shared/navigation/use-go-back';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ContentReveal } from '@/shared/ui/content-reveal';
import { CircleWarningIcon } from '@/shared/ui/icons/circle-warning-icon';
import { QueryView } from '@/shared/ui/query-view';
import { QuietEmpty } from '@/shared/ui/quiet-empty';

/**
 * These come from the address, so type is a plain string that may hold anything.
 */
type PostParams = { postId: string; type?: string; commentId?: string };

/** One post in full, with its discussion. */
export function PostScreen() {
  const { postId, type, commentId } = useAddressParams<PostParams>();
  // Any type other than 'ecosystem', an absent one included, is looked up as a profile post.
  const query = usePost(postId, type === 'ecosystem' ? 'ecosystem' : 'profile');
  // Undefined until loaded, so the header has no menu at first, and the view record hook has to be
  // called with undefined too.
  const post = query.data;
  const myId = useMyUserId();
  const goBack = useGoBack();
  // Made from the address and held above the query view, so it exists before the post arrives and
  // doesn't depend on the discussion being mounted.
  const writing = useCommentWriting(postId);
  const hasOpened = useHasScreenOpened();
  usePostViewRecord(post);

  // The missing post is tested first, because QueryView would otherwise report it as a failed
  // load. Deleting the post from the menu leads back, as there is nothing left to show here.
  return (
    <CabinetScreen
      title="Публикация"
      isSectionHeader
      isPlayerHidden
      headerActions={
        post && isPostOwnedBy(post, myId) ? <OwnPostMenu post={post} onDeleted={goBack} /> : null
      }
    >
      {isMissingPost(query.error) ? (
        <QuietEmpty
          icon={CircleWarningIcon}
          title="Пост не найден"
          text="Возможно, он был удалён или ссылка недействительна"
        />
      ) : (
        <QueryView
          query={query}
          errorMessage="Не удалось загрузить пост"
          waiting={
            <AppText tone="tertiary" style={styles.waiting}>
              Загружаем публикацию…
            </AppText>
          }
        >
          {(loaded) => (
            <ContentReveal>
              <PostDiscussion
                post={loaded}
                writing={writing}
                gutter={CONTENT_GUTTER}
                header={<PostHeader post={loaded} />}
                highlightCommentId={commentId}
                isOpened={hasOpened}
              />
            </ContentReveal>
          )}
        </QueryView>
      )}
    </CabinetScreen>
  );
}

const styles = StyleSheet.create({
  waiting: { paddingTop: SPACE.lg, paddingHorizontal: CONTENT_GUTTER },
});
