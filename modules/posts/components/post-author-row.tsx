/*
 * Draws the author of a post: the avatar, the name with its badge and a line of meta, all in one
 * pressable area. `action` stands outside that area, so pressing it doesn't open the author.
 * Without `onOpenAuthor` the area is disabled and loses its link role, but looks the same.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';

import type { PostAuthor } from '@/modules/posts/lib/post';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { UserAvatar } from '@/shared/ui/user-avatar';
import { UserBadge } from '@/shared/ui/user-badge';

type PostAuthorRowProps = {
  author: PostAuthor;
  /** Stands under the name. */
  meta: string;
  action?: ReactNode;
  onOpenAuthor?: () => void;
};

export function PostAuthorRow({ author, meta, action, onOpenAuthor }: PostAuthorRowProps) {
  const styles = useThemedStyles();
  // The name and the meta form the label of the whole area. The avatar is hidden from screen
  // readers, as it would add nothing to that.
  const { name, avatarKey, badge } = author;

  return (
    <View style={styles.row}>
      <Pressable
        role={onOpenAuthor && 'link'}
        aria-label={`${name}, ${meta}`}
        disabled={!onOpenAuthor}
        onPress={onOpenAuthor}
        style={styles.author}
      >
        <View aria-hidden>
          <UserAvatar name={name} imageKey={avatarKey} size={36} />
        </View>
        <View style={styles.texts}>
          <View style={styles.nameLine}>
            <AppText variant="contentName" numberOfLines={1} style={styles.name}>
              {name}
            </AppText>
            <UserBadge badge={badge} />
          </View>
          <AppText variant="contentMeta" style={styles.meta}>
            {meta}
          </AppText>
        </View>
      </Pressable>
      {action}
    </View>
  );
}

/**
 * `author` takes the width that the action leaves. `name` can shrink but doesn't grow: the badge
 * sits right after a short name, and a long name is cut instead of pushing the badge out.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  author: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  texts: { flex: 1, gap: 2 },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  name: { flexShrink: 1, color: palette.contentText },
  meta: { color: palette.contentMuted },
}));
