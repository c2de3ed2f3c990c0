/*
 * Lays out pressable controls in their variants and states, so that they can be compared and tried
 * by hand or by a test. Controls without a state of their own share one press counter, shown at
 * the top. Those that need a selection, a query or a loading phase sit in small components below,
 * each with its own state, so using them neither moves the counter nor redraws the rest of the
 * gallery.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GalleryGroup } from '@/journeys/gallery/gallery-group';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Button, type ButtonVariant } from '@/shared/ui/button';
import { ChoiceChip } from '@/shared/ui/choice-chip';
import { CircleAction } from '@/shared/ui/circle-action';
import { CommentFieldButton } from '@/shared/ui/comment-field-button';
import { ControlStrip } from '@/shared/ui/control-strip';
import { IconButton } from '@/shared/ui/icon-button';
import { BellSolidIcon } from '@/shared/ui/icons/bell-solid-icon';
import { ImageIcon } from '@/shared/ui/icons/image-icon';
import { PlusSolidIcon } from '@/shared/ui/icons/plus-solid-icon';
import { RefreshSolidIcon } from '@/shared/ui/icons/refresh-solid-icon';
import { SearchOutlineIcon } from '@/shared/ui/icons/search-outline-icon';
import { PillAction, type PillTone } from '@/shared/ui/pill-action';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { SearchPill } from '@/shared/ui/search-pill';
import { SegmentTab } from '@/shared/ui/segment-tab';

/**
 * The type rejects a name that is not a variant, but it does not demand a complete list: a new
 * variant has to be added here by hand to be shown.
 */
const VARIANTS: ButtonVariant[] = [
  'primary',
  'secondary',
  'quiet',
  'quietDanger',
  'tintedAccent',
  'softAccent',
  'softWarning',
  'softDanger',
  'link',
];
/**
 * Each tone gets a row with the ready, loading and disabled pill side by side.
 */
const TONES: PillTone[] = ['accent', 'quiet', 'danger', 'warning'];
/**
 * The names serve as keys, labels and the value of the selection, so they must differ from one
 * another. "Поп" and "Рок" are also referred to by their text in `GenreChoice`.
 */
const GENRES = ['Хип-хоп', 'Поп', 'Электроника', 'Рок', 'Инди'];
/**
 * Used both for the width of the fade and for the inset of the revealed tab. With one value for
 * the two, a tab brought into view is meant to stop clear of the faded edge.
 */
const STRIP_FADE = 56;
/**
 * Seven entries, identified by position in `Periods`: changing the order or adding one in front
 * changes which tab is selected at the start.
 */
const PERIODS = ['Сегодня', '7 дней', '30 дней', 'Квартал', 'Полгода', 'Год', 'Всё время'];

/** Everything that is pressed: buttons, chips, tabs and the search field, in all variants and states. */
export function ButtonsGallery() {
  // Busy and disabled controls are mostly handed the same `press`, so a press that slips through
  // them shows up in this number.
  const [presses, setPresses] = useState(0);
  // Counts from the latest value and not from the one last drawn: two presses before a redraw take
  // 3 to 5, where `presses + 1` would give 4.
  const press = () => setPresses((count) => count + 1);

  return (
    <>
      <AppText tone="secondary">{`Нажатий: ${presses}`}</AppText>

      <GalleryGroup title="PillAction">
        {TONES.map((tone) => (
          <View key={tone} style={styles.row}>
            <PillAction tone={tone} label={tone} onPress={press} style={styles.share} />
            <PillAction isLoading tone={tone} label="Ждём" onPress={press} style={styles.share} />
            <PillAction isDisabled tone={tone} label="Нет" onPress={press} style={styles.share} />
          </View>
        ))}
        <View style={styles.wrap}>
          <PillAction isInline isOnCover tone="quiet" label="Поверх обложки" onPress={press} />
          <PillAction isCompact tone="accent" label="Новый релиз" onPress={press} />
        </View>
      </GalleryGroup>

      <GalleryGroup title="Button">
        {VARIANTS.map((variant) => (
          <View key={variant} style={styles.wrap}>
            <Button variant={variant} label={variant} icon={PlusSolidIcon} onPress={press} />
            <Button variant={variant} size="compact" label="compact" onPress={press} />
            <Button isLoading variant={variant} size="compact" label="Ждём" onPress={press} />
            <Button isDisabled variant={variant} size="compact" label="Нет" onPress={press} />
          </View>
        ))}
        <LoadingButton />
      </GalleryGroup>

      <GalleryGroup title="IconButton, CircleAction, CommentFieldButton" style={styles.wrap}>
        <IconButton icon={SearchOutlineIcon} accessibilityLabel="Поиск" onPress={press} />
        <IconButton
          size="compact"
          tone="header"
          icon={BellSolidIcon}
          accessibilityLabel="Уведомления"
          onPress={press}
        />
        <IconButton
          variant="primary"
          icon={PlusSolidIcon}
          accessibilityLabel="Добавить"
          onPress={press}
        />
        <IconButton isDisabled icon={BellSolidIcon} accessibilityLabel="Недоступно" />
        <CircleAction icon={RefreshSolidIcon} label="Обновить" onPress={press} />
        <CircleAction isBusy icon={RefreshSolidIcon} label="Обновляем" onPress={press} />
        <CircleAction isDisabled icon={RefreshSolidIcon} label="Нельзя обновить" />
        <CommentFieldButton icon={ImageIcon} accessibilityLabel="Прикрепить" onPress={press} />
      </GalleryGroup>

      <GalleryGroup title="QuietChip, ChoiceChip">
        <View style={styles.row}>
          <QuietChip label="Изменить" icon={RefreshSolidIcon} onPress={press} />
          <QuietChip isBusy label="Сохраняем" icon={RefreshSolidIcon} onPress={press} />
          <QuietChip isDisabled label="Недоступно" icon={RefreshSolidIcon} onPress={press} />
        </View>
        <View style={styles.row}>
          <QuietChip isInline label="По содержимому" icon={PlusSolidIcon} onPress={press} />
          <QuietChip label="Длинная подпись, которой тесно" icon={PlusSolidIcon} onPress={press} />
        </View>
        <GenreChoice />
      </GalleryGroup>

      <GalleryGroup title="SegmentTab, ControlStrip">
        <Tabs />
        <Periods />
      </GalleryGroup>

      <GalleryGroup title="SearchPill">
        <Search />
      </GalleryGroup>
    </>
  );
}

