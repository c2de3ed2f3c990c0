import { useQueryClient } from '@tanstack/react-query';
import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { markForumRead } from '@/modules/messenger/lib/forum-queries';
import { useOpenChat } from '@/modules/messenger/lib/use-open-chat';

/** What arrived while the forum was in front is read when the user leaves. */
export function useForumVisit(forumId: string): void {
  const cache = useQueryClient();
  useOpenChat('forum', forumId);
  useFocusEffect(useCallback(() => () => void markForumRead(cache, forumId), [cache, forumId]));
}
