/*
 * Asks for a link address in a bottom sheet and hands it over once. The typed text goes through
 * toLinkHref, then to onSubmit, whose answer decides whether the sheet leaves or shows an error.
 * Confirming and cancelling both end in transition.dismiss, and the parent hears of it through
 * onClose.
 */
import { useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';

import { toLinkHref } from '@/modules/post-composer/lib/post-formatting';
import { BottomSheet } from '@/shared/ui/bottom-sheet';
import { SheetActions } from '@/shared/ui/sheet-actions';
import { SheetForm } from '@/shared/ui/sheet-form';
import { TextField } from '@/shared/ui/text-field';
import { useLateFocus } from '@/shared/ui/use-late-focus';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

type LinkAddressSheetProps = {
  /** False when the address doesn't fit into the post. */
  onSubmit: (href: string) => boolean;
  /** Called once the sheet has left the screen. */
  onClose: () => void;
};

/** Asks where the selected words lead. */
export function LinkAddressSheet({ onSubmit, onClose }: LinkAddressSheetProps) {
  const [address, setAddress] = useState('');
  const [isTooLong, setIsTooLong] = useState(false);
  const input = useRef<TextInputInstance>(null);
  const transition = useOverlayTransition({ isVisible: true, onClose });
  useLateFocus(input);

  // A second press, while the sheet already leaves, would put the address in once more.
  const isAccepted = useRef(false);

  const confirm = () => {
    // A ref changes at once, so a second press sees it even before the next render.
    if (isAccepted.current) return;
    const href = toLinkHref(address);
    // A null href closes the sheet without calling onSubmit. Otherwise the answer counts: true
    // closes, false leaves the sheet open for another try.
    isAccepted.current = href === null || onSubmit(href);
    if (isAccepted.current) transition.dismiss();
    else setIsTooLong(true);
  };

  return (
    <BottomSheet
      transition={transition}
      title="Вставить ссылку"
      footer={
        <SheetActions confirmLabel="Вставить" onConfirm={confirm} onCancel={transition.dismiss} />
      }
    >
      <SheetForm>
        <TextField
          inputRef={input}
          label="Адрес ссылки"
          placeholder="https://"
          value={address}
          error={isTooLong ? 'Пост не может содержать более 5000 символов' : undefined}
          keyboardType="url"
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="done"
          onChangeText={(next) => {
            setAddress(next);
            // The error belongs to the address that was refused, so any edit takes it away.
            setIsTooLong(false);
          }}
          onSubmitEditing={confirm}
        />
      </SheetForm>
    </BottomSheet>
  );
}
