/*
 * Draws an article as a framed card: a handwritten note and the date on top, then the title, the
 * whole text and a share button. Unlike the folding rows of the feed it takes no toggle, since its
 * text is open from the start. All it needs comes with the article.
 */
import { View } from 'react-native';

import { NewsShareButton } from '@/modules/news/components/news-share-button';
import { formatNewsFullDate } from '@/modules/news/lib/news-format';
import type { NewsArticle } from '@/shared/api/generated/endpoints/news/news';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Handwriting } from '@/shared/ui/handwriting';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { RichText } from '@/shared/ui/rich-text';

/** The newest article, in full. */
export function NewsLead({ article }: { article: NewsArticle }) {
  const styles = useThemedStyles();
  return (
    <View style={styles.card}>
      <View style={styles.notes}>
        <Handwriting variant="sectionNote" color={styles.note.color} isTilted={false}>
          свежее
        </Handwriting>
        <AppText variant="composerChip" style={styles.date}>
          {formatNewsFullDate(article.dateCreated)}
        </AppText>
      </View>
      <AppText role="heading" variant="contentTitle" style={styles.title}>
        {article.title}
      </AppText>
      <RichText html={article.content} variant="reading" tone="secondary" />
      <View style={styles.actions}>
        <NewsShareButton newsId={article.id} />
      </View>
      <InnerStroke color={styles.edge.color} radius={RADIUS.lg} />
    </View>
  );
}

/**
 * The entries note and edge aren't used as styles: they carry palette colours to components that
 * take a color prop. The card and its InnerStroke share RADIUS.lg, and must change together or the
 * stroke leaves the corners. The notes may wrap, so a date that doesn't fit beside the handwriting
 * moves below it.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  card: {
    gap: SPACE.md,
    marginTop: SPACE.sm,
    marginBottom: SPACE.xl,
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: palette.framedFill,
  },
  notes: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: SPACE.md,
  },
  note: { color: palette.handwriting },
  date: { color: palette.composerFaint },
  title: { color: palette.headingText },
  actions: { flexDirection: 'row', paddingTop: SPACE.xs },
  edge: { color: palette.composerEdge },
}));
