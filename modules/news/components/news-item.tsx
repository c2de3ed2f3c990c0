/*
 * Draws one row of the feed, with the day and month on the left and the title, text and buttons on
 * the right. It keeps no state: isExpanded comes from the parent, and both the title and the chip
 * call onToggle to have it changed. Folded, the HTML becomes plain text held to two lines;
 * unfolded, it is drawn in full as rich text.
 */
import { Pressable, View } from 'react-native';

import { NewsShareButton } from '@/modules/news/components/news-share-button';
import { formatNewsDay, formatNewsShortMonth } from '@/modules/news/lib/news-format';
import type { NewsArticle } from '@/shared/api/generated/endpoints/news/news';
import { htmlToPlainText } from '@/shared/lib/html-text';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ChevronDownIcon } from '@/shared/ui/icons/chevron-down-icon';
import { ChevronUpSolidIcon } from '@/shared/ui/icons/chevron-up-solid-icon';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { RichText } from '@/shared/ui/rich-text';
import { useWholeWords } from '@/shared/ui/whole-words';

type NewsItemProps = { article: NewsArticle; isExpanded: boolean; onToggle: () => void };

/** One of the earlier articles, which opens in place. */
export function NewsItem({ article, isExpanded, onToggle }: NewsItemProps) {
  const styles = useThemedStyles();
  const { id, title, content, dateCreated } = article;
  // The day has no leading zero: 2024-01-05T10:00 gives "5".
  const day = formatNewsDay(dateCreated);
  const month = formatNewsShortMonth(dateCreated);
  // What the hook returns is spread onto the text. A style prop after the spread replaces the one
  // inside it, so the style from the hook has to be repeated in the array along with the colour.
  const wholeDay = useWholeWords(day, 'priceValue');
  const wholeMonth = useWholeWords(month, 'composerChip');

  // The title carries aria-expanded, which tells a screen reader whether the article is open, and
  // its hitSlop also takes presses just beside the words.
  return (
    <View style={styles.row}>
      <View style={styles.date}>
        <AppText {...wholeDay} style={[wholeDay.style, styles.day]}>
          {day}
        </AppText>
        <AppText {...wholeMonth} style={[wholeMonth.style, styles.month]}>
          {month}
        </AppText>
      </View>
      <View style={styles.content}>
        <Pressable role="button" aria-expanded={isExpanded} hitSlop={SPACE.md} onPress={onToggle}>
          <AppText variant="contentName" style={styles.title}>
            {title}
          </AppText>
        </Pressable>
        {isExpanded ? (
          <RichText html={content} variant="reading" tone="secondary" />
        ) : (
          <AppText variant="composerText" numberOfLines={2} style={styles.excerpt}>
            {htmlToPlainText(content)}
          </AppText>
        )}
        <View style={styles.actions}>
          <QuietChip
            isInline
            label={isExpanded ? 'Свернуть' : 'Читать полностью'}
            icon={isExpanded ? ChevronUpSolidIcon : ChevronDownIcon}
            onPress={onToggle}
          />
          <NewsShareButton newsId={id} />
        </View>
      </View>
    </View>
  );
}

/**
 * The fixed width of the date column makes all titles start at the same edge, whatever the month.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: {
    flexDirection: 'row',
    gap: SPACE.md,
    paddingVertical: SPACE.lg,
    borderBottomWidth: 1,
    borderBottomColor: palette.contentSeparator,
  },
  date: { alignItems: 'center', width: 40 },
  day: { textAlign: 'center', color: palette.contentText },
  month: { textAlign: 'center', color: palette.composerFaint },
  content: { flex: 1, gap: SPACE.sm },
  title: { color: palette.contentText },
  excerpt: { color: palette.contentMuted },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm, paddingTop: SPACE.xs },
}));
