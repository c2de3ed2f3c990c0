/*
 * Maps the name of the open sheet to the sheet itself and wires its result into the post composer.
 * At most one sheet is rendered at a time. Choices go to the composer's functions, not to the
 * caller, which hears only `onClose`.
 */
import { LinkAddressSheet } from '@/modules/post-composer/components/link-address-sheet';
import { ScheduleSheet } from '@/modules/post-composer/components/schedule-sheet';
import { SmartLinkPickerSheet } from '@/modules/post-composer/components/smart-link-picker-sheet';
import type { usePostComposer } from '@/modules/post-composer/lib/use-post-composer';
import { ReleasePickerSheet } from '@/modules/posts/components/release-picker-sheet';

export type ComposerSheet = 'release' | 'smart-link' | 'link' | 'schedule';

type ComposerSheetsProps = {
  openSheet: ComposerSheet | null;
  composer: ReturnType<typeof usePostComposer>;
  onClose: () => void;
};

/** Where the parts of a post are chosen. */
export function ComposerSheets({ openSheet, composer, onClose }: ComposerSheetsProps) {
  // There is no default, so a new name in `ComposerSheet` needs a case of its own here to be
  // shown.
  switch (openSheet) {
    case 'release':
      return <ReleasePickerSheet onSelect={composer.setRelease} onClose={onClose} />;
    case 'smart-link':
      return <SmartLinkPickerSheet onSelect={composer.setSmartLink} onClose={onClose} />;
    case 'link':
      return <LinkAddressSheet onSubmit={composer.text.addLink} onClose={onClose} />;
    case 'schedule':
      return (
        <ScheduleSheet
          scheduledAt={composer.scheduleTime}
          onChange={composer.setScheduleTime}
          onClose={onClose}
        />
      );
    case null:
      return null;
  }
}
