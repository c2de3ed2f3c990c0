/*
 * Lists the facts of a release in a framed card. Each fact is a label with a value that may be
 * missing; missing ones are dropped, short ones take a single row, and longer ones are stacked
 * under their label.
 */
import { View } from 'react-native';

import { useGenreName } from '@/modules/releases/lib/genre-name';
import { formatReleaseDate, getReleaseTypeName } from '@/modules/releases/lib/release-format';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FramedGroup } from '@/shared/ui/framed-group';
import { QuietFact } from '@/shared/ui/quiet-fact';

/** A longer value stands under its label. */
const ROW_LENGTH = 30;

export function ReleaseAboutCard({ release }: { release: Release }) {
  const styles = useThemedStyles();
  // Read here and not inside the list below, because a hook has to be called at the top level of
  // the component.
  const genre = useGenreName(release.genreId, release.subGenreId);

  // The order here is the order on screen. Trimming turns a code of spaces into an empty string,
  // so it is dropped like a missing one.
  const facts = [
    { label: 'Тип', value: getReleaseTypeName(release.type) },
    { label: 'Жанр', value: genre },
    { label: 'Дата релиза', value: formatReleaseDate(release.releaseDate) },
    {
      label: 'Pre-save в Яндекс Музыке',
      value: formatReleaseDate(release.yandexPresaveDate),
    },
    {
      label: 'Pre-save в VK Музыке и ОК',
      value: formatReleaseDate(release.vkPresaveDate),
    },
    { label: 'UPC', value: release.upc?.trim() },
    { label: 'Copyright', value: release.copyright?.trim() },
  ];

  return (
    <FramedGroup title="О релизе">
      <View style={styles.facts}>
        {facts.map(({ label, value }) => {
          // Covers undefined, null and the empty string alike.
          if (!value) return null;
          // The limit is inclusive: 30 characters stay on the row and 31 are stacked. The label is
          // the key, so labels must stay unique.
          if (value.length <= ROW_LENGTH) {
            return <QuietFact key={label} label={label} value={value} />;
          }
          // Grouped as one accessible element, so a screen reader speaks the label and value
          // together; the value can still be selected.
          return (
            <View
              key={label}
              accessible
              role="group"
              aria-label={`${label}: ${value}`}
              style={styles.stacked}
            >
              <AppText variant="dialogText" style={styles.label}>
                {label}
              </AppText>
              <AppText variant="dialogSubject" selectable style={styles.value}>
                {value}
              </AppText>
            </View>
          );
        })}
      </View>
    </FramedGroup>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  facts: { gap: SPACE.md, padding: SPACE.lg },
  stacked: { gap: SPACE.xxs },
  label: { color: palette.composerQuiet },
  value: { color: palette.contentBody },
}));
