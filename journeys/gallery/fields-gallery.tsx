/*
 * Draws the form controls of the kit, some frozen in one state by literal props and some live. The
 * frozen samples sit directly in the exported component, which holds no state of its own. The live
 * ones are small components further down, each with its own `useState`, so typing or picking in
 * one re-renders that sample and not the whole page. Nothing leaves the screen: the sign-up form
 * prints the submitted email as text, and the file picker fills in a made-up file name.
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { z } from 'zod';

import { GalleryGroup } from '@/journeys/gallery/gallery-group';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Button } from '@/shared/ui/button';
import { Checkbox, QUIET_CHECKBOX_INDENT } from '@/shared/ui/checkbox';
import { CountryFlag } from '@/shared/ui/country-flag';
import { FilePickField } from '@/shared/ui/file-pick-field';
import { FormTextField } from '@/shared/ui/form-text-field';
import { CalendarPlusIcon } from '@/shared/ui/icons/calendar-plus-icon';
import { CheckSolidIcon } from '@/shared/ui/icons/check-solid-icon';
import { EnvelopeSolidIcon } from '@/shared/ui/icons/envelope-solid-icon';
import { ImageMountainSolidIcon } from '@/shared/ui/icons/image-mountain-solid-icon';
import { LockSolidIcon } from '@/shared/ui/icons/lock-solid-icon';
import { VideoIcon } from '@/shared/ui/icons/video-icon';
import { OptionalAddCard, OptionalAddChip, OptionalAddRow } from '@/shared/ui/optional-add';
import { PickerField } from '@/shared/ui/picker-field';
import { ReleaseCover } from '@/shared/ui/release-cover';
import { SelectField } from '@/shared/ui/select-field';
import { TextAreaField } from '@/shared/ui/text-area-field';
import { TextField } from '@/shared/ui/text-field';

/**
 * Values are country codes, because `Country` keeps the picked value in its state and draws flags
 * from codes of the same kind. A label can change freely; a value has to stay a code that
 * `CountryFlag` can draw.
 */
const COUNTRIES = [
  { value: 'RU', label: 'Россия' },
  { value: 'KZ', label: 'Казахстан' },
  { value: 'BY', label: 'Беларусь' },
];

/**
 * The email has to be well formed and brings its own message. `z.string()` accepts an empty
 * string, so with the default values below it is the email alone that decides whether the form
 * submits.
 */
const SIGN_UP = z.object({ email: z.email('Введите email'), password: z.string() });

/** Everything that is filled in, in both sizes and all states. */
export function FieldsGallery() {
  // The text fields here start from `defaultValue`, so they need no state in this component. The
  // disabled text area takes a fixed `value` instead, with a handler that does nothing.
  return (
    <>
      <GalleryGroup title="TextField">
        <ClearedField />
        <TextField label="Пароль" isSecure defaultValue="Password1" hint="Не короче 8 символов" />
        <TextField label="Ссылка" defaultValue="htp://" error="Введите ссылку полностью" />
        <TextField label="Код" isDisabled defaultValue="RU-A1B-26" hint="Выдан при отправке" />
        <TextField label="Почта" isLabelHidden icon={EnvelopeSolidIcon} placeholder="Почта" />
      </GalleryGroup>
      <GalleryGroup title="TextField large, FormTextField">
        <SignUpForm />
      </GalleryGroup>
      <GalleryGroup title="TextAreaField">
        <Biography />
        <TextAreaField
          isDisabled
          value="Уже отправлено"
          placeholder="Причина"
          maxLength={500}
          onChangeText={() => {}}
        />
      </GalleryGroup>
      <GalleryGroup title="Checkbox">
        <Choices />
      </GalleryGroup>
      <GalleryGroup title="PickerField, SelectField">
        <PickerField
          label="Дата релиза"
          placeholder="Выберите дату"
          icon={CalendarPlusIcon}
          hint="Не раньше чем через неделю"
        />
        <PickerField
          isActive
          label="Жанр"
          valueText="Экспериментальная электроника с элементами джаза"
          placeholder="Выберите жанр"
        />
        <PickerField label="Язык" placeholder="Выберите язык" error="Без языка не примут" />
        <PickerField isDisabled label="Тип" valueText="Сингл" placeholder="Выберите тип" />
        <PickerField
          size="large"
          label="Дата рождения"
          placeholder="Выберите дату"
          error="Укажите дату"
        />
        <Country />
      </GalleryGroup>
      <GalleryGroup title="FilePickField">
        <CoverPick />
      </GalleryGroup>
      <GalleryGroup title="OptionalAdd">
        <Additions />
      </GalleryGroup>
    </>
  );
}

/**
 * One string drives the field, its clear action and its tick. Clearing sets the empty string,
 * which is falsy, so the tick gives way to null in the same render; the first typed character
 * brings it back.
 */
function ClearedField() {
  const [name, setName] = useState('Ночной эфир');
  return (
    <TextField
      label="Название"
      placeholder="Как называется релиз"
      value={name}
      onChangeText={setName}
      clear={{ label: 'Очистить название', onPress: () => setName('') }}
      trailing={name ? <CheckSolidIcon size={16} color="gray" /> : null}
    />
  );
}

/**
 * `handleSubmit` runs the `SIGN_UP` check first and calls the callback only with values that pass.
 * The email also has a formatter that trims and lower-cases, so ` ABC ` turns into `abc`.
 */
