/*
 * Holds the state of the story composer: the chosen file, its caption and the publishing command.
 * Picking and preparing go through useFileUploads, whose upload function is handed to
 * usePublishStory, so the command sends the file kept here. Picking and publishing lock each other
 * out.
 */
import { useState } from 'react';

import {
  PICKER_FAILURE,
  pickStoryMedia,
  prepareStoryMedia,
  type StoryMedia,
  uploadStory,
} from '@/modules/user-stories/lib/story-upload';
import { usePublishStory } from '@/modules/user-stories/lib/use-publish-story';
import { useShownCommand } from '@/shared/lib/use-command';
import { useFileUploads } from '@/shared/lib/use-file-uploads';

/** One photo or video, its caption, and their way to the server. */
export function useStoryComposer() {
  const [caption, setCaption] = useState('');
  const [isPicking, setIsPicking] = useState(false);
  const [pickProblem, setPickProblem] = useState<string | null>(null);
  const { uploads, choose, upload, remove } = useFileUploads((picked: StoryMedia, watch) =>
    uploadStory(picked, caption, watch),
  );
  const publication = usePublishStory(upload);
  useShownCommand(publication);
  const { isRunning: isPublishing, isDone: isPublished } = publication;
  // A new file is added before the old one is removed, so the last entry is the current one.
  const current = uploads.at(-1);
  const media = current?.file ?? null;

  const pick = async () => {
    if (isPicking || isPublishing) return;
    setIsPicking(true);
    // A thrown failure is turned into the same shape as an ordinary result, so the picking flag is
    // cleared either way.
    const { taken, problems } = await choose(pickStoryMedia, prepareStoryMedia).catch(() => ({
      taken: [],
      problems: [PICKER_FAILURE],
    }));
    setIsPicking(false);
    if (problems[0]) setPickProblem(problems[0]);
    // When nothing was taken, the previous file, its publishing state and any message stay as they
    // were. Only a successful choice clears them, and `media` still means the file from before the
    // picker opened.
    if (taken.length === 0) return;
    setPickProblem(null);
    publication.forget();
    if (media) remove(media.id);
  };

  const publish = () => {
    if (!media || isPicking) return;
    setPickProblem(null);
    void publication.run({ media, caption });
  };

  // Without a progress figure the share is 0 while the result is null and 1 otherwise. A picking
  // problem hides the publishing error.
  return {
    media,
    caption,
    setCaption,
    isPicking,
    isPublishing,
    isPublished,
    /** The share that went out. What the server does with the whole file takes its time, too. */
    progress: current?.progress ?? (current?.result === null ? 0 : 1),
    problem: pickProblem ?? publication.errorMessage,
    pick: () => void pick(),
    publish,
  };
}