/**
 * Shows the change into loading and back, which the fixed `isLoading` examples above can't.
 * Loading begins with the press and ends 1000 ms later by itself.
 */
function LoadingButton() {
  const [isLoading, setIsLoading] = useState(false);
  const load = () => {
    setIsLoading(true);
    // The timer stands in for real work; without it the button would stay in its loading state.
    setTimeout(() => setIsLoading(false), 1000);
  };
  return (
    <Button
      variant="tintedAccent"
      size="large"
      label="large"
      icon={PlusSolidIcon}
      isLoading={isLoading}
      onPress={load}
    />
  );
}

/**
 * One choice out of several: setting a name deselects the previous one, because `isSelected` is
 * worked out by comparing every chip with the single stored name. Pressing the selected chip
 * stores the same name, so a choice can't be undone, only changed. It starts at "Поп", and "Рок"
 * is there to show a disabled chip among live ones.
 */
function GenreChoice() {
  const [genre, setGenre] = useState('Поп');
  return (
    <View role="radiogroup" aria-label="Жанр" style={styles.wrap}>
      {GENRES.map((name) => (
        <ChoiceChip
          key={name}
          label={name}
          isSelected={name === genre}
          isDisabled={name === 'Рок'}
          onPress={() => setGenre(name)}
        />
      ))}
    </View>
  );
}

/**
 * The selected tab is remembered by its label, so the starting value must match a key of `counts`
 * exactly, or no tab would be selected at first.
 */
function Tabs() {
  const [selected, setSelected] = useState('Поддержка');
  // Three sizes of count: several digits, one digit and zero. Tabs appear in the order written
  // here, since string keys such as these keep their insertion order.
  const counts = { Поддержка: 150, Форумы: 7, Директ: 0 };
  return (
    <View role="tablist" style={styles.row}>
      {Object.entries(counts).map(([name, count]) => (
        <SegmentTab
          key={name}
          label={name}
          count={count}
          isSelected={name === selected}
          onPress={() => setSelected(name)}
        />
      ))}
    </View>
  );
}

/**
 * Keeps a position and not a name because the strip needs an index to reveal. Pressing "Год"
 * stores 5, and the same draw marks that tab as selected and passes 5 to the strip, so the two
 * can't drift apart.
 */
function Periods() {
  // Position 4 is "Полгода", well into the row, so a narrow screen has something to reveal from
  // the start.
  const [index, setIndex] = useState(4);
  return (
    <ControlStrip
      accessibilityRole="tablist"
      accessibilityLabel="Период"
      revealedIndex={index}
      revealInset={STRIP_FADE}
      fadeWidth={STRIP_FADE}
      contentContainerStyle={styles.strip}
    >
      {PERIODS.map((name, position) => (
        <SegmentTab
          key={name}
          label={name}
          isSelected={position === index}
          onPress={() => setIndex(position)}
        />
      ))}
    </ControlStrip>
  );
}

/**
 * The text lives here and is handed back through `value`; what the pill reports by `onChangeText`
 * has to be stored, or the field would not keep it.
 */
function Search() {
  const [query, setQuery] = useState('');
  return (
    <SearchPill
      value={query}
      placeholder="Музыка, посты, новости, товары"
      accessibilityLabel="Поиск"
      clearLabel="Очистить поиск"
      onChangeText={setQuery}
    />
  );
}

/**
 * `share` gives the three pills of a row equal widths whatever their labels, while `wrap` lets
 * controls keep their own width and move on to the next line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: SPACE.sm },
  share: { flex: 1 },
  strip: { gap: SPACE.xs },
});
