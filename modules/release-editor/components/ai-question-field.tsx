/*
 * Asks whether neural networks were used for the songs and, if so, for which parts. The form holds
 * the answer: `useWatch` reads it, and each choice in the sheet writes answer and parts together
 * through `applyAiAnswer`. "No" also closes the sheet, while the checkboxes leave it open so that
 * several parts can be ticked. Only the open state of the sheet is local.
 */
import { useState } from 'react';
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { FieldColumn } from '@/modules/release-editor/components/field-column';
import {
  AI_PARTS,
  type AiPart,
  summarizeAiParts,
  type YesOrNo,
} from '@/modules/release-editor/lib/ai-parts';
import { applyAiAnswer } from '@/modules/release-editor/lib/apply-ai-answer';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { Checkbox } from '@/shared/ui/checkbox';
import { Notice } from '@/shared/ui/notice';
import { OptionRow } from '@/shared/ui/option-row';
import { PickerField } from '@/shared/ui/picker-field';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

export function AiQuestionField() {
  const form = useEditorForm();
  const [answer, parts, isAiGenerated] = useWatch({
    control: form.control,
    name: ['aiAnswer', 'aiParts', 'isAiGenerated'],
  });
  const [isOpen, setIsOpen] = useState(false);
  const transition = useOverlayTransition({ isVisible: isOpen, onClose: () => setIsOpen(false) });
  // Parts count only under a "yes". After a "no" the boxes show as empty, and ticking one starts a
  // new list instead of reviving earlier parts.
  const namedParts = answer === 'yes' ? parts : [];

  // Ticking any part implies "yes", so there is no separate row for it. Unticking the last one
  // leaves "yes" with an empty list; it doesn't turn the answer into "no" or clear it.
  const toggle = (part: AiPart, isChecked: boolean) => {
    // Taking the part out first rules out duplicates: with [a, b], ticking b gives [a, b] again,
    // and unticking it gives [a].
    const others = namedParts.filter((other) => other !== part);
    applyAiAnswer(form, 'yes', isChecked ? [...others, part] : others);
  };

  return (
    <FieldColumn>
      <PickerField
        label="Использовали ли вы нейросети при создании песен?"
        placeholder="Выберите ответ"
        hint="Например, Suno, Udio или ИИ-вокал."
        valueText={describeAnswer(answer, parts)}
        isActive={isOpen}
        onPress={() => setIsOpen(true)}
      />
      {isAiGenerated ? (
        <Notice
          tone="accent"
          message="Релиз не выйдет на зарубежных площадках: Spotify, Apple Music и другие не принимают музыку, созданную нейросетью. На российских площадках он выйдет как обычно."
        />
      ) : null}
      <BottomSheet transition={transition} title="Нейросети">
        <OptionRow
          isChoice
          label="Нет, не использовали"
          isSelected={answer === 'no'}
          onPress={() => {
            // "No" passes an empty list, so no parts are handed over with it.
            applyAiAnswer(form, 'no', []);
            transition.dismiss();
          }}
        />
        <View style={styles.parts}>
          <AppText variant="callout" tone="secondary">
            Да, нейросеть сделала:
          </AppText>
          {AI_PARTS.map(({ value, label }) => (
            <Checkbox
              key={value}
              tone="quiet"
              isChecked={namedParts.includes(value)}
              onChange={(isChecked) => toggle(value, isChecked)}
            >
              <AppText variant="callout">{label}</AppText>
            </Checkbox>
          ))}
        </View>
      </BottomSheet>
    </FieldColumn>
  );
}

/**
 * Tells three states apart: undefined while nothing is answered, so the field has no value to
 * show, a plain "Нет", and "Да" with a summary. The summary is left out when no part is ticked,
 * which would otherwise end the text in a bare colon.
 */
function describeAnswer(answer: YesOrNo | null, parts: AiPart[]): string | undefined {
  if (answer === null) return undefined;
  if (answer === 'no') return 'Нет';
  return parts.length > 0 ? `Да: ${summarizeAiParts(parts)}` : 'Да';
}

const styles = StyleSheet.create({
  parts: { gap: SPACE.lg, paddingTop: SPACE.md, paddingHorizontal: SHEET_CONTENT_INSET },
});
