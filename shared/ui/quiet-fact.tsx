import { usePalette } from '@/shared/theme/appearance';
import { FactLine } from '@/shared/ui/fact-line';

type QuietFactProps = {
  label: string;
  value: string;
  /** For totals. */
  isStrong?: boolean;
};

/** A sum or a figure with its label. */
export function QuietFact({ label, value, isStrong = false }: QuietFactProps) {
  const palette = usePalette();
  return (
    <FactLine
      spokenText={`${label}: ${value}`}
      label={{
        variant: 'dialogText',
        style: { color: palette.composerQuiet },
        children: label,
      }}
      value={{
        variant: isStrong ? 'contentStat' : 'dialogSubject',
        style: { color: isStrong ? palette.contentText : palette.contentBody },
        // A currency sign or a unit never stands alone on a line.
        children: value.replace(/ (?=[^ ]*$)/, '\u00A0'),
      }}
    />
  );
}
