/*
 * Explains in a bottom sheet why a compressed format is a poor source for a release: a badge and
 * heading, the spectrum chart, three short arguments and a word of comfort. The format's name runs
 * through nearly all the texts and into the chart. Nothing here blocks the upload; the sheet only
 * informs and closes.
 */
import { StyleSheet, View } from 'react-native';

import { LossySpectrumChart } from '@/modules/release-editor/components/lossy-spectrum-chart';
import { usePalette } from '@/shared/theme/appearance';
import { PILL_RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { WaveformLinesSolidIcon } from '@/shared/ui/icons/waveform-lines-solid-icon';
import { PillAction } from '@/shared/ui/pill-action';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

/**
 * Builds the arguments anew for the given format. The leads don't depend on it and serve as React
 * keys, so they have to differ from one another.
 */
const describeLosses = (format: string) => [
  {
    lead: 'Часть звука уже потеряна.',
    text: `${format} при сжатии выбрасывает высокие частоты и тихие детали. Перевод в WAV их не вернёт: файл станет больше, а звук останется прежним.`,
  },
  {
    lead: 'Площадки сожмут его ещё раз.',
    text: `Каждый трек они сжимают для прослушивания сами. С ${format} потери сложатся: тарелки начинают звенеть, появляется шипение, звук становится плоским.`,
  },
  {
    lead: 'Что лучше загрузить.',
    text: 'Файл, сохранённый из программы, в которой делали трек: WAV или FLAC. Если его нет, попросите у того, кто сводил трек.',
  },
];

/**
 * There is no visibility prop: being mounted means being open.
 */
type LossyAudioSheetProps = { format: string; onClose: () => void };

/** Explains what a lossy format costs. */
export function LossyAudioSheet({ format, onClose }: LossyAudioSheetProps) {
  const palette = usePalette();
  // Visible from the first render on, so the parent opens the sheet by mounting it and has to
  // unmount it in onClose.
  const transition = useOverlayTransition({ isVisible: true, onClose });

  // The sheet gets no title of its own, as the heading is drawn inside the content below the
  // badge. In each argument the bold lead is nested in the paragraph's text, so that both flow on
  // as one paragraph instead of standing as two blocks.
  return (
    <BottomSheet transition={transition}>
      <View style={styles.content}>
        <View style={styles.header}>
          <View style={[styles.badge, { backgroundColor: palette.warningTint }]}>
            <WaveformLinesSolidIcon size={14} color={palette.warning} />
            <AppText variant="badge" style={{ color: palette.warning }}>
              {`Про формат ${format}`}
            </AppText>
          </View>
          <AppText role="heading" variant="dialogTitle" style={styles.title}>
            {`Почему ${format} — не лучший выбор`}
          </AppText>
        </View>
        <LossySpectrumChart format={format} />
        {describeLosses(format).map(({ lead, text }) => (
          <AppText key={lead} tone="secondary">
            <AppText variant="bodyStrong">{lead}</AppText> {text}
          </AppText>
        ))}
        <AppText variant="footnote" tone="tertiary">
          {`Релиз с ${format} мы всё равно примем. Просто решили сказать заранее: обидно, когда хороший трек звучит хуже, чем мог бы.`}
        </AppText>
        <PillAction tone="accent" label="Понятно" onPress={transition.dismiss} />
      </View>
    </BottomSheet>
  );
}

/**
 * The header's alignItems centres the title only as a box; textAlign is what centres the lines
 * when a long heading wraps.
 */
const styles = StyleSheet.create({
  content: { gap: SPACE.lg, paddingHorizontal: SHEET_CONTENT_INSET },
  header: { alignItems: 'center', gap: SPACE.md },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.xs,
    borderRadius: PILL_RADIUS,
  },
  title: { textAlign: 'center' },
});
