/*
 * Holds what is typed and which tab is chosen, and joins the field, the tabs and the results. The
 * field shows the raw input, while its trimmed and delayed copy, `text`, drives the searches, the
 * list and the validity of the choice. Tabs and "show all" rows both go through `choose`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { SearchResults } from '@/modules/search/components/search-results';
import { SearchTabs } from '@/modules/search/components/search-tabs';
import { useGlobalSearch } from '@/modules/search/lib/use-global-search';
import { useDebouncedValue } from '@/shared/lib/use-debounced-value';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { SearchPill } from '@/shared/ui/search-pill';

/**
 * One new text can start eight requests, so they wait for a pause in typing.
 */
const DEBOUNCE_MS = 300;

/** Finds music, people, texts, products and operations by one word. */
export function SearchScreen() {
  const [input, setInput] = useState('');
  const text = useDebouncedValue(input.trim(), DEBOUNCE_MS);
  const search = useGlobalSearch(text);
  // A tab belongs to the text that it was chosen for, and comes back with it.
  const [choice, setChoice] = useState<{ text: string; key: string | null }>({
    text: '',
    key: null,
  });
  // After choosing `tracks` for "зима", typing on shows all groups again, and going back to "зима"
  // reopens the tracks. A chosen group that has no hits isn't in `groups`, so `find` gives
  // undefined and all are shown.
  const openGroup =
    choice.text === text ? search.groups.find(({ key }) => key === choice.key) : undefined;
  const choose = (key: string | null) => setChoice({ text, key });

  return (
    <CabinetScreen title="Поиск" isSectionHeader headerActions={null}>
      <SearchPill
        value={input}
        placeholder="Музыка, посты, новости, товары"
        accessibilityLabel="Поиск"
        clearLabel="Очистить поиск"
        isAutoFocused
        onChangeText={setInput}
        style={styles.field}
      />
      {search.groups.length > 1 ? (
        <SearchTabs groups={search.groups} openKey={openGroup?.key ?? null} onSelect={choose} />
      ) : null}
      <SearchResults text={text} search={search} openGroup={openGroup} onOpenGroup={choose} />
    </CabinetScreen>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: SPACE.sm, marginHorizontal: CONTENT_GUTTER, marginBottom: SPACE.md },
});
