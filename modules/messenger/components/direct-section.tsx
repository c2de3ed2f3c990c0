/*
 * Lets the user switch between current and archived conversations and open one of them. A single
 * isArchive flag drives the tabs, the query and the list, so the three change together. Opening a
 * conversation passes its id on as a route parameter.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ArchiveTabs } from '@/modules/messenger/components/archive-tabs';
import { DirectConversationsList } from '@/modules/messenger/components/direct-conversations-list';
import { refreshDirectConversations } from '@/modules/messenger/lib/direct-cache';
import { useDirectConversations, useMyUserId } from '@/modules/messenger/lib/direct-queries';

/** The user's conversations with other members. */
export function DirectSection() {
  const cache = useQueryClient();
  const router = useRouter();
  const myId = useMyUserId();
  const [isArchive, setIsArchive] = useState(false);
  // Both views go through this one query, so the archived count on the tabs comes from whichever
  // list is shown, and reads 0 while that list has no data.
  const list = useDirectConversations(isArchive);

  return (
    <View style={styles.section}>
      <ArchiveTabs
        isArchive={isArchive}
        archivedCount={list.data?.archivedCount ?? 0}
        onChange={setIsArchive}
      />
      <DirectConversationsList
        list={list}
        myId={myId}
        isArchiveView={isArchive}
        onRefresh={() => refreshDirectConversations(cache)}
        onOpenConversation={({ id }) =>
          router.push({
            pathname: '/messenger/direct/[conversationId]',
            params: { conversationId: id },
          })
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ section: { flex: 1 } });
