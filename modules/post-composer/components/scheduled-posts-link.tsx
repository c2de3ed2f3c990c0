/*
 * Shows how many posts are scheduled, as a link that opens their list.
 */
import { useRouter } from 'expo-router';
import { Pressable } from 'react-native';

import { useScheduledPosts } from '@/modules/scheduled-posts/lib/scheduled-posts-queries';
import { usePalette } from '@/shared/theme/appearance';
import { AppText } from '@/shared/ui/app-text';

/** Leads to the posts that wait for their time, if there are any. */
export function ScheduledPostsLink() {
  const palette = usePalette();
  const router = useRouter();
  // The default makes a query without data look like an empty list, so nothing is drawn while the
  // first answer is awaited.
  const { data: waiting = [] } = useScheduledPosts();
  // This return has to stay below the hooks: React needs them called in the same order on each
  // render.
  if (waiting.length === 0) return null;

  return (
    <Pressable
      role="link"
      hitSlop={12}
      onPress={() => router.push('/posts/scheduled')}
      style={({ pressed }) => pressed && { opacity: palette.disabledOpacity }}
    >
      <AppText variant="composerHint" style={{ color: palette.handwriting }}>
        {`Запланировано · ${waiting.length}`}
      </AppText>
    </Pressable>
  );
}
