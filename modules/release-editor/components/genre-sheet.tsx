/*
 * Offers the genres in a bottom sheet, as a few quick chips and as a searchable list. Chips and
 * list rows both go through select, which hands the id to the parent; the parent owns the
 * visibility and the chosen genre, the sheet only the search text. That text is cleared on both
 * ways out, by choosing and by closing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Genre } from '@/shared/api/generated/endpoints/release/release-records';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { ChoiceChip } from '@/shared/ui/choice-chip';
import { OptionList } from '@/shared/ui/option-list';
import { TextField } from '@/shared/ui/text-field';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

/**
 * Matched to the loaded genres by exact name, letter case included, and shown in this order.
 */
const QUICK_GENRE_NAMES = ['Hip Hop/Rap', 'Rock', 'Pop', 'Electronic', 'Alternative'];

/**
 * Applied to the query and to the names alike, otherwise letter case would decide a match.
 */
const toSearchText = (text: string) => text.toLocaleLowerCase('ru');

type GenreSheetProps = {
  genres: Genre[];
  selectedGenreId: number | null;
  isVisible: boolean;
  onSelect: (id: number) => void;
  onClose: () => void;
};

export function GenreSheet({
  genres,
  selectedGenreId,
  isVisible,
  onSelect,
  onClose,
}: GenreSheetProps) {
  const [search, setSearch] = useState('');
  const transition = useOverlayTransition({
    isVisible,
    // The parent keeps this component mounted while it is hidden, so an old query would still be
    // there at the next opening.
    onClose: () => {
      setSearch('');
      onClose();
    },
  });

  const select = (id: number) => {
    setSearch('');
    onSelect(id);
  };

  // A name that the loaded list lacks simply adds no chip.
  const quickGenres = QUICK_GENRE_NAMES.flatMap((name) =>
    genres.filter((genre) => genre.name === name),
  );
  // Blanks around the query don't count: ' Rock ' searches for 'rock'.
  const wanted = toSearchText(search.trim());
  // An empty query is contained in every name, so it yields the full list.
  const found = genres.filter(({ name }) => toSearchText(name).includes(wanted));

  // The list is keyed by the normalised query, so each new query mounts it afresh, while a
  // trailing blank changes nothing.
  return (
    <BottomSheet
      transition={transition}
      title="Жанр"
      renderScroller={(scroller) => (
        <>
          <View style={styles.head}>
            <View role="radiogroup" style={styles.chips}>
              {quickGenres.map(({ id, name }) => (
                <ChoiceChip
                  key={id}
                  label={name}
                  isSelected={id === selectedGenreId}
                  onPress={() => select(id)}
                />
              ))}
            </View>
            <TextField
              isLabelHidden
              label="Найти жанр"
              placeholder="Найти жанр"
              autoCorrect={false}
              value={search}
              onChangeText={setSearch}
            />
          </View>
          {found.length > 0 ? (
            <OptionList
              key={wanted}
              isFound={wanted !== ''}
              scroller={scroller}
              options={found.map(({ id, name }) => ({ value: id, label: name }))}
              selectedValue={selectedGenreId}
              onSelect={select}
            />
          ) : (
            <AppText variant="dialogText" tone="tertiary" style={styles.empty}>
              Ничего не нашлось
            </AppText>
          )}
        </>
      )}
    />
  );
}

const styles = StyleSheet.create({
  head: { gap: SPACE.md, paddingHorizontal: SHEET_CONTENT_INSET, paddingBottom: SPACE.md },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
  empty: { padding: SPACE.xl, textAlign: 'center' },
});
