/*
 * Shows a paged list of article cards below a strip of tag tabs. The chosen tag is held in the
 * screen's state: a tab press sets it, the articles hook builds its query from it, and the list
 * draws what that query returns. The tabs go in as the list's header and fetch their tags on their
 * own, so a slow or failed tag request doesn't keep the articles away.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { ArticleCard } from '@/modules/knowledge/components/article-card';
import { useKnowledgeArticles, useKnowledgeTags } from '@/modules/knowledge/lib/knowledge-queries';
import type { KnowledgeTag } from '@/shared/api/generated/endpoints/knowledge/knowledge';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { ControlStrip } from '@/shared/ui/control-strip';
import { BookOpenSolidIcon } from '@/shared/ui/icons/book-open-solid-icon';
import { PagedList } from '@/shared/ui/paged-list';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { SegmentTab } from '@/shared/ui/segment-tab';
import { Spinner } from '@/shared/ui/spinner';

/** The service's articles, all or by one tag. */
export function KnowledgeScreen() {
  // null means all articles, both for the query and for the first tab.
  const [tagId, setTagId] = useState<KnowledgeTag['id'] | null>(null);
  const list = useKnowledgeArticles(tagId);
  // A card needs its width as a number. With a window of 390 and, say, a gutter of 16, it gets 390
  // - 2 * 16 = 358.
  const { width } = useWindowDimensions();

  return (
    <CabinetScreen title="База знаний" isSectionHeader gutter={PAGE_GUTTER}>
      <PagedList
        list={list}
        rows={list.data?.articles}
        getKey={({ id }) => String(id)}
        renderRow={(article) => <ArticleCard article={article} width={width - 2 * PAGE_GUTTER} />}
        header={<TagTabs selectedId={tagId} onSelect={setTagId} />}
        waiting={<Spinner />}
        waitingDelay={0}
        empty={
          <QuietEmpty
            icon={BookOpenSolidIcon}
            title="Статьи не найдены"
            text="Скоро здесь появятся полезные статьи"
          />
        }
        errorMessage="Ошибка при загрузке статей"
        gutter={PAGE_GUTTER}
        rowGap={SPACE.md}
        endSpace={SPACE.xxl}
      />
    </CabinetScreen>
  );
}

type TagTabsProps = {
  selectedId: KnowledgeTag['id'] | null;
  onSelect: (id: KnowledgeTag['id'] | null) => void;
};

/** Without tags, or while they can't be loaded, the list stands alone. */
function TagTabs({ selectedId, onSelect }: TagTabsProps) {
  // While the tags load or after a failure data is undefined, and the default turns that into the
  // same case as an empty answer.
  const { data: tags = [] } = useKnowledgeTags();
  // The empty view still gives the top padding, so the first card keeps its distance without the
  // tabs.
  if (tags.length === 0) return <View style={styles.top} />;

  // The tab for all articles comes before the tags, hence the + 1: the third tag is found at 2 and
  // revealed at 3. With null, or an id that is not among the tags, findIndex gives -1, which
  // becomes 0, the first tab.
  return (
    <View style={[styles.top, styles.tabs]}>
      <ControlStrip
        accessibilityRole="tablist"
        revealedIndex={tags.findIndex(({ id }) => id === selectedId) + 1}
        revealInset={PAGE_GUTTER}
        contentContainerStyle={styles.strip}
      >
        <SegmentTab
          key="all"
          label="Все статьи"
          isSelected={selectedId === null}
          onPress={() => onSelect(null)}
        />
        {tags.map(({ id, name }) => (
          <SegmentTab
            key={id}
            label={name}
            isSelected={id === selectedId}
            onPress={() => onSelect(id)}
          />
        ))}
      </ControlStrip>
    </View>
  );
}

const styles = StyleSheet.create({
  top: { paddingTop: SPACE.sm },
  tabs: { paddingBottom: SPACE.md },
  strip: { paddingHorizontal: PAGE_GUTTER },
});
