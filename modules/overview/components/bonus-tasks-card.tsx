/*
 * Lists the bonus tasks, each with a hint and, at its end, a claim button, a tick or the bare
 * reward. One claim state serves the whole card, so a claim under way for one task holds back the
 * buttons of the others. The hints are worked out against a clock that is never earlier than the
 * moment the list was loaded.
 */
import { View } from 'react-native';

import { useClaimTask } from '@/modules/overview/lib/overview-queries';
import type { BonusTask } from '@/shared/api/generated/endpoints/bonus-tasks/bonus-tasks';
import { describeTaskHint } from '@/shared/lib/overview-format';
import { pluralizeRu } from '@/shared/lib/plural-ru';
import { useCurrentTime } from '@/shared/lib/use-current-time';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { ICON, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Button } from '@/shared/ui/button';
import { CheckIcon } from '@/shared/ui/icons/check-icon';
import { OVERVIEW_GUTTER } from '@/shared/ui/overview-layout';

const CLOCK_MS = 60000;

type BonusTasksCardProps = {
  tasks: readonly BonusTask[];
  /** When the server told of them. */
  loadedAt: number;
};

/** What earns bonuses every day. */
export function BonusTasksCard({ tasks, loadedAt }: BonusTasksCardProps) {
  const styles = useThemedStyles();
  // Renders the card anew as time passes, so the hints don't stay at the moment of loading. If the
  // clock last moved at 12:00:00 and the list came at 12:00:40, the hints below are counted from
  // 12:00:40.
  const clock = useCurrentTime(CLOCK_MS);
  // The list may be newer than the clock's last minute.
  const now = Math.max(clock.getTime(), loadedAt);
  // While isPending holds, every claim button is disabled, but only the task whose id equals
  // claimingTaskId shows the loading state.
  const { claim, isPending, claimingTaskId } = useClaimTask();

  return (
    <View style={styles.card}>
      {tasks.map((task) => (
        <View key={task.id} style={styles.task}>
          <View style={styles.texts}>
            <AppText variant="trackName" style={styles.title}>
              {task.title}
            </AppText>
            <AppText variant="contentMeta" style={task.claimable ? styles.offer : styles.hint}>
              {describeTaskHint(task, now)}
            </AppText>
          </View>
          <TaskAction
            task={task}
            isBusy={isPending}
            isClaiming={task.id === claimingTaskId}
            onClaim={() => claim(task.id)}
          />
        </View>
      ))}
    </View>
  );
}

type TaskActionProps = {
  task: BonusTask;
  /** Whether any task is being claimed. */
  isBusy: boolean;
  isClaiming: boolean;
  onClaim: () => void;
};

function TaskAction({ task, isBusy, isClaiming, onClaim }: TaskActionProps) {
  const styles = useThemedStyles();
  const { reward, claimable, availableAt } = task;

  // The order of the checks matters: a claimable task gets its button even if it also has
  // availableAt. Without either, the reward stands as plain text.
  if (claimable) {
    // The button shows only a figure such as +5, so the spoken label names the action and the
    // unit, in the Russian forms for 1, 2 and 5.
    return (
      <Button
        label={`+${reward}`}
        accessibilityLabel={`Забрать ${pluralizeRu(reward, ['бонус', 'бонуса', 'бонусов'])}`}
        variant="tintedAccent"
        size="compact"
        labelVariant="contentStatSmall"
        isDisabled={isBusy}
        isLoading={isClaiming}
        onPress={onClaim}
      />
    );
  }
  if (availableAt) {
    // The tick has no text of its own, so the view around it is read out as one labelled image.
    return (
      <View accessible role="img" aria-label="Получено">
        <CheckIcon size={ICON.size} strokeWidth={ICON.strokeWidth} color={styles.done.color} />
      </View>
    );
  }
  return (
    <AppText variant="contentStatSmall" tone="tertiary">
      {`+${reward}`}
    </AppText>
  );
}

/**
 * The done entry is never applied as a style: it only carries a palette colour to the icon, which
 * takes a plain color value.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  card: { gap: SPACE.lg, paddingHorizontal: OVERVIEW_GUTTER },
  task: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  texts: { flex: 1, gap: 2 },
  title: { color: palette.contentText },
  hint: { color: palette.contentMuted },
  offer: { color: palette.handwriting },
  done: { color: palette.accentText },
}));
