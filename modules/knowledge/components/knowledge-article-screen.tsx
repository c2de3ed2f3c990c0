/*
 * Shows the article whose id stands in the address. The id feeds both the query and the shared
 * link, so the share button doesn't wait for the article. `QueryView` takes the query with the
 * views for failure and absence, and hands the loaded article to `Article`, which lays out the
 * picture, tags, titles and text on a scrolling page.
 */
import { useWindowDimensions, View } from 'react-native';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { ArticlePicture } from '@/modules/knowledge/components/article-picture';
import { ArticleTags } from '@/modules/knowledge/components/article-tags';
import { formatArticleDate } from '@/modules/knowledge/lib/article-preview';
import { useKnowledgeArticle } from '@/modules/knowledge/lib/knowledge-queries';
import type { KnowledgeArticle } from '@/shared/api/generated/endpoints/knowledge/knowledge';
import { shareLink } from '@/shared/lib/share-link';
import { SITE_LINKS } from '@/shared/lib/site-links';
import { useAddressParams } from '@/shared/navigation/use-address-params';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PAGE_GUTTER, RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { IconButton } from '@/shared/ui/icon-button';
import { BookOpenSolidIcon } from '@/shared/ui/icons/book-open-solid-icon';
import { ShareIcon } from '@/shared/ui/icons/share-icon';
import { QueryView } from '@/shared/ui/query-view';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { RichText } from '@/shared/ui/rich-text';
import { ScrollPage } from '@/shared/ui/scroll-page';

/**
 * The query hook is called inside the JSX, yet on every render: `QueryView` must not be put under
 * a condition here, or the order of hooks would change.
 */
export function KnowledgeArticleScreen() {
  // Text from the address, so it is encoded again for the link: `a/b` becomes `a%2Fb` and stays
  // one segment of the path.
  const { articleId } = useAddressParams<{ articleId: string }>();

  return (
    <CabinetScreen
      title="База знаний"
      isSectionHeader
      gutter={PAGE_GUTTER}
      headerActions={
        <IconButton
          icon={ShareIcon}
          accessibilityLabel="Поделиться"
          tone="header"
          onPress={() =>
            shareLink(`${SITE_LINKS.cabinet}/knowledge/${encodeURIComponent(articleId)}`)
          }
        />
      }
    >
      <QueryView
        query={useKnowledgeArticle(articleId)}
        errorMessage="Ошибка при загрузке статьи"
        waitingDelay={0}
        notFound={
          <QuietEmpty
            icon={BookOpenSolidIcon}
            title="Статья не найдена"
            text="Возможно, её удалили"
          />
        }
      >
        {(article) => <Article article={article} />}
      </QueryView>
    </CabinetScreen>
  );
}

/**
 * A component of its own, so its hooks run once there is an article and needn't deal with a
 * missing one.
 */
function Article({ article }: { article: KnowledgeArticle }) {
  const styles = useThemedStyles();
  // Follows the window, so the picture gets a new size when the device is turned. Both gutters are
  // taken off: with a gutter of 16, a window of 390 leaves 358.
  const { width } = useWindowDimensions();
  // The picture for the header is preferred. `||` passes over an empty key as well as null,
  // falling back to the preview; with neither, `ArticlePicture` draws nothing and the page starts
  // with the tags.
  const { title, content, dateCreated, headerImage, previewImage, tags } = article;

  return (
    <ScrollPage gutter={PAGE_GUTTER} gap={SPACE.lg} topSpace={SPACE.sm}>
      <ArticlePicture
        imageKey={headerImage || previewImage}
        width={width - 2 * PAGE_GUTTER}
        radius={RADIUS.lg}
      />
      <ArticleTags tags={tags} />
      <View style={styles.titles}>
        <AppText role="heading" variant="contentTitle" style={styles.title}>
          {title}
        </AppText>
        <AppText variant="composerChip" style={styles.date}>
          {formatArticleDate(dateCreated)}
        </AppText>
      </View>
      <RichText
        html={content}
        variant="reading"
        tone="secondary"
        keepsHeadings
        keepsImages
        keepsLineBreaks
      />
    </ScrollPage>
  );
}

/**
 * Built from the palette, so the colors follow the theme; the spacing between title and date is
 * the same in each.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  titles: { gap: SPACE.sm },
  title: { color: palette.headingText },
  date: { color: palette.composerFaint },
}));
