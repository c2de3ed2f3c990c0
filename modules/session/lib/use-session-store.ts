import { create } from 'zustand';

export type SessionStatus = 'restoring' | 'signed-in' | 'signed-out';

type SessionStore = {
  status: SessionStatus;
  markSignedIn: () => void;
  markSignedOut: () => void;
};

/** Decides which route tree exists: the guards of the root stack follow the status. */
export const useSessionStore = create<SessionStore>((set) => ({
  status: 'restoring',
  markSignedIn: () => set({ status: 'signed-in' }),
  markSignedOut: () => set({ status: 'signed-out' }),
}));
