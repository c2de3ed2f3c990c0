import { usePalette } from '@/shared/theme/appearance';
import { Handwriting, toNote } from '@/shared/ui/handwriting';

/** Between the title and the frame below it. */
export const GROUP_TITLE_GAP = 6;

/** The handwritten title over a `FramedGroup`, or over the first `FramedRow` of a long one. */
export function GroupTitle({ title }: { title: string }) {
  const palette = usePalette();
  return (
    <Handwriting role="heading" variant="sectionNote" color={palette.handwriting} isTilted={false}>
      {toNote(title)}
    </Handwriting>
  );
}
