/*
 * Shows the dialog that matches a given kind. It holds on to the release it was opened with, and
 * passes that one to the dialog for as long as it is mounted.
 */
import { type ComponentType, useState } from 'react';

import { CancelTakedownDialog } from '@/modules/releases/components/cancel-takedown-dialog';
import { DeleteReleaseDialog } from '@/modules/releases/components/delete-release-dialog';
import { SubmitReleaseDialog } from '@/modules/releases/components/submit-release-dialog';
import { TakedownReleaseDialog } from '@/modules/releases/components/takedown-release-dialog';
import { WithdrawReleaseDialog } from '@/modules/releases/components/withdraw-release-dialog';
import type {
  ReleaseDialogKind,
  ReleaseDialogProps,
} from '@/modules/releases/lib/release-dialog-kind';

/**
 * The Record type makes a new dialog kind fail to compile until it has a component here.
 */
const DIALOGS: Record<ReleaseDialogKind, ComponentType<ReleaseDialogProps>> = {
  submit: SubmitReleaseDialog,
  withdraw: WithdrawReleaseDialog,
  cancelTakedown: CancelTakedownDialog,
  takedown: TakedownReleaseDialog,
  delete: DeleteReleaseDialog,
};

type ReleaseDialogViewProps = ReleaseDialogProps & { dialog: ReleaseDialogKind };

/**
 * The initial state is read once, so changes to the same release are not seen either while the
 * dialog is open; a new mount takes the current release.
 */
export function ReleaseDialogView({ dialog, release, onClose }: ReleaseDialogViewProps) {
  // The screen behind may come to show another release: the question is about the first one.
  const [subject] = useState(release);
  // The capital letter is required: JSX would take a lowercase name for a built-in element.
  const Dialog = DIALOGS[dialog];
  return <Dialog release={subject} onClose={onClose} />;
}
