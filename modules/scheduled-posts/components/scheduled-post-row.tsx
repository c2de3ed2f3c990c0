/*
 * Draws one scheduled post as a card: its time, a delete button, the beginning of its text, a
 * label for what is attached and two actions. The stored HTML is reduced to plain text before it
 * is shown. The row keeps no state and runs no commands; it reports presses through callbacks, and
 * the parent decides what to open.
 */
import { Pressable, View } from 'react-native';

import { formatScheduleTime } from '@/modules/post-composer/lib/schedule-time';
import { describeScheduledAttachment } from '@/modules/scheduled-posts/lib/scheduled-post-change';
import type { ScheduledPost } from '@/shared/api/generated/endpoints/scheduled-posts/scheduled-posts';
import { htmlToPlainText } from '@/shared/lib/html-text';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PILL_RADIUS, RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CalendarPlusIcon } from '@/shared/ui/icons/calendar-plus-icon';
import { PaperPlaneIcon } from '@/shared/ui/icons/paper-plane-icon';
import { PenWritingSolidIcon } from '@/shared/ui/icons/pen-writing-solid-icon';
import { TrashSolidIcon } from '@/shared/ui/icons/trash-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { PillRow } from '@/shared/ui/pill-row';
import { QuietChip } from '@/shared/ui/quiet-chip';

/**
 * The callbacks take no arguments, so the parent has to bind the post to them when it renders the
 * row.
 */
type ScheduledPostRowProps = {
  post: ScheduledPost;
  onEdit: () => void;
  onPublish: () => void;
  onDelete: () => void;
};

export function ScheduledPostRow({ post, onEdit, onPublish, onDelete }: ScheduledPostRowProps) {
  const styles = useThemedStyles();
  // Formatting is lost here, which is fine for a preview. A post without words gives an empty
  // string, and the text block is then left out instead of taking up a gap in the card.
  const text = htmlToPlainText(post.content).trim();
  // One label at most, or null when nothing is attached, in which case its line is left out too.
  const attachment = describeScheduledAttachment(post);

  // The bin icon is 16 wide, and a `hitSlop` of 12 on each side makes its touch area about 40. It
  // has no visible caption, so the `aria-label` is what a screen reader says. The stroke takes the
  // same radius as the card, `RADIUS.lg`; change both together or the corners part. Long text is
  // cut after three lines.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <View style={styles.time}>
          <CalendarPlusIcon size={12} color={styles.icon.color} />
          <AppText variant="composerDate" style={styles.label}>
            {formatScheduleTime(post.scheduledAt)}
          </AppText>
        </View>
        <Pressable
          role="button"
          aria-label="Удалить"
          hitSlop={12}
          onPress={onDelete}
          style={({ pressed }) => pressed && styles.dimmed}
        >
          <TrashSolidIcon size={16} color={styles.icon.color} />
        </Pressable>
      </View>
      {text ? (
        <AppText variant="composerText" numberOfLines={3} style={styles.text}>
          {text}
        </AppText>
      ) : null}
      {attachment ? (
        <AppText variant="composerChip" style={styles.label}>
          {attachment}
        </AppText>
      ) : null}
      <PillRow>
        <QuietChip
          isInline
          label="Изменить"
          icon={PenWritingSolidIcon}
          onPress={onEdit}
          style={styles.action}
        />
        <QuietChip
          isInline
          label="Опубликовать"
          icon={PaperPlaneIcon}
          onPress={onPublish}
          style={styles.action}
        />
      </PillRow>
      <InnerStroke color={styles.edge.color} radius={RADIUS.lg} />
    </View>
  );
}

/**
 * Defined below the component that calls it. That works because the call happens at render, when
 * the whole module has already been evaluated. `icon` and `edge` hold just a colour: their values
 * are read and passed on as props, since the icons and the stroke take a `color` and not a style.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  card: {
    gap: SPACE.md,
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: palette.framedFill,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  time: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.xs,
    borderRadius: PILL_RADIUS,
    backgroundColor: palette.neutralFill,
  },
  icon: { color: palette.composerChipIcon },
  label: { color: palette.composerLabel },
  text: { color: palette.contentBody },
  // Both stand side by side on most phones.
  action: { paddingHorizontal: SPACE.sm },
  edge: { color: palette.composerEdge },
  dimmed: { opacity: palette.disabledOpacity },
}));
