import * as Clipboard from 'expo-clipboard';
import { useEffect, useState } from 'react';

const SHOWN_MS = 2000;

/** Copies a text; for a moment afterwards the button says that it did. */
export function useCopy() {
  const [copiedAt, setCopiedAt] = useState<number | null>(null);

  useEffect(() => {
    if (copiedAt === null) return undefined;
    const timer = setTimeout(() => setCopiedAt(null), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [copiedAt]);

  const copy = async (text: string): Promise<void> => {
    try {
      await Clipboard.setStringAsync(text);
      setCopiedAt(Date.now());
    } catch {
      // The text stands beside the button, and can be selected.
    }
  };

  return { isCopied: copiedAt !== null, copy };
}
