/*
 * Lists the forums as rows and opens the pressed one. QueryView chooses between skeletons, an
 * error and the content, and hands the loaded list to its child function. That list may still be
 * empty, in which case a centred notice takes the place of the rows.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { ChatRowSkeletons } from '@/modules/messenger/components/chat-row-skeletons';
import { UnreadBadge } from '@/modules/messenger/components/unread-badge';
import { getForumIcon } from '@/modules/messenger/lib/forum-icons';
import { getForumTitle } from '@/modules/messenger/lib/forum-messages';
import { useForums } from '@/modules/messenger/lib/forum-queries';
import { describeUnread } from '@/modules/messenger/lib/unread-label';
import type { Forum } from '@/shared/api/generated/endpoints/chat/chat';
import { ContentReveal } from '@/shared/ui/content-reveal';
import { ChatSolidIcon } from '@/shared/ui/icons/chat-solid-icon';
import { QueryView } from '@/shared/ui/query-view';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { ScrollPage } from '@/shared/ui/scroll-page';
import { SettingsRow, SettingsSection } from '@/shared/ui/settings-list';

export function ForumSection() {
  const forums = useForums();

  // ScrollPage encloses both the rows and the empty notice, so a user without forums can still
  // refresh the page.
  return (
    <QueryView
      query={forums}
      errorMessage="Ошибка загрузки форумов"
      waiting={<ChatRowSkeletons accessibilityLabel="Загружаем форумы" />}
    >
      {(list) => (
        <ContentReveal>
          <ScrollPage onRefresh={forums.refetch} topSpace={0}>
            {list.length > 0 ? (
              <SettingsSection>
                {list.map((forum) => (
                  <ForumRow key={forum.id} forum={forum} />
                ))}
              </SettingsSection>
            ) : (
              <View style={styles.centered}>
                <QuietEmpty icon={ChatSolidIcon} title="Форумов пока нет" />
              </View>
            )}
          </ScrollPage>
        </ContentReveal>
      )}
    </QueryView>
  );
}

/**
 * Takes the whole forum because the title is worked out from it and not from a single field. The
 * id must be passed as forumId, the name that the bracketed segment of the path expects.
 */
function ForumRow({ forum }: { forum: Forum }) {
  const router = useRouter();
  // A count of 3 shows a badge, a count of 0 shows none. describeUnread is called in both cases
  // and so has to handle 0 as well.
  const { id, icon, description, unreadCount } = forum;
  return (
    <SettingsRow
      icon={getForumIcon(icon)}
      title={getForumTitle(forum)}
      meta={description?.trim()}
      accessory={unreadCount > 0 ? <UnreadBadge count={unreadCount} /> : null}
      accessoryLabel={describeUnread(unreadCount)}
      onPress={() =>
        router.push({ pathname: '/messenger/forum/[forumId]', params: { forumId: id } })
      }
    />
  );
}

/**
 * Centring needs spare height: without flex the view would be no taller than the notice, which
 * would then sit at the top.
 */
const styles = StyleSheet.create({
  centered: { flex: 1, justifyContent: 'center' },
});
