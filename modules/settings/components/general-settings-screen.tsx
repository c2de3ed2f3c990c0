/*
 * Shows the account settings: pseudonym, email, password and the Telegram row. The profile is
 * loaded first, and only then is the form built from it. One form object serves all the fields, so
 * saving or discarding applies to the profile and the password together. Whether the email has
 * changed and whether the password section is open decide which password fields are on the screen,
 * and the save bar appears once something differs.
 */
import { type Control, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { EmailField } from '@/modules/account/components/email-field';
import { PasswordField } from '@/modules/account/components/password-field';
import { PasswordRequirements } from '@/modules/account/components/password-requirements';
import { useAccountProfile } from '@/modules/account/lib/account-profile';
import { PSEUDONYM_MAX_LENGTH } from '@/modules/account/lib/pseudonym-length';
import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { SAVE_BAR_HEIGHT, SaveBar } from '@/modules/settings/components/save-bar';
import { TelegramRow } from '@/modules/settings/components/telegram-row';
import type { AccountFormValues } from '@/modules/settings/lib/account-schema';
import { useAccountForm } from '@/modules/settings/lib/use-account-form';
import type { UserProfile } from '@/shared/api/generated/endpoints/user/user';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { FormTextField } from '@/shared/ui/form-text-field';
import { GroupTitle } from '@/shared/ui/group-title';
import { KeySolidIcon } from '@/shared/ui/icons/key-solid-icon';
import { PenWritingSolidIcon } from '@/shared/ui/icons/pen-writing-solid-icon';
import { XmarkSolidIcon } from '@/shared/ui/icons/xmark-solid-icon';
import { QueryView } from '@/shared/ui/query-view';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { ScrollPage } from '@/shared/ui/scroll-page';
import { SettingsRow, SettingsSection } from '@/shared/ui/settings-list';

export function GeneralSettingsScreen() {
  // The query hook is called inside the JSX but still runs unconditionally on every render, as
  // hooks must. Moving it into a branch would break that.
  return (
    <CabinetScreen title="Основное" isSectionHeader isPlayerHidden>
      <QueryView
        query={useAccountProfile()}
        errorMessage="Ошибка загрузки профиля"
        waitingDelay={0}
      >
        {(profile) => <AccountForm profile={profile} />}
      </QueryView>
    </CabinetScreen>
  );
}

/**
 * Kept apart from the screen so that `useAccountForm` first runs with a loaded profile and never
 * has to cope with a missing one.
 */
function AccountForm({ profile }: { profile: UserProfile }) {
  const form = useAccountForm(profile);
  // `isEmailChanged` moves the current password field around: a new email has to be confirmed with
  // it, and so does a new password.
  const { control, isEmailChanged } = form;

  // The current password is asked for in one place at most. With a changed email it stands under
  // the email, even if the password section is open too; with only the section open it stands
  // there; with neither it is absent. The save bar lies outside the scrolling page, which keeps
  // `SAVE_BAR_HEIGHT` free at its end whether or not the bar is shown, so the page doesn't jump
  // when it appears. The different keys of the two chips make React mount a new one instead of
  // relabelling the old.
  return (
    <>
      <ScrollPage keyboardGap={SAVE_BAR_HEIGHT} endSpace={SAVE_BAR_HEIGHT} gap={SPACE.xl}>
        <View style={styles.fields}>
          <GroupTitle title="профиль" />
          <FormTextField
            control={control}
            name="pseudonym"
            label="Псевдоним"
            placeholder="Ваш псевдоним"
            maxLength={PSEUDONYM_MAX_LENGTH}
            autoComplete="nickname"
          />
          <EmailField control={control} placeholder="artist@example.com" />
          {isEmailChanged ? (
            <CurrentPasswordField control={control} hint="Нужен, чтобы подтвердить смену email" />
          ) : null}
        </View>
        <SettingsSection title="Аккаунт">
          <SettingsRow
            icon={KeySolidIcon}
            title="Пароль"
            meta="Используется для входа в аккаунт"
            trailing={
              form.isPasswordOpen ? (
                <QuietChip
                  key="cancel"
                  isInline
                  label="Отмена"
                  icon={XmarkSolidIcon}
                  onPress={form.closePassword}
                />
              ) : (
                <QuietChip
                  key="change"
                  isInline
                  label="Сменить"
                  icon={PenWritingSolidIcon}
                  onPress={form.openPassword}
                />
              )
            }
          >
            {form.isPasswordOpen ? (
              <View style={styles.passwords}>
                {isEmailChanged ? null : <CurrentPasswordField control={control} />}
                <NewPasswordFields control={control} />
              </View>
            ) : null}
          </SettingsRow>
          <TelegramRow />
        </SettingsSection>
      </ScrollPage>
      {form.isDirty ? (
        <SaveBar isSaving={form.isSaving} onDiscard={form.discard} onSave={form.save} />
      ) : null}
    </>
  );
}

type PasswordFieldsProps = { control: Control<AccountFormValues> };

/**
 * Both places that show this field bind it to the same form value, `currentPassword`. Rendering
 * them together would put two inputs on one value. The hint is given only where a changed email is
 * the reason for asking.
 */
const CurrentPasswordField = ({ control, hint }: PasswordFieldsProps & { hint?: string }) => (
  <PasswordField
    control={control}
    name="currentPassword"
    label="Текущий пароль"
    placeholder="Введите текущий пароль"
    hint={hint}
    autoComplete="current-password"
  />
);

/**
 * Watches the password in a component of its own, so typing redraws these fields and not the whole
 * form.
 */
function NewPasswordFields({ control }: PasswordFieldsProps) {
  // The live value lets the list of requirements follow each keystroke instead of waiting for a
  // save.
  const password = useWatch({ control, name: 'newPassword' });
  return (
    <>
      <PasswordField
        control={control}
        name="newPassword"
        label="Новый пароль"
        placeholder="Новый пароль"
        autoComplete="new-password"
      />
      <PasswordRequirements password={password} />
      <PasswordField
        control={control}
        name="confirmPassword"
        label="Подтвердите пароль"
        placeholder="Подтвердите новый пароль"
        autoComplete="new-password"
      />
    </>
  );
}

const styles = StyleSheet.create({
  fields: { gap: SPACE.lg, paddingHorizontal: CONTENT_GUTTER },
  passwords: { gap: SPACE.lg, paddingHorizontal: SPACE.lg, paddingBottom: SPACE.lg },
});