function SignUpForm() {
  // Both defaults are empty strings and not undefined: `z.string()` would refuse undefined, and an
  // untouched password would then block the submit.
  const { control, handleSubmit } = useForm({
    resolver: zodResolver(SIGN_UP),
    defaultValues: { email: '', password: '' },
  });
  // The email of the last submit that passed. A submit that fails the check doesn't reach
  // `setSent`, so the earlier text stays on the screen.
  const [sent, setSent] = useState('');
  return (
    <>
      <FormTextField
        control={control}
        name="email"
        size="large"
        label="Email"
        icon={EnvelopeSolidIcon}
        formatValue={(text) => text.trim().toLowerCase()}
        keyboardType="email-address"
        hint="На него придёт письмо"
      />
      <FormTextField
        control={control}
        name="password"
        size="large"
        label="Новый пароль"
        icon={LockSolidIcon}
        isSecure
      />
      <Button label="Создать аккаунт" onPress={handleSubmit(({ email }) => setSent(email))} />
      <AppText tone="secondary">{`Отправлено: ${sent}`}</AppText>
    </>
  );
}

/**
 * Starts empty to show the placeholder first. The limit of 40 can be reached with one typed
 * sentence, unlike the 500 of the disabled sample above.
 */
function Biography() {
  const [text, setText] = useState('');
  return <TextAreaField value={text} placeholder="О себе" maxLength={40} onChangeText={setText} />;
}

/**
 * Two checkboxes keep state and two are fixed by a constant `isChecked` and an empty handler. The
 * fixed pair covers a disabled box both ticked and unticked.
 */
function Choices() {
  const [isAgreed, setIsAgreed] = useState(false);
  // Starts ticked while `isAgreed` starts unticked, so both looks are on the page before anything
  // is pressed.
  const [isTold, setIsTold] = useState(true);
  return (
    <>
      <Checkbox isChecked={isAgreed} onChange={setIsAgreed} accessibilityLabel="Согласие">
        <AppText>Согласен с условиями</AppText>
      </Checkbox>
      <Checkbox isDisabled isChecked onChange={() => {}} accessibilityLabel="Обязательное">
        <AppText>Нельзя снять</AppText>
      </Checkbox>
      <Checkbox tone="quiet" isChecked={isTold} onChange={setIsTold} accessibilityLabel="Известить">
        <AppText variant="callout">
          Написать подписчикам в день выхода, как только релиз появится хотя бы на одной площадке из
          выбранных
        </AppText>
      </Checkbox>
      <AppText variant="caption" style={styles.indented}>
        Пояснение стоит под подписью
      </AppText>
      <Checkbox
        tone="quiet"
        isDisabled
        isChecked={false}
        onChange={() => {}}
        accessibilityLabel="Недоступное"
      >
        <AppText variant="callout">Недоступно</AppText>
      </Checkbox>
    </>
  );
}

/**
 * The three fields share one set of props and one state. A country picked in either enabled field
 * shows up in the other and in the disabled one too, which is how the disabled field comes to be
 * seen with a value.
 */
function Country() {
  // Undefined until the first pick, which leaves the fields with their placeholder.
  const [country, setCountry] = useState<string>();
  const field = {
    placeholder: 'Выберите страну',
    options: COUNTRIES,
    value: country,
    onChange: setCountry,
    // Gets a bare code and not the whole option, so the flag has to be found from the code alone.
    renderOptionLeading: (code: string) => <CountryFlag code={code} />,
  };
  return (
    <>
      <SelectField {...field} label="Страна" />
      <SelectField {...field} size="large" label="Страна выплат" />
      <SelectField {...field} isDisabled label="Страна договора" />
    </>
  );
}

/**
 * Stands in for a real picker with a fixed cycle of names. From null, the first pick gives
 * `cover.jpg`; the next one replaces it with a very long name, and further picks keep that name.
 * Removing goes back to null, after which a pick gives `cover.jpg` again.
 */
function CoverPick() {
  const [name, setName] = useState<string | null>(null);
  // `file` is either null or a whole object, switched by `name`. The size text and the preview are
  // the same for both names, so replacing the file changes the name alone.
  return (
    <FilePickField
      icon={ImageMountainSolidIcon}
      title="Загрузить обложку"
      hint="JPG или PNG, от 3000 × 3000"
      file={
        name
          ? {
              name,
              hint: '4,2 МБ',
              preview: <ReleaseCover imageKey="covers/pick.jpg" size={48} radius={12} />,
            }
          : null
      }
      onPick={() =>
        setName(name ? 'Другая обложка с очень длинным названием файла.png' : 'cover.jpg')
      }
      onRemove={() => setName(null)}
    />
  );
}

/**
 * All the controls add to one counter, and the line under them proves that a press arrived. The
 * disabled chip gets the same handler on purpose of the sample: a press that got through would
 * raise the number.
 */
function Additions() {
  const [count, setCount] = useState(0);
  const add = () => setCount(count + 1);
  return (
    <>
      <OptionalAddRow label="Добавить площадку" onPress={add} />
      <View style={styles.chips}>
        <OptionalAddChip label="Указать свой ISRC" onPress={add} />
        <OptionalAddChip isDisabled label="Указать свой UPC" onPress={add} />
      </View>
      <OptionalAddCard
        icon={VideoIcon}
        title="Добавить клип"
        hint="Необязательно. Понадобятся видео и обложка к нему"
        onPress={add}
      />
      <AppText tone="secondary">{`Добавлено: ${count}`}</AppText>
    </>
  );
}

/**
 * The indent comes from the checkbox module, so the caption keeps its place under the quiet label
 * when the size of the box changes there. The chips wrap, since two of them may not fit on one
 * row.
 */
const styles = StyleSheet.create({
  indented: { marginLeft: QUIET_CHECKBOX_INDENT },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
});
