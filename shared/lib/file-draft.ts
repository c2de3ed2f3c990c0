import { Directory, File, Paths } from 'expo-file-system';

import { discardFile } from '@/shared/lib/discard-file';
import { discardCachedFile, isCachedFile } from '@/shared/lib/picker-files';
import { holdWork } from '@/shared/lib/unsaved-work';

type PickedFile = { uri: string };

/**
 * Makes of a picked file what will be sent, the same one or a converted copy, or says why it may not be,
 * as a text to show. All files of one choice are prepared at once.
 */
export type Prepare<Item> = (item: Item) => Item | string | Promise<Item | string>;

type Choice<Item> = {
  /** Each with its new address. */
  taken: Item[];
  problems: string[];
};

const draftsFolder = new Directory(Paths.cache, 'drafts');

/** Where pickers, encoders and running uploads keep their copies. */
const PASSING_FOLDERS = ['ImagePicker', 'ImageManipulator', 'ChatUpload', 'converted-audio'];

/** For the start of the app: deletes what the last run left when it was killed. */
export function discardForgottenDrafts(): void {
  discardFile(draftsFolder);
  for (const name of PASSING_FOLDERS) discardFile(new Directory(Paths.cache, name));
}

let draftCount = 0;

/** The files that were picked for one form or message, in a folder that nobody else empties. */
export class FileDraft {
  private readonly folder = new Directory(draftsFolder, String(++draftCount));
  private isOpen = true;
  private runningJobs = 0;

  open(): void {
    this.isOpen = true;
  }

  /** The files go at once, or with the last job that still reads them. */
  close(): void {
    this.isOpen = false;
    if (this.runningJobs === 0) discardFile(this.folder);
  }

  /** Lets the user choose, and takes what may be sent. Of the rest nothing stays behind. */
  async choose<Item extends PickedFile>(
    pick: () => Promise<Item[] | Item | null>,
    prepare: Prepare<Item> = (item) => item,
  ): Promise<Choice<Item>> {
    const picked = [(await pick()) ?? []].flat() as Item[];
    const outcomes = await Promise.all(picked.map((item) => this.receive(item, prepare)));
    return {
      taken: outcomes.flatMap(({ taken }) => taken ?? []),
      problems: outcomes.flatMap(({ problem }) => problem ?? []),
    };
  }

  private async receive<Item extends PickedFile>(
    item: Item,
    prepare: Prepare<Item>,
  ): Promise<{ taken?: Item; problem?: string }> {
    const ready = await prepare(item);
    const isRefused = typeof ready === 'string';
    if (isRefused || ready.uri !== item.uri) discardCachedFile(item.uri);
    if (isRefused) return { problem: ready };
    if (this.isOpen) return { taken: await this.take(ready) };
    discardCachedFile(ready.uri);
    return {};
  }

  /** Moves a copy here, also one that the app encoded itself; yields the item with its new address. */
  async take<Item extends PickedFile>(item: Item): Promise<Item> {
    if (!isCachedFile(item.uri)) return item;
    const file = new File(item.uri);
    try {
      this.folder.create({ intermediates: true, idempotent: true });
      await file.move(this.folder);
    } catch (error) {
      discardFile(file);
      throw error;
    }
    return { ...item, uri: file.uri };
  }

  /** For whatever reads the files, as an upload: they stay until it has ended. */
  async hold<Answer>(job: () => Promise<Answer>): Promise<Answer> {
    this.runningJobs += 1;
    const release = holdWork();
    try {
      return await job();
    } finally {
      release();
      this.runningJobs -= 1;
      if (!this.isOpen) this.close();
    }
  }
}
