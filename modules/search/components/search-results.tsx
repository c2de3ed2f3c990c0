/*
 * Turns the state of a search into one list of headings, hits and "show all" rows.
 * `listSearchRows` decides which rows there are; here each kind gets its view, a hit opens its
 * target, and "show all" hands the group's key to the caller, who keeps the choice. The same list
 * stands for waiting, finding nothing and failing. Results that did arrive stay visible when
 * another search fails, with the failure placed after them.
 */
import { Pressable, View } from 'react-native';

import { SearchHitRow } from '@/modules/search/components/search-hit-row';
import type { SearchGroup } from '@/modules/search/lib/search-hits';
import { listSearchRows, type SearchRow } from '@/modules/search/lib/search-rows';
import type { GlobalSearchState } from '@/modules/search/lib/use-global-search';
import { useOpenHit } from '@/modules/search/lib/use-open-hit';
import { toPagedList } from '@/shared/api/whole-list';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_GUTTER, SPACE, TOUCH_TARGET } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ArrowRightSolidIcon } from '@/shared/ui/icons/arrow-right-solid-icon';
import { SearchSolidIcon } from '@/shared/ui/icons/search-solid-icon';
import { LoadError } from '@/shared/ui/load-error';
import { PagedList } from '@/shared/ui/paged-list';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { Spinner } from '@/shared/ui/spinner';

type SearchResultsProps = {
  text: string;
  search: GlobalSearchState;
  /** Shown alone and in full. */
  openGroup: SearchGroup | undefined;
  onOpenGroup: (key: string) => void;
};

export function SearchResults({ text, search, openGroup, onOpenGroup }: SearchResultsProps) {
  const { groups, isSearching, error, refetch } = search;
  const openHit = useOpenHit();
  // Without an open group, one with six hits gives six rows: its title, four hits and "show all".
  // When it is open it gives its six hits alone.
  const rows = listSearchRows(groups, openGroup);

  const renderRow = (row: SearchRow) => {
    if (row.kind === 'hit') {
      return <SearchHitRow hit={row.hit} onPress={() => openHit(row.hit.target)} />;
    }
    // Reached only by `title` and `more` rows: the return above narrows the type, and `hit` rows
    // have no `group`. The count is of all hits in the group, not of the four shown.
    const { key, label, hits } = row.group;
    return row.kind === 'title' ? (
      <GroupHead label={label} count={hits.length} />
    ) : (
      <ShowAll label={label} onPress={() => onOpenGroup(key)} />
    );
  };

  // The list is pending only while it has no rows, so the first group to arrive ends the wait
  // though other searches still run. The text and the open key name the list, so another text or
  // tab is another list. `kind` is part of the row key because the title and "show all" of one
  // group share their `key`. The failure is held back until no search is running.
  return (
    <PagedList
      list={toPagedList({ data: rows, isPending: isSearching && rows.length === 0, refetch }, [
        'search',
        text,
        openGroup?.key ?? null,
      ])}
      rows={rows}
      getKey={({ kind, key }) => `${kind} ${key}`}
      getItemType={({ kind }) => kind}
      renderRow={renderRow}
      waiting={<Spinner />}
      waitingDelay={0}
      empty={<NoResults text={text} search={search} />}
      errorMessage={FAILED}
      end={error && !isSearching ? <SearchFailure {...search} /> : undefined}
      gutter={CONTENT_GUTTER}
      endSpace={SPACE.xxl}
    />
  );
}

function GroupHead({ label, count }: { label: string; count: number }) {
  const styles = useThemedStyles();
  return (
    <View style={styles.head}>
      <AppText role="heading" variant="contentPostTitle" style={styles.title}>
        {label}
      </AppText>
      <AppText variant="contentMeta" style={styles.count}>
        {count}
      </AppText>
    </View>
  );
}

/**
 * The spoken label adds the group's name, as the visible words are the same for every group.
 */
function ShowAll({ label, onPress }: { label: string; onPress: () => void }) {
  const styles = useThemedStyles();
  return (
    <Pressable
      role="button"
      aria-label={`Показать все: ${label}`}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.more, pressed && styles.pressed]}
    >
      <AppText variant="dialogQuietAction" style={styles.moreLabel}>
        Показать все
      </AppText>
      <ArrowRightSolidIcon size={11} color={styles.moreLabel.color} />
    </Pressable>
  );
}

/**
 * Declared below its first use, which works because it is read on rendering, after the module has
 * been evaluated.
 */
const FAILED = 'Не удалось выполнить поиск';

/** Where nothing was found: not yet, not this time, or not at all. */
function NoResults({ text, search }: Pick<SearchResultsProps, 'text' | 'search'>) {
  const styles = useThemedStyles();
  // This comes first: with too short a text nothing was asked, so neither a failure nor "nothing
  // found" would be true.
  if (!search.isEnabled) {
    return <QuietEmpty icon={SearchSolidIcon} title="Музыка, посты, новости, товары" />;
  }
  // One failed search is enough to land here, since what it might have found is unknown even if
  // the others came back empty.
  if (search.error) return <SearchFailure {...search} />;
  return (
    <View style={styles.message}>
      <QuietEmpty
        icon={SearchSolidIcon}
        title={`По запросу «${text}» ничего не нашлось`}
        titleLines={3}
        text="Проверьте, нет ли опечатки"
      />
    </View>
  );
}

function SearchFailure({ error, isLimited }: Pick<GlobalSearchState, 'error' | 'isLimited'>) {
  const styles = useThemedStyles();
  // Asked before the error is shown, because `error` is only the first of them, while `isLimited`
  // is set if any search was refused for too many requests.
  if (!isLimited) return <LoadError error={error} fallbackMessage={FAILED} />;
  return (
    <View style={styles.message}>
      <QuietEmpty
        icon={SearchSolidIcon}
        title="Слишком много поисков подряд"
        text="Подождите минуту и попробуйте ещё раз"
      />
    </View>
  );
}

/**
 * `flexShrink` lets a long group name give way to its count, and `baseline` sets the two different
 * text sizes on one line.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  head: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: SPACE.sm,
    paddingTop: SPACE.lg,
    paddingBottom: SPACE.xs,
  },
  title: { flexShrink: 1, color: palette.contentText },
  count: { color: palette.composerFaint },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: SPACE.sm,
    minHeight: TOUCH_TARGET,
  },
  pressed: { opacity: 0.6 },
  moreLabel: { color: palette.composerLabel },
  message: { justifyContent: 'center', minHeight: 280 },
}));
