import type { Release } from '@/shared/api/generated/endpoints/release/release-records';

/** What the artist may do with a release, each in a dialog of its own. */
export type ReleaseDialogKind = 'submit' | 'withdraw' | 'cancelTakedown' | 'takedown' | 'delete';

/** What every one of those dialogs takes. */
export type ReleaseDialogProps = { release: Release; onClose: () => void };
