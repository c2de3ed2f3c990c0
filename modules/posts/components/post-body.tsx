/*
 * Renders the HTML of a post as rich text, whole on the post's own screen and inside `FoldedText`
 * elsewhere.
 */
import { TEXT_STYLE } from '@/shared/theme/typography';
import { FoldedText } from '@/shared/ui/folded-text';
import { RichText } from '@/shared/ui/rich-text';

type PostBodyProps = {
  html: string;
  /** Where the post has a screen of its own. */
  isFull?: boolean;
  onMentionPress?: (handle: string) => void;
};

export function PostBody({ html, isFull = false, onMentionPress }: PostBodyProps) {
  const text = (
    <RichText
      html={html}
      variant="contentBody"
      look="content"
      keepsLineBreaks
      splitsParagraphs
      highlightsPlainText
      onMentionPress={onMentionPress}
    />
  );
  if (isFull) return text;
  // The HTML itself is the id, so an edit changes it. The line height has to be that of the
  // variant used above.
  return (
    <FoldedText id={html} lineHeight={TEXT_STYLE.contentBody.lineHeight}>
      {text}
    </FoldedText>
  );
}
