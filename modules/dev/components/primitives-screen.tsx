/*
 * Lays out samples of the UI kit's basic parts on one scrolling page: text, buttons, tabs, fields,
 * messages, cards and the empty state. The outer component settles the colour mode and wraps the
 * page in it; the inner one reads the palette and draws the sections. Sample data sits in
 * constants at the top, and sections that need interaction hold their own small state. Sections
 * passed as children follow at the end.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { EmptyState } from '@/modules/dev/components/empty-state';
import { FiltersButton } from '@/modules/dev/components/filters-button';
import { useAddressParams } from '@/shared/navigation/use-address-params';
import { ForcedColorMode, useAppearance, usePalette } from '@/shared/theme/appearance';
import { CONTENT_GUTTER, RADIUS, SPACE } from '@/shared/theme/tokens';
import type { TextStyleName } from '@/shared/theme/typography';
import { AppText, type TextTone } from '@/shared/ui/app-text';
import { Button } from '@/shared/ui/button';
import { Checkbox } from '@/shared/ui/checkbox';
import { FactRow } from '@/shared/ui/fact-row';
import { IconButton } from '@/shared/ui/icon-button';
import { BellSolidIcon } from '@/shared/ui/icons/bell-solid-icon';
import { CloseIcon } from '@/shared/ui/icons/close-icon';
import { MessageIcon } from '@/shared/ui/icons/message-icon';
import { MusicNoteIcon } from '@/shared/ui/icons/music-note-icon';
import { ShareIcon } from '@/shared/ui/icons/share-icon';
import { InfoCard } from '@/shared/ui/info-card';
import { Notice } from '@/shared/ui/notice';
import { PickerField } from '@/shared/ui/picker-field';
import { SegmentTab } from '@/shared/ui/segment-tab';
import { TextField } from '@/shared/ui/text-field';
import { UserAvatar } from '@/shared/ui/user-avatar';

const ARTIST = 'Лея Норд';
/**
 * Used whole in the messages and cut short for the invalid field, so the samples stay in step when
 * it changes.
 */
const EMAIL = 'lea@example.com';

/**
 * Pairs a text style with its sample. The style is also the React key, so it may appear just once
 * in the list.
 */
const TYPE_SCALE: [TextStyleName, string][] = [
  ['display', 'Баланс 12 480 ₽'],
  ['title', 'Каталог релизов'],
  ['sectionTitle', 'Лидеры комьюнити'],
  ['screenTitle', 'Детали релиза'],
  ['cardTitle', 'Ночной эфир'],
  ['body', 'Основной текст 15: описания и значения'],
  ['callout', 'Вторичный текст 14: подписи и пояснения'],
  ['footnote', 'Сноска 13: даты, счётчики, метаданные'],
  ['caption', 'Подпись 12: мелкие пояснения'],
];

/**
 * Drawn right on the page canvas; the tone serves as the key here as well.
 */
const TONES: [TextTone, string][] = [
  ['primary', 'Основной: названия, значения, активное'],
  ['secondary', 'Вторичный: текст, который читают'],
  ['tertiary', 'Третичный: метаданные и подсказки'],
  ['accent', 'Акцентный: ссылки'],
  ['danger', 'Ошибка: что пошло не так'],
];

/**
 * The first three tones again, drawn on the surface colour to show how they read on a card.
 */
const CARD_TONES: [TextTone, string][] = [
  ['primary', 'Основной на карточке'],
  ['secondary', 'Вторичный на карточке'],
  ['tertiary', 'Третичный на карточке'],
];

/**
 * `as const` keeps the names as literals, from which `Tabs` derives the type of its selection; a
 * new entry widens that type by itself. One tab has a count to show that variant.
 */
const TABS = [
  { name: 'support', label: 'Поддержка' },
  { name: 'forums', label: 'Форумы', count: 128 },
  { name: 'direct', label: 'Директ' },
] as const;

/**
 * `FiltersButton` requires a handler, so the samples get one that does nothing.
 */
const ignorePress = () => {};

type PrimitivesScreenProps = {
  /** Further sections at the end of the page. */
  children?: ReactNode;
};

