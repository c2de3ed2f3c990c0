/*
 * Gives buttons, chips and fact rows labels that are too long for a narrow screen, so that
 * wrapping and cutting can be judged by eye. It keeps no state, and no press has an effect.
 */
import { StyleSheet, View } from 'react-native';

import { GalleryGroup } from '@/journeys/gallery/gallery-group';
import { SPACE } from '@/shared/theme/tokens';
import { Button } from '@/shared/ui/button';
import { ChoiceChip } from '@/shared/ui/choice-chip';
import { FactRow } from '@/shared/ui/fact-row';
import { FramedGroup } from '@/shared/ui/framed-group';
import { PlusSolidIcon } from '@/shared/ui/icons/plus-solid-icon';
import { PillAction } from '@/shared/ui/pill-action';
import { PillRow } from '@/shared/ui/pill-row';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { QuietFact } from '@/shared/ui/quiet-fact';
import { SheetActions } from '@/shared/ui/sheet-actions';

/**
 * Used for both the chosen chip and the quiet chip, which makes their handling of the same text
 * easy to compare.
 */
const GENRE = 'Экспериментальная электроника с элементами джаза и народной музыки';
/**
 * Shown twice as well, once in a `PillAction` that stands alone and once in an inline one among
 * the chips.
 */
const QUESTION = 'Отправить письмо с подтверждением ещё раз';
/**
 * One shared handler for `SheetActions`, which is given both callbacks; the other controls here
 * are left without any.
 */
const ignore = () => {};

/** What stays in its place however long its label is. */
export function LongLabelsGallery() {
  // The pair of sheet actions comes twice, at rest and while confirming, because the label changes
  // between the two and has to fit in both.
  return (
    <GalleryGroup title="Длинные надписи">
      <SheetActions confirmLabel="Сохранить изменения" onConfirm={ignore} onCancel={ignore} />
      <SheetActions
        isConfirming
        confirmLabel="Сохраняем изменения…"
        onConfirm={ignore}
        onCancel={ignore}
      />
      <PillRow>
        <Button label="Сохранить черновик" />
        <Button variant="primary" label="Отправить на модерацию" />
      </PillRow>
      <PillAction tone="accent" label={QUESTION} />
      <View style={styles.chips}>
        <PillAction isInline tone="quiet" label={QUESTION} />
        <ChoiceChip isSelected label={GENRE} />
        <QuietChip isInline label={GENRE} icon={PlusSolidIcon} />
      </View>
      <FramedGroup title="К оплате">
        <View style={styles.facts}>
          <QuietFact label="Стоимость дополнительного продвижения" value="1 234 567,89 ₽" />
          <QuietFact isStrong label="Итого" value="1 234 567,89 ₽" />
          <FactRow
            label="Правообладатель"
            value="Общество с ограниченной ответственностью «Эфир»"
          />
        </View>
      </FramedGroup>
    </GalleryGroup>
  );
}

/**
 * Wrapping lets a long chip move to a row of its own instead of squeezing its neighbours.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
  facts: { gap: SPACE.sm, padding: SPACE.lg },
});
