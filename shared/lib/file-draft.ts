import { Directory, File, Paths } from 'expo-file-system';

import { discardFile } from '@/shared/lib/discard-file';
import { discardCachedFile, isCachedFile } from '@/shared/lib/picker-files';

type Choice<Item> = {
  /** Each with its new address. */
  taken: Item[];
  problems: string[];
};

const draftsFolder = new Directory(Paths.cache, 'drafts');

/** Where pickers, the image encoder and running uploads keep their copies. */
const PASSING_FOLDERS = ['ImagePicker', 'ImageManipulator', 'ChatUpload'];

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

  /** Lets the user choose, and takes what the rules allow. Of the rest nothing stays behind. */
  async choose<Item extends { uri: string }>(
    pick: () => Promise<Item[] | Item | null>,
    /** Why a file may not be taken, as a text to show. */
    getProblem: (item: Item) => string | null = () => null,
  ): Promise<Choice<Item>> {
    const choice: Choice<Item> = { taken: [], problems: [] };
    for (const item of [(await pick()) ?? []].flat() as Item[]) {
      const problem = getProblem(item);
      if (problem === null && this.isOpen) choice.taken.push(await this.take(item));
      else discardCachedFile(item.uri);
      if (problem !== null) choice.problems.push(problem);
    }
    return choice;
  }

  /** Moves a copy here, also one that the app encoded itself; yields the item with its new address. */
  async take<Item extends { uri: string }>(item: Item): Promise<Item> {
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
    try {
      return await job();
    } finally {
      this.runningJobs -= 1;
      if (!this.isOpen) this.close();
    }
  }
}
