/*
 * Shows one article, picked by the newsId in the address. The id goes two ways: into the query
 * that loads the article, and into the link that the header button shares, which therefore doesn't
 * depend on the loaded article. QueryView takes the query with the texts for waiting and failure,
 * and its child function draws the article it is handed. A refresh of the page runs the same query
 * again.
 */
import { StyleSheet, View } from 'react-native';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { formatNewsFullDate, getNewsShareUrl } from '@/modules/news/lib/news-format';
import { useNewsArticle } from '@/modules/news/lib/news-queries';
import type { NewsArticle } from '@/shared/api/generated/endpoints/news/news';
import { shareLink } from '@/shared/lib/share-link';
import { useAddressParams } from '@/shared/navigation/use-address-params';
import { usePalette } from '@/shared/theme/appearance';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ContentReveal } from '@/shared/ui/content-reveal';
import { IconButton } from '@/shared/ui/icon-button';
import { ShareIcon } from '@/shared/ui/icons/share-icon';
import { QueryView } from '@/shared/ui/query-view';
import { RichText } from '@/shared/ui/rich-text';
import { ScrollPage } from '@/shared/ui/scroll-page';

export function NewsArticleScreen() {
  const { newsId } = useAddressParams<{ newsId: string }>();
  const query = useNewsArticle(newsId);

  return (
    <CabinetScreen
      title="Новости"
      isSectionHeader
      headerActions={
        <IconButton
          icon={ShareIcon}
          accessibilityLabel="Поделиться"
          tone="header"
          onPress={() => shareLink(getNewsShareUrl(newsId))}
        />
      }
    >
      <QueryView
        query={query}
        errorMessage="Не удалось загрузить новость"
        waiting={
          <AppText tone="tertiary" style={styles.waiting}>
            Загружаем новость…
          </AppText>
        }
      >
        {(article) => (
          <ContentReveal>
            <ScrollPage onRefresh={query.refetch} gutter={CONTENT_GUTTER} topSpace={SPACE.sm}>
              <Article article={article} />
            </ScrollPage>
          </ContentReveal>
        )}
      </QueryView>
    </CabinetScreen>
  );
}

/**
 * Takes the title as plain text but the content as HTML, hence RichText. A date that can't be read
 * comes out as an empty string, and its line then keeps only the padding.
 */
function Article({ article: { title, dateCreated, content } }: { article: NewsArticle }) {
  const palette = usePalette();
  return (
    <View>
      <AppText role="heading" variant="contentTitle" style={{ color: palette.headingText }}>
        {title}
      </AppText>
      <AppText variant="composerChip" style={[styles.date, { color: palette.composerFaint }]}>
        {formatNewsFullDate(dateCreated)}
      </AppText>
      <RichText html={content} variant="reading" tone="secondary" />
    </View>
  );
}

/**
 * Only spacing stands here; colours depend on the palette and are added inline. The waiting text
 * lies outside ScrollPage, so it needs a gutter of its own.
 */
const styles = StyleSheet.create({
  waiting: { paddingTop: SPACE.lg, paddingHorizontal: CONTENT_GUTTER },
  date: { paddingTop: SPACE.sm, paddingBottom: SPACE.lg },
});
