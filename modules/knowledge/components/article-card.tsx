/*
 * Draws an article as a card that opens it when pressed. `width` goes to the picture alone, which
 * derives its height from it; the card itself takes its size from its parent. The caller must
 * therefore pass the width that the card really gets, or the picture won't fit it.
 */
import { useRouter } from 'expo-router';
import { Pressable, View } from 'react-native';

import { ArticlePicture } from '@/modules/knowledge/components/article-picture';
import { ArticleTags } from '@/modules/knowledge/components/article-tags';
import { formatArticleDate, getArticlePreview } from '@/modules/knowledge/lib/article-preview';
import type { KnowledgeArticle } from '@/shared/api/generated/endpoints/knowledge/knowledge';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { InnerStroke } from '@/shared/ui/inner-stroke';

type ArticleCardProps = { article: KnowledgeArticle; width: number };

export function ArticleCard({ article, width }: ArticleCardProps) {
  const styles = useThemedStyles();
  const router = useRouter();
  // `id` becomes a string on the way to the route, whose params are text.
  const { id, title, content, dateCreated, previewImage, tags } = article;
  // When this comes out empty, no text element is drawn, so the `gap` of `texts` adds no space
  // below the title.
  const preview = getArticlePreview(content);

  return (
    <Pressable
      role="button"
      aria-label={title}
      onPress={() =>
        router.push({ pathname: '/knowledge/[articleId]', params: { articleId: String(id) } })
      }
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <ArticlePicture imageKey={previewImage} width={width} />
      <View style={styles.body}>
        <ArticleTags tags={tags} />
        <View style={styles.texts}>
          <AppText variant="contentPostTitle" numberOfLines={2} style={styles.title}>
            {title}
          </AppText>
          {preview ? (
            <AppText variant="dialogText" numberOfLines={3} style={styles.preview}>
              {preview}
            </AppText>
          ) : null}
        </View>
        <AppText variant="composerChip" style={styles.date}>
          {formatArticleDate(dateCreated)}
        </AppText>
      </View>
      <InnerStroke color={styles.edge.color} radius={RADIUS.lg} />
    </Pressable>
  );
}

/**
 * `overflow` on the card cuts the picture, square by default, to the rounded corners. `pressed`
 * stands after `card` in the style array, so its background wins. `edge` isn't applied to a view:
 * it carries the themed color to `InnerStroke`, which comes last so that the picture doesn't cover
 * it.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  card: { borderRadius: RADIUS.lg, overflow: 'hidden', backgroundColor: palette.framedFill },
  pressed: { backgroundColor: palette.neutralFillPressed },
  body: { gap: SPACE.md, padding: SPACE.lg + SPACE.xxs },
  texts: { gap: 6 },
  title: { color: palette.contentText },
  preview: { color: palette.contentMuted },
  date: { color: palette.composerFaint },
  edge: { color: palette.composerEdge },
}));
