import { zodResolver } from '@hookform/resolvers/zod';
import { useEffect, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';

import { useSaveAccount } from '@/modules/account/lib/account-profile';
import {
  createAccountSchema,
  createAccountValues,
  getAccountChanges,
  isSameEmail,
} from '@/modules/settings/lib/account-schema';
import type { UserProfile } from '@/shared/api/generated/endpoints/user/user';
import { useFormSaving } from '@/shared/lib/use-form-saving';

/**
 * The form of the account data. What counts as changed goes by what the server holds now: it may have
 * taken the profile and refused the password that went after it.
 */
export function useAccountForm(profile: UserProfile) {
  const stored = createAccountValues(profile);
  const form = useForm({
    defaultValues: stored,
    resolver: zodResolver(createAccountSchema(stored)),
  });
  const { control, formState, handleSubmit, reset, resetField, trigger } = form;
  const { isSubmitted } = formState;
  const values = useWatch({ control });
  const { email = '' } = values;
  const isEmailChanged = email.trim() !== '' && !isSameEmail(email, stored.email);
  const [isPasswordOpen, setIsPasswordOpen] = useState(false);

  // What is said of one field may hang on another, which alone is judged again when it changes.
  useEffect(() => {
    if (isSubmitted) void trigger();
  }, [values, stored.email, isSubmitted, trigger]);

  const command = useSaveAccount();
  const save = useFormSaving({
    form,
    command,
    stored,
    // An address that another device has changed is no wish to change it back.
    isFollowedByField: true,
    getSaved: ({ profile: sent }) => createAccountValues({ ...profile, ...sent }),
    onSaved: ({ isUpToDate }) => {
      if (isUpToDate) setIsPasswordOpen(false);
      return false;
    },
  });

  return {
    control,
    isDirty: formState.isDirty,
    isSaving: command.isRunning,
    isEmailChanged,
    isPasswordOpen,
    openPassword: () => setIsPasswordOpen(true),
    closePassword: () => {
      setIsPasswordOpen(false);
      resetField('newPassword');
      resetField('confirmPassword');
      // A new e-mail address needs it too.
      if (!isEmailChanged) resetField('currentPassword');
    },
    discard: () => {
      setIsPasswordOpen(false);
      reset(stored);
    },
    save: () => void handleSubmit((values) => save(getAccountChanges(values, stored)))(),
  };
}
