/*
 * Edits the text and the time of a scheduled post in a sheet. The values at opening are kept as a
 * baseline, the edited ones live beside them, and saving builds a change from the two and gives it
 * to the update command. The baseline serves twice, for telling whether anything changed and for
 * building the request, so it must not move while the sheet is open.
 */
import { useState } from 'react';

import { ScheduleTimeFields } from '@/modules/post-composer/components/schedule-time-fields';
import { getScheduleTimeProblem } from '@/modules/post-composer/lib/schedule-time';
import { applyTextEdit, POST_MAX_LENGTH, toEditablePost } from '@/modules/posts/lib/editable-post';
import {
  buildScheduledPostChange,
  describeScheduledAttachment,
} from '@/modules/scheduled-posts/lib/scheduled-post-change';
import { useUpdateScheduledPost } from '@/modules/scheduled-posts/lib/scheduled-post-commands';
import type { ScheduledPost } from '@/shared/api/generated/endpoints/scheduled-posts/scheduled-posts';
import { showToast } from '@/shared/lib/show-toast';
import { EditSheet } from '@/shared/ui/edit-sheet';
import { TextAreaField } from '@/shared/ui/text-area-field';

type ScheduledPostEditSheetProps = {
  post: ScheduledPost;
  /** Called once the sheet has left the screen. */
  onClose: () => void;
};

/** Changes the text of a post that waits for its time, and that time. Its formats stay. */
export function ScheduledPostEditSheet({ post, onClose }: ScheduledPostEditSheetProps) {
  // The initializer runs on the first render alone. If the list is refetched and `post` arrives
  // anew, neither the baseline nor what the user has typed is replaced.
  const [loaded] = useState(() => ({
    post: toEditablePost(post.content),
    time: new Date(post.scheduledAt),
  }));
  // Each change by itself: between two of them the formats stay.
  const [edited, setEdited] = useState(loaded.post);
  const [time, setTime] = useState(loaded.time);
  const command = useUpdateScheduledPost(post);
  // The text may be emptied as long as something is attached. A post with neither text nor
  // attachment can't be saved.
  const hasContent = edited.text.trim() !== '' || describeScheduledAttachment(post) !== null;

  const save = () => {
    // Checked again at the press, although the button is disabled for a bad time: that state dates
    // from the last render, and a time that was fine then may have passed since.
    const problem = getScheduleTimeProblem(time);
    if (problem) showToast(problem);
    else void command.run(buildScheduledPostChange(loaded.post, edited, time));
    return true;
  };

  // Times are compared through `getTime()`, as two `Date` objects for the same moment are never
  // equal by `!==`. Setting both fields back to their first values makes the sheet unchanged
  // again. The text edit uses the updater form, so each one is applied to the latest state and not
  // to that of an older render.
  return (
    <EditSheet
      title="Запланированный пост"
      command={command}
      isChanged={edited.text !== loaded.post.text || time.getTime() !== loaded.time.getTime()}
      isSaveDisabled={!hasContent || getScheduleTimeProblem(time) !== null}
      onSave={save}
      onClose={onClose}
    >
      <ScheduleTimeFields time={time} onChange={setTime} />
      <TextAreaField
        placeholder="Введите текст поста..."
        maxLength={POST_MAX_LENGTH}
        value={edited.text}
        isDisabled={command.isRunning}
        onChangeText={(text) => setEdited((latest) => applyTextEdit(latest, text))}
      />
    </EditSheet>
  );
}
