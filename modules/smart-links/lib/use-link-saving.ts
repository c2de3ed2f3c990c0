import { useIsFocused, useNavigation } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import type { FieldErrors, UseFormReturn } from 'react-hook-form';

import { ADDRESS_TAKEN } from '@/modules/smart-links/lib/address-texts';
import { isAddressTaken } from '@/modules/smart-links/lib/link-format';
import type { SmartLinkFormValues } from '@/modules/smart-links/lib/smart-link-editor';
import {
  hasChanges,
  type SavedLink,
  useSaveSmartLink,
} from '@/modules/smart-links/lib/smart-link-editor-queries';
import type { SmartLink } from '@/modules/smart-links/lib/smart-links-api';
import type { LinkArtwork } from '@/modules/smart-links/lib/use-link-artwork';
import { showToast } from '@/shared/lib/show-toast';
import { useShownCommand } from '@/shared/lib/use-command';
import { useFormSaving } from '@/shared/lib/use-form-saving';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { useGoBack } from '@/shared/navigation/use-go-back';
import type { useLeaveGuard } from '@/shared/navigation/use-leave-guard';

type LinkSavingOptions = {
  form: UseFormReturn<SmartLinkFormValues>;
  saved: SavedLink;
  /** Called when the editor stays open after a save, for what was changed meanwhile. */
  onSaved: (saved: SavedLink) => void;
  sourceReleaseId: string | null;
  artwork: Pick<LinkArtwork, 'isBusy' | 'settle'>;
  guard: Pick<ReturnType<typeof useLeaveGuard>, 'lift'>;
  showAddress: () => void;
};

/** Saves the form and leaves the editor; what the service refuses comes back to the form. */
export function useLinkSaving({
  form,
  saved,
  onSaved,
  sourceReleaseId,
  artwork,
  guard,
  showAddress,
}: LinkSavingOptions) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const goBack = useGoBack();
  const openInTab = useOpenInTab();
  const { link } = saved;
  const [isNew] = useState(link === null);
  const [isPreparing, setIsPreparing] = useState(false);
  const command = useSaveSmartLink({ saved, sourceReleaseId });
  const { result, error, errorMessage } = command;
  useShownCommand(command);

  const leave = (current: SmartLink | null) => {
    // The user may have left already: going back once more would close another screen.
    if (!navigation.isFocused()) return;
    guard.lift();
    if (isNew && current) {
      openInTab({ pathname: '/links/[linkId]', params: { linkId: current.id } });
    } else {
      goBack();
    }
  };

  const saveForm = useFormSaving({
    form,
    command,
    getSaved: (sent) => sent,
    onSaved: ({ sent, result: answer, isUpToDate }) => {
      const isFinished = isUpToDate && !artwork.isBusy;
      if (isFinished) leave(answer);
      else onSaved({ link: answer, values: sent });
      return isFinished;
    },
  });

  const tellFailure = useEffectEvent((message: string) => {
    if (isAddressTaken(error)) {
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
    if (link && !hasChanges(values, link)) leave(link);
    else saveForm(values);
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

  return {
    isSaving: isPreparing || command.isRunning,
    save: () => void save(),
    /** Null before the page has one. It is the page's own from the moment it is saved. */
    address: result ?? link,
  };
}
