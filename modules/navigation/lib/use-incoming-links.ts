import { create } from 'zustand';

type IncomingLinks = {
  /** The links that wait, in the order of their arrival. */
  links: readonly string[];
  receive: (link: string) => void;
  dropFirst: () => void;
};

/** The links that arrived while the app runs and wait to be opened. */
export const useIncomingLinks = create<IncomingLinks>((set) => ({
  links: [],
  receive: (link) => set(({ links }) => ({ links: [...links, link] })),
  dropFirst: () => set(({ links }) => ({ links: links.slice(1) })),
}));
