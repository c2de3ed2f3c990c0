/*
 * Edits one entry of the form's targets: its platform, address, icon colour and, for a release
 * with a date, what the button does until then. The row keeps no state of its own. Four
 * controllers bind it to the fields at the given index, so an edit goes straight into the form,
 * while removal is left to the parent through onRemove. The address now in the field is looked up
 * in deadUrls on each render, so the warning follows the typing and needs no reset.
 */
import { createElement } from 'react';
import { useController } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { ColorSwatches } from '@/modules/smart-links/components/color-swatches';
import { getPlatformTitle } from '@/modules/smart-links/lib/link-stat-labels';
import { PLATFORM_IDS } from '@/modules/smart-links/lib/smart-link-editor';
import type { SmartLink } from '@/modules/smart-links/lib/smart-links-api';
import { useLinkForm } from '@/modules/smart-links/lib/use-link-form';
import { withProtocol } from '@/shared/lib/web-address';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ChoiceChip } from '@/shared/ui/choice-chip';
import { CircleAction } from '@/shared/ui/circle-action';
import { TrashSolidIcon } from '@/shared/ui/icons/trash-solid-icon';
import { getPlatformIcon } from '@/shared/ui/platform-logo';
import { SelectField } from '@/shared/ui/select-field';
import { TextField } from '@/shared/ui/text-field';

/** So often nothing was found at an address that its button is hidden. */
const DEAD_FROM = 2;

/**
 * Built once when the module loads, since neither the ids nor their titles change while the app
 * runs. The ids are widened to string for the select field.
 */
const PLATFORM_OPTIONS = PLATFORM_IDS.map((id) => ({
  value: id as string,
  label: getPlatformTitle(id),
}));

/**
 * Null is a choice of its own here, not a missing one: pressing its chip writes null into the
 * form, and a null stage marks that chip as selected. The labels serve as React keys, so they must
 * differ.
 */
const STAGES = [
  { stage: null, label: 'Скрыта' },
  { stage: 'presave', label: 'Пресейв' },
  { stage: 'follow', label: 'Подписка' },
] as const;

/**
 * The address gets its protocol before the lookup, because the user may type it without one while
 * the keys of deadUrls carry it. An address that isn't listed, or no record at all, counts as 0. A
 * count of 1 is still fine and 2 makes the address dead. A blank field is never dead. In the row
 * this verdict comes before the form's own error, which shows only when the address isn't dead.
 */
const isDead = (url: string, deadUrls: SmartLink['deadUrls']): boolean =>
  url.trim() !== '' && (deadUrls?.[withProtocol(url)] ?? 0) >= DEAD_FROM;

type TargetRowProps = {
  /** The row's place in the form's list. */
  index: number;
  /**
   * When false, the choice of a stage isn't drawn. Its controller still runs, so the stage that
   * the form holds is kept and shows again once a date is set.
   */
  hasReleaseDate: boolean;
  deadUrls: SmartLink['deadUrls'];
  /**
   * Called without an index: the parent has already bound it to this row.
   */
  onRemove: () => void;
};

/** One platform button of the page. */
export function TargetRow({ index, hasReleaseDate, deadUrls, onRemove }: TargetRowProps) {
  const { composerQuiet } = usePalette();
  const { control } = useLinkForm();
  // The names follow the position, not the entry. After a row above is removed, this one gets a
  // smaller index and its controllers read the fields at the new place.
  const { field: platform } = useController({ control, name: `targets.${index}.platform` });
  const { field: url, fieldState } = useController({ control, name: `targets.${index}.url` });
  const { field: color } = useController({ control, name: `targets.${index}.color` });
  const { field: stage } = useController({ control, name: `targets.${index}.stage` });
  // Follows the chosen platform and goes into the labels of the controls below, so that several
  // rows can be told apart when they are read aloud.
  const title = getPlatformTitle(platform.value);

  return (
    <View style={styles.row}>
      <View style={styles.head}>
        <View style={styles.platform}>
          <SelectField
            label="Площадка"
            placeholder="Выберите площадку"
            options={PLATFORM_OPTIONS}
            value={platform.value}
            onChange={platform.onChange}
            renderOptionLeading={(id) =>
              createElement(getPlatformIcon(id), { size: 18, color: composerQuiet })
            }
          />
        </View>
        <CircleAction icon={TrashSolidIcon} label={`Убрать ${title}`} onPress={onRemove} />
      </View>
      <TextField
        label={`Ссылка · ${title}`}
        placeholder="https://…"
        autoCapitalize="none"
        autoCorrect={false}
        keyboardType="url"
        value={url.value}
        onChangeText={url.onChange}
        onBlur={url.onBlur}
        inputRef={url.ref}
        error={
          isDead(url.value, deadUrls)
            ? 'Ссылка не открывается — площадка отвечает «не найдено». На странице она скрыта.'
            : fieldState.error?.message
        }
      />
      <View style={styles.choice}>
        <AppText variant="callout" tone="secondary">
          Цвет иконки
        </AppText>
        <ColorSwatches
          label={`Цвет иконки · ${title}`}
          color={color.value}
          onChange={color.onChange}
        />
      </View>
      {hasReleaseDate ? (
        <View style={styles.choice}>
          <AppText variant="callout" tone="secondary">
            До выхода релиза
          </AppText>
          <View
            collapsable={false}
            role="radiogroup"
            aria-label={`До выхода релиза · ${title}`}
            style={styles.stages}
          >
            {STAGES.map((option) => (
              <ChoiceChip
                key={option.label}
                label={option.label}
                isSelected={option.stage === stage.value}
                onPress={() => stage.onChange(option.stage)}
              />
            ))}
          </View>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: SPACE.lg },
  head: { flexDirection: 'row', alignItems: 'flex-end', gap: SPACE.md },
  platform: { flex: 1 },
  choice: { gap: SPACE.sm },
  stages: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
});