/** The kit's primitives together, in the colour mode that the address asks for. */
export function PrimitivesScreen({ children }: PrimitivesScreenProps) {
  // Only `dark` and `light` are accepted. With anything else, such as `mode=blue` or no value, the
  // page keeps the app's current mode.
  const { mode } = useAddressParams<{ mode?: string }>();
  const appearance = useAppearance();

  return (
    <ForcedColorMode mode={mode === 'dark' || mode === 'light' ? mode : appearance.mode}>
      <PrimitivesStand>{children}</PrimitivesStand>
    </ForcedColorMode>
  );
}

/**
 * Separate from `PrimitivesScreen` because hooks read the context above their component:
 * `usePalette` has to run below `ForcedColorMode` to get the forced colours.
 */
function PrimitivesStand({ children }: PrimitivesScreenProps) {
  const { canvas } = usePalette();
  const { top, bottom } = useSafeAreaInsets();

  // The safe area insets are added to the padding inside the scroll content, so the page scrolls
  // under the system bars yet starts and ends clear of them. With taps set to `handled`, a button
  // reacts to the first tap while the keyboard is open instead of the tap just closing it.
  return (
    <KeyboardAwareScrollView
      keyboardShouldPersistTaps="handled"
      style={[styles.page, { backgroundColor: canvas }]}
      contentContainerStyle={[
        styles.content,
        { paddingTop: top + SPACE.xl, paddingBottom: bottom + SPACE.xxxl },
      ]}
    >
      <Section title="Шрифт">
        {TYPE_SCALE.map(([variant, sample]) => (
          <AppText key={variant} variant={variant}>
            {sample}
          </AppText>
        ))}
      </Section>
      <Tones />
      <Buttons />
      <Tabs />
      <Fields />
      <Messages />
      <Cards />
      <Section title="Пустое состояние">
        <View style={styles.emptyFrame}>
          <EmptyState
            icon={MessageIcon}
            title="Уведомлений пока нет"
            description="Здесь появятся ответы поддержки, статусы релизов и новости комьюнити"
            action={<Button variant="primary" size="compact" label="Создать релиз" />}
          />
        </View>
      </Section>
      {children}
    </KeyboardAwareScrollView>
  );
}

/**
 * The common frame of the page's samples: a small heading with the content spaced evenly below it.
 */
function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <AppText variant="overline" tone="tertiary">
        {title}
      </AppText>
      {children}
    </View>
  );
}

/**
 * Shows the tones on both backgrounds, since a tone that reads well on the canvas may be weaker on
 * a card.
 */
function Tones() {
  const { surface } = usePalette();
  return (
    <Section title="Тона текста">
      {TONES.map(([tone, sample]) => (
        <AppText key={tone} tone={tone}>
          {sample}
        </AppText>
      ))}
      <View style={[styles.card, { backgroundColor: surface }]}>
        {CARD_TONES.map(([tone, sample]) => (
          <AppText key={tone} tone={tone}>
            {sample}
          </AppText>
        ))}
      </View>
    </Section>
  );
}

/**
 * Covers variants, sizes, and the loading and disabled states. The filter button appears with 0
 * and 2 to show it without and with its badge.
 */
function Buttons() {
  return (
    <Section title="Кнопки">
      <Button variant="primary" icon={MusicNoteIcon} label="Создать релиз" />
      <Button label="Сохранить черновик" />
      <View style={styles.row}>
        <Button isLoading variant="primary" label="Отправить" style={styles.share} />
        <Button isDisabled label="Отмена" style={styles.share} />
      </View>
      <View style={styles.pills}>
        <Button size="compact" variant="primary" icon={MusicNoteIcon} label="Новый релиз" />
        <Button size="compact" icon={ShareIcon} label="Поделиться" />
        <Button size="compact" variant="quiet" label="Подробнее" />
        <Button size="compact" variant="softDanger" icon={CloseIcon} label="Удалить" />
        <Button size="compact" variant="tintedAccent" label="Подписаться" />
      </View>
      <Button variant="link" label="Забыли пароль?" style={styles.atStart} />
      <View style={[styles.row, styles.wrap]}>
        <IconButton icon={BellSolidIcon} tone="secondary" accessibilityLabel="Уведомления" />
        <IconButton icon={ShareIcon} size="compact" accessibilityLabel="Поделиться" />
        <FiltersButton activeCount={0} onPress={ignorePress} />
        <FiltersButton activeCount={2} onPress={ignorePress} />
      </View>
    </Section>
  );
}

