import { useEffect, useState } from 'react';

import {
  addLink,
  changeSelection,
  changeText,
  describeSelection,
  EMPTY_TEXT,
  removeLinkAtCaret,
  toggleMark,
  toggleQuote,
} from '@/modules/post-composer/lib/formatted-text';
import type { TextMark, TextSelection } from '@/modules/post-composer/lib/post-formatting';

const PLACED_MS = 500;

/** The text of a new post with its formats, as the field and the toolbar work on it. */
export function useFormattedText() {
  const [text, setText] = useState(EMPTY_TEXT);
  const { post, placedSelection } = text;

  useEffect(() => {
    if (!placedSelection) return undefined;
    const timer = setTimeout(
      () => setText((latest) => ({ ...latest, placedSelection: null })),
      PLACED_MS,
    );
    return () => clearTimeout(timer);
  }, [placedSelection]);

  const { link, ...marks } = describeSelection(text);
  return {
    post,
    placedSelection,
    ...marks,
    link,
    isLink: link !== null,
    // A field reports the text and the selection of one edit before either is drawn.
    changeText: (next: string) => setText((latest) => changeText(latest, next, Date.now())),
    changeSelection: (selection: TextSelection) =>
      setText((latest) => changeSelection(latest, selection, Date.now())),
    toggleMark: (mark: TextMark) => setText((latest) => toggleMark(latest, mark)),
    toggleQuote: () => setText(toggleQuote),
    /** False when the post would become too long. */
    addLink: (href: string): boolean => {
      const linked = addLink(text, href);
      if (linked) setText(linked);
      return linked !== null;
    },
    removeLinkAtCaret: () => setText(removeLinkAtCaret),
  };
}

export type FormattedTextState = ReturnType<typeof useFormattedText>;
