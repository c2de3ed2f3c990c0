import { AttachmentChip } from '@/modules/messenger/components/attachment-chip';
import { getAttachmentName } from '@/modules/messenger/lib/message-text';
import { FileContentSolidIcon } from '@/shared/ui/icons/file-content-solid-icon';

type FileChipProps = {
  /** The text of the message, in which the server names the file. */
  text: string;
  isBusy?: boolean;
  onPress: () => void;
};

export function FileChip({ text, ...press }: FileChipProps) {
  const name = getAttachmentName(text);
  return (
    <AttachmentChip
      icon={FileContentSolidIcon}
      title={name}
      accessibilityLabel={`Открыть файл ${name}`}
      {...press}
    />
  );
}
