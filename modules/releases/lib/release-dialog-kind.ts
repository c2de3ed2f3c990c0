/** What the artist may do with a release, each in a dialog of its own. */
export type ReleaseDialogKind = 'submit' | 'withdraw' | 'cancelTakedown' | 'takedown' | 'delete';
