const TRAILING_STOPS = /\.+$/;
const SENTENCE_END = /[?!…]$/;

/** One text for a screen reader: the phrases that are there, as sentences. */
export function joinSentences(phrases: readonly (string | null | undefined)[]): string {
  const sentences = phrases
    .map((phrase) => (phrase ?? '').trim().replace(TRAILING_STOPS, ''))
    .filter(Boolean);
  return sentences
    .map((sentence, index) => {
      const isLast = index === sentences.length - 1;
      return isLast || SENTENCE_END.test(sentence) ? sentence : `${sentence}.`;
    })
    .join(' ');
}
