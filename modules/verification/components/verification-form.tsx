/*
 * Collects the identity fields and a scan of the document, and sends them as one application. The
 * texts live in the form's control and the scan beside them in `useHeldScan`; the two meet in
 * `send`, which passes them to the submit command. That command gives the button its running state
 * and the alert its message. While it runs, the held scan can't be replaced or removed.
 */
import { type Control, useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { PrivacyLink } from '@/modules/verification/components/privacy-link';
import { QuietNote } from '@/modules/verification/components/quiet-note';
import { formatTypedBirthDate, parseTypedBirthDate } from '@/modules/verification/lib/birth-date';
import type { PickedScan } from '@/modules/verification/lib/passport-scan';
import { useHeldScan } from '@/modules/verification/lib/use-held-scan';
import { useSubmitVerification } from '@/modules/verification/lib/use-verification';
import type { VerificationApplication } from '@/modules/verification/lib/verification-api';
import type { IdentityFormValues } from '@/modules/verification/lib/verification-crypto';
import { formatFileSize } from '@/shared/lib/format-file-size';
import { useShownCommand } from '@/shared/lib/use-command';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FilePickField } from '@/shared/ui/file-pick-field';
import { FormTextField } from '@/shared/ui/form-text-field';
import { CircleCheckSolidIcon } from '@/shared/ui/icons/circle-check-solid-icon';
import { FileContentSolidIcon } from '@/shared/ui/icons/file-content-solid-icon';
import { LockSolidIcon } from '@/shared/ui/icons/lock-solid-icon';
import { LiveRegion } from '@/shared/ui/live-region';
import { PillAction } from '@/shared/ui/pill-action';

/** As long as DD.MM.YYYY. */
const BIRTH_DATE_LENGTH = 10;

/**
 * Each field starts as a text, so the optional ones that nobody touches arrive in `send` as '' and
 * not as undefined.
 */
const EMPTY_FORM: IdentityFormValues = {
  lastName: '',
  firstName: '',
  middleName: '',
  phoneNumber: '',
  passportNumber: '',
  birthDate: '',
};

type VerificationFormProps = {
  /**
   * Undefined as long as the account is not known. The form can be filled in even so, but the
   * submission then fails with a request to sign in again.
   */
  userId: string | undefined;
  /** The application that was turned down, if any. */
  rejection: VerificationApplication | null;
};

export function VerificationForm({ userId, rejection }: VerificationFormProps) {
  const { control, handleSubmit } = useForm({ defaultValues: EMPTY_FORM });
  // Watched so that the button follows the typing. The watched values are typed as possibly
  // undefined, hence the optional chaining below.
  const { lastName, firstName, passportNumber, birthDate } = useWatch({ control });
  const { submit, isSubmitting } = useSubmitVerification(userId);
  useShownCommand(submit);
  // The hook gets the function and not its present answer, because it asks again after the picker
  // has closed, when an answer from this draw could be out of date.
  const { scan, pick, remove } = useHeldScan(isSubmitting);
  // The middle name and the phone number are optional and not looked at here. Of the birth date
  // only the length counts: formatting keeps at most eight digits and adds two dots, so ten
  // characters mean that all digits are there. "12.05.199" has nine and keeps the button disabled;
  // whether the day is in the calendar is not asked here.
  const isComplete =
    [lastName, firstName, passportNumber].every((text) => text?.trim()) &&
    birthDate?.length === BIRTH_DATE_LENGTH &&
    scan !== null;

  const send = handleSubmit((values) => {
    // The scan is not a field of the form, so `handleSubmit` knows nothing of it. This also
    // narrows its type for the input below.
    if (!scan) return;
    // The typed "12.05.1990" goes out as "1990-05-12". A text of another shape gives null, which
    // becomes '' because the input takes a string.
    const input = { ...values, birthDate: parseTypedBirthDate(values.birthDate) ?? '', scan };
    submit.run(input);
  });

  // The reason appears only if the earlier application carries one that is not empty. A failed
  // submission is put into an alert region, so that screen readers announce it without a move of
  // the focus.
  return (
    <View style={styles.form}>
      {rejection?.rejection_reason ? (
        <QuietNote text={`Причина: ${rejection.rejection_reason}`} />
      ) : null}
      <IdentityFields control={control} />
      <ScanField scan={scan} onPick={pick} onRemove={remove} />
      {submit.errorMessage ? (
        <LiveRegion role="alert">
          <AppText variant="callout" tone="danger">
            {submit.errorMessage}
          </AppText>
        </LiveRegion>
      ) : null}
      <PillAction
        tone="accent"
        label={submit.isRunning ? 'Отправка…' : 'Подать заявку'}
        isLoading={submit.isRunning}
        isDisabled={!isComplete}
        onPress={send}
      />
    </View>
  );
}

/**
 * The fields write into the parent's form through `control`, and each `name` has to be a key of
 * `IdentityFormValues`. The asterisks repeat by hand what `isComplete` asks for, so a change to
 * the required fields concerns both places.
 */
function IdentityFields({ control }: { control: Control<IdentityFormValues> }) {
  return (
    <>
      <FormTextField
        control={control}
        name="lastName"
        label="Фамилия *"
        placeholder="Введите фамилию"
      />
      <FormTextField control={control} name="firstName" label="Имя *" placeholder="Введите имя" />
      <FormTextField
        control={control}
        name="middleName"
        label="Отчество"
        placeholder="Введите отчество"
      />
      <FormTextField
        control={control}
        name="phoneNumber"
        label="Номер телефона"
        placeholder="+7 (xxx) xxx-xx-xx"
        keyboardType="phone-pad"
        autoComplete="tel"
      />
      <FormTextField
        control={control}
        name="passportNumber"
        label="Номер документа *"
        placeholder="xxxx xxxxxx"
        autoCapitalize="characters"
      />
      <FormTextField
        control={control}
        name="birthDate"
        label="Дата рождения *"
        placeholder="ДД.ММ.ГГГГ"
        keyboardType="number-pad"
        maxLength={BIRTH_DATE_LENGTH}
        formatValue={formatTypedBirthDate}
      />
    </>
  );
}

type ScanFieldProps = { scan: PickedScan | null; onPick: () => void; onRemove: () => void };

/**
 * Holds no state: the scan and both actions come from the form, which needs the scan for sending.
 */
function ScanField({ scan, onPick, onRemove }: ScanFieldProps) {
  // Without a scan, `scan && …` hands the field null in place of a file. With one, the field gets
  // its name and a readable size, and the icon changes to a check mark.
  return (
    <View style={styles.scan}>
      <AppText variant="label">Скан документа *</AppText>
      <FilePickField
        icon={scan ? CircleCheckSolidIcon : FileContentSolidIcon}
        title="Выберите файл"
        hint="JPG, PNG, PDF до 10 МБ"
        file={
          scan && {
            name: scan.name,
            hint: `${formatFileSize(scan.size)} · нажмите, чтобы заменить`,
          }
        }
        onPick={onPick}
        onRemove={onRemove}
      />
      <QuietNote
        icon={LockSolidIcon}
        text="Скан шифруется прямо на устройстве. Открыть его смогут только несколько модераторов, проверяющих заявки."
      >
        <PrivacyLink />
      </QuietNote>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: SPACE.lg },
  scan: { gap: SPACE.sm },
});
