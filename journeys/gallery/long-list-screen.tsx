import type { FlashListRef } from '@shopify/flash-list';
import { QueryClientProvider } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { ActivityIndicator, Pressable, View } from 'react-native';

import { patchRecords } from '@/shared/api/patch-records';
import { queryClient } from '@/shared/api/query-client';
import { type PageRequest, usePagedList } from '@/shared/api/use-paged-list';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { SearchSolidIcon } from '@/shared/ui/icons/search-solid-icon';
import { PagedList } from '@/shared/ui/paged-list';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { SearchPill } from '@/shared/ui/search-pill';
import { useRowSearch } from '@/shared/ui/use-row-search';

type Letter = { id: string; title: string; day: number };
/**
 * The two kinds are told apart by `'heading' in row`, so a `Letter` must not get a field of that
 * name.
 */
type Row = { heading: string } | Letter;

/**
 * The common start of the key of every search. `LongList` appends the search text, and
 * `removeLetter` passes this prefix alone, since a TanStack Query filter matches by prefix and so
 * covers all searches at once.
 */
const LETTERS_KEY = ['letters'];
const LETTERS_A_DAY = 7;
const ANSWER_MS = 200;

/**
 * Reassigned by `removeLetter`, and kept outside the components, so deletions outlast the screen.
 * Days count from 1 with seven letters each: letter 190 has index 189, and 189 / 7 + 1 puts it
 * first on day 28.
 */
let letters: Letter[] = Array.from({ length: 1000 }, (_, index) => ({
  id: `letter-${index + 1}`,
  title: `Письмо ${index + 1}`,
  day: Math.floor(index / LETTERS_A_DAY) + 1,
}));

/**
 * The array is filtered before the wait, so an answer shows the letters as they were when it was
 * asked for. The match is case-sensitive, and an empty search finds everything.
 */
async function loadLetters(search: string, { page, limit }: PageRequest) {
  const found = letters.filter(({ title }) => title.includes(search));
  await new Promise((resolve) => setTimeout(resolve, ANSWER_MS));
  // Pages count from 1: page 2 with a limit of 20 takes indexes 20 to 39. A full list makes 50
  // pages, and a search that finds nothing makes 0.
  return {
    letters: found.slice((page - 1) * limit, page * limit),
    page,
    totalPages: Math.ceil(found.length / limit),
  };
}

const getKey = (row: Row) => ('heading' in row ? row.heading : row.id);

/**
 * Adds a heading wherever the day differs from that of the letter before; at index 0 there is no
 * such letter, so the list opens with one. It needs letters in day order and all pages joined.
 * Letters 20 and 21 are both on day 3 but on different pages of 20, so grouping page by page would
 * repeat that heading, and its key with it.
 */
const groupByDay = (list: Letter[]): Row[] =>
  list.flatMap((letter, index) =>
    letter.day === list[index - 1]?.day ? letter : [{ heading: `День ${letter.day}` }, letter],
  );

/**
 * Both places have to change. Without the array the letter would return with the next load, and
 * without the cache it would stay on the screen until then.
 */
function removeLetter({ id }: Letter): void {
  letters = letters.filter((other) => other.id !== id);
  patchRecords<Letter>(queryClient, { queryKey: LETTERS_KEY }, 'letters', (letter) =>
    letter.id === id ? null : letter,
  );
}

/** A thousand records by day, under a search field that scrolls with them. */
export function LongListScreen() {
  // The provider sits above `LongList` because the query hooks look for it in a parent. It holds
  // the same client that `removeLetter` patches.
  return (
    <QueryClientProvider client={queryClient}>
      <LongList />
    </QueryClientProvider>
  );
}

function LongList() {
  const styles = useThemedStyles();
  const [search, setSearch] = useState('');
  const list = usePagedList({
    queryKey: [...LETTERS_KEY, { search }],
    list: 'letters',
    pageSize: 20,
    // Closes over the same `search` that is in the query key, so the pages cached under a key
    // belong to that text.
    loadPage: (request) => loadLetters(search, request),
    select: (pages) => groupByDay(pages.flatMap((page) => page.letters)),
    keepsRows: true,
  });

  const scroller = useRef<FlashListRef<Row>>(null);
  // The keys are in the order of the rows, headings included, and are empty until the first page
  // arrives. Letter 190, which the button asks for, lies on page 10 of an empty search, far past
  // the first page.
  const { litKey, showRow } = useRowSearch({ list, keys: (list.data ?? []).map(getKey), scroller });

  return (
    <View style={styles.page}>
      <Pressable role="button" onPress={() => showRow('letter-190')}>
        <AppText variant="contentName" style={styles.text}>
          К письму 190
        </AppText>
      </Pressable>
      <PagedList
        list={list}
        scroller={scroller}
        rows={list.data}
        getKey={getKey}
        getItemType={(row) => ('heading' in row ? 'heading' : 'letter')}
        renderRow={(row) =>
          'heading' in row ? (
            <AppText role="heading" variant="contentName" style={styles.text}>
              {row.heading}
            </AppText>
          ) : (
            <LetterRow letter={row} isLit={row.id === litKey} />
          )
        }
        header={
          <SearchPill
            value={search}
            accessibilityLabel="Поиск по письмам"
            clearLabel="Очистить поиск"
            onChangeText={setSearch}
            style={styles.search}
          />
        }
        waiting={<ActivityIndicator />}
        empty={<QuietEmpty icon={SearchSolidIcon} title="Писем нет" />}
        errorMessage="Не удалось загрузить письма"
        gutter={CONTENT_GUTTER}
        rowGap={SPACE.sm}
      />
    </View>
  );
}

/**
 * The visible text is only the title, so the label says that a press deletes. `styles.lit` comes
 * last for its background to win over the plain one.
 */
function LetterRow({ letter, isLit }: { letter: Letter; isLit: boolean }) {
  const styles = useThemedStyles();

  return (
    <Pressable
      role="button"
      aria-label={`Удалить: ${letter.title}`}
      aria-current={isLit}
      onPress={() => removeLetter(letter)}
      style={[styles.letter, isLit && styles.lit]}
    >
      <AppText variant="contentName" style={styles.text}>
        {letter.title}
      </AppText>
    </Pressable>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  page: { flex: 1, backgroundColor: palette.canvas },
  search: { margin: CONTENT_GUTTER },
  letter: { padding: SPACE.lg, backgroundColor: palette.framedFill },
  lit: { backgroundColor: palette.accent },
  text: { color: palette.contentText },
}));
