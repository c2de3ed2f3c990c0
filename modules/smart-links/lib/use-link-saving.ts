import { useIsFocused, useNavigation } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import type { FieldErrors, UseFormReturn } from 'react-hook-form';

import { useOpenInTab } from '@/modules/navigation/lib/use-focus-layer';
import { useGoBack } from '@/modules/navigation/lib/use-go-back';
import type { useLeaveGuard } from '@/modules/navigation/lib/use-leave-guard';
import { ADDRESS_TAKEN } from '@/modules/smart-links/lib/address-texts';
import type { SmartLinkFormValues } from '@/modules/smart-links/lib/smart-link-editor';
import { hasChanges, useSaveSmartLink } from '@/modules/smart-links/lib/smart-link-editor-queries';
import type { SmartLink } from '@/modules/smart-links/lib/smart-links-api';
import type { LinkArtwork } from '@/modules/smart-links/lib/use-link-artwork';
import { ApiError } from '@/shared/api/http-client';
import { showToast } from '@/shared/lib/show-toast';
import { useShownCommand } from '@/shared/lib/use-command';

type LinkSavingOptions = {
  form: UseFormReturn<SmartLinkFormValues>;
  link: SmartLink | null;
  sourceReleaseId: string | null;
  artwork: Pick<LinkArtwork, 'settle'>;
  guard: Pick<ReturnType<typeof useLeaveGuard>, 'lift'>;
  showAddress: () => void;
};

/** Saves the form and leaves the editor; what the service refuses comes back to the form. */
export function useLinkSaving({
  form,
  link,
  sourceReleaseId,
  artwork,
  guard,
  showAddress,
}: LinkSavingOptions) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const goBack = useGoBack();
  const openInTab = useOpenInTab();
  const [isPreparing, setIsPreparing] = useState(false);
  const command = useSaveSmartLink({ link, sourceReleaseId });
  useShownCommand(command);
  const { isDone, result, error, errorMessage } = command;

  const leave = (created?: SmartLink | null) => {
    // The user may have left already: going back once more would close another screen.
    if (!navigation.isFocused()) return;
    guard.lift();
    if (created) openInTab({ pathname: '/links/[linkId]', params: { linkId: created.id } });
    else goBack();
  };

  const finish = useEffectEvent(() => leave(link ? null : result));
  useEffect(() => {
    if (isDone && isFocused) finish();
  }, [isDone, isFocused]);

  const tellFailure = useEffectEvent((message: string) => {
    if (error instanceof ApiError && error.status === 409) {
      form.setError('slug', { type: 'taken', message: ADDRESS_TAKEN }, { shouldFocus: true });
      showAddress();
    } else if (isFocused) {
      showToast(message);
    }
  });
  useEffect(() => {
    if (errorMessage) tellFailure(errorMessage);
  }, [errorMessage]);

  const send = (values: SmartLinkFormValues) => {
    if (link && !hasChanges(values, link)) leave();
    else command.run(values);
  };

  const showDomain = (errors: FieldErrors<SmartLinkFormValues>) => {
    // The choice of a domain can't take the focus, which leads to all other fields.
    if (Object.keys(errors).join() === 'domain') showAddress();
  };

  const save = async () => {
    setIsPreparing(true);
    if (await artwork.settle()) await form.handleSubmit(send, showDomain)();
    setIsPreparing(false);
  };

  return { isSaving: isPreparing || command.isRunning, save: () => void save() };
}
