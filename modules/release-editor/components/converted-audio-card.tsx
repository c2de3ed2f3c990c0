/*
 * Shows a notice that an audio file was converted to the format the platforms take, with a message
 * that `describeConversion` derives from the source format.
 */
import { describeConversion } from '@/modules/release-editor/lib/audio-describe';
import type { AudioSourceFormat } from '@/shared/api/generated/endpoints/audio-processing/audio-processing';
import { RefreshSolidIcon } from '@/shared/ui/icons/refresh-solid-icon';
import { Notice } from '@/shared/ui/notice';

export function ConvertedAudioCard({ source }: { source: AudioSourceFormat }) {
  return (
    <Notice
      tone="accent"
      icon={RefreshSolidIcon}
      title="Мы перевели файл в формат площадок"
      message={describeConversion(source)}
    />
  );
}
