/*
 * Shows a row of two chips that ask for a smart link or a release to be attached to the post. It
 * keeps no state: a press goes to the caller's handler, and one flag disables both.
 */
import { ReleaseStackIcon } from '@/shared/ui/icons/release-stack-icon';
import { SmartLinkIcon } from '@/shared/ui/icons/smart-link-icon';
import { PillRow } from '@/shared/ui/pill-row';
import { QuietChip } from '@/shared/ui/quiet-chip';

type AttachChipsProps = {
  isDisabled: boolean;
  onPickSmartLink: () => void;
  onPickRelease: () => void;
};

export const AttachChips = ({ isDisabled, onPickSmartLink, onPickRelease }: AttachChipsProps) => (
  <PillRow>
    <QuietChip
      isInline
      label="Смартлинк"
      icon={SmartLinkIcon}
      isDisabled={isDisabled}
      onPress={onPickSmartLink}
    />
    <QuietChip
      isInline
      label="Релиз"
      icon={ReleaseStackIcon}
      isDisabled={isDisabled}
      onPress={onPickRelease}
    />
  </PillRow>
);