/**
 * The tabs really switch. `name` is taken out of the spread because it serves as the key and for
 * the comparison, while label and count go on to `SegmentTab`.
 */
function Tabs() {
  const [selected, setSelected] = useState<(typeof TABS)[number]['name']>('support');
  return (
    <Section title="Вкладки">
      <View role="tablist" style={styles.tabs}>
        {TABS.map(({ name, ...tab }) => (
          <SegmentTab
            key={name}
            {...tab}
            isSelected={name === selected}
            onPress={() => setSelected(name)}
          />
        ))}
      </View>
    </Section>
  );
}

/**
 * The text fields start from default values and keep their own text; only the checkbox is
 * controlled, so it needs state here. The invalid sample cuts the address just after the `@`: its
 * index is 3, so `slice(0, 4)` leaves `lea@`, which matches the error below it.
 */
function Fields() {
  const [isAgreed, setIsAgreed] = useState(true);
  return (
    <Section title="Поля">
      <TextField label="Email" placeholder="Введите ваш email" keyboardType="email-address" />
      <TextField label="Псевдоним" defaultValue={ARTIST} hint="Видно другим артистам в комьюнити" />
      <TextField
        label="Email"
        defaultValue={EMAIL.slice(0, EMAIL.indexOf('@') + 1)}
        error={`Введите email полностью, например ${EMAIL}`}
      />
      <PickerField label="Жанр" placeholder="Выберите жанр" />
      <TextField isDisabled label="UPC" defaultValue="4601234567890" />
      <Checkbox
        isChecked={isAgreed}
        onChange={setIsAgreed}
        accessibilityLabel="Согласие с условиями"
      >
        <AppText variant="callout" tone="secondary">
          Согласен с условиями дистрибуции
        </AppText>
      </Checkbox>
    </Section>
  );
}

/**
 * Puts the smallest notice, with just a message, beside a full one with icon, title and an action
 * as its child.
 */
function Messages() {
  return (
    <Section title="Сообщения">
      <Notice tone="danger" message="Неверный email или пароль" />
      <Notice
        tone="accent"
        icon={MessageIcon}
        title="Подтвердите email"
        message={`Откройте письмо на ${EMAIL}. Если письма нет — отправим повторно.`}
      >
        <Button
          variant="link"
          size="compact"
          label="Отправить письмо повторно"
          style={styles.atStart}
        />
      </Notice>
    </Section>
  );
}

/**
 * Mixes a free-form row with ready-made fact rows in one card. The count is a fixed sample and is
 * not tied to the single person listed.
 */
function Cards() {
  return (
    <Section title="Карточки и строки">
      <InfoCard title="Участники" count={3}>
        <View style={styles.row}>
          <UserAvatar name={ARTIST} size={40} />
          <View style={styles.share}>
            <AppText variant="bodyStrong">{ARTIST}</AppText>
            <AppText variant="footnote" tone="tertiary">
              Основной артист
            </AppText>
          </View>
        </View>
        <FactRow label="Дата релиза" value="12 декабря 2026" />
        <FactRow label="Лейбл" value="Dorudi" />
      </InfoCard>
    </Section>
  );
}

/**
 * `share` lets the two buttons of a row split its width evenly and lets text take what an avatar
 * leaves. `emptyFrame` needs a fixed height because the empty state fills its parent, and scroll
 * content offers no height of its own to fill.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: SPACE.xxl, paddingHorizontal: CONTENT_GUTTER },
  section: { gap: SPACE.md },
  card: { gap: SPACE.xs, padding: SPACE.lg, borderRadius: RADIUS.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  wrap: { flexWrap: 'wrap' },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
  tabs: { flexDirection: 'row', gap: SPACE.xs },
  share: { flex: 1 },
  atStart: { alignSelf: 'flex-start' },
  emptyFrame: { height: 260 },
});
