/*
 * Shows either the release's credit or a track's own artist lists, depending on the track's
 * hasOwnArtists flag. Two chips switch between them: one copies the release's names into the track
 * and sets the flag, the other empties the track's lists and clears it. Both write to the shared
 * form, and the watched flag then swaps the view.
 */
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { ArtistNamesField } from '@/modules/release-editor/components/artist-names-field';
import { FieldColumn } from '@/modules/release-editor/components/field-column';
import { toArtistEntries } from '@/modules/release-editor/lib/artist-names';
import { getReleaseCredit } from '@/modules/release-editor/lib/release-form';
import { describeReleaseCredit } from '@/modules/release-editor/lib/track-form';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { PlusSolidIcon } from '@/shared/ui/icons/plus-solid-icon';
import { UndoSolidIcon } from '@/shared/ui/icons/undo-solid-icon';
import { QuietChip } from '@/shared/ui/quiet-chip';

/** A track has the release's artists until it is given its own. */
export function TrackArtistsField({ index }: { index: number }) {
  const { control } = useEditorForm();
  // Watched and not just read, so that the change made by either chip renders the other view.
  const hasOwnArtists = useWatch({ control, name: `tracks.${index}.hasOwnArtists` });
  return hasOwnArtists ? <OwnArtists index={index} /> : <ReleaseArtists index={index} />;
}

function ReleaseArtists({ index }: { index: number }) {
  const { control, change } = useEditorForm();
  // Watching the release's lists keeps this line up to date: a track without its own artists shows
  // a renamed release artist at once, as nothing is copied until the chip is pressed.
  const [mainArtists, additionalArtists] = useWatch({
    control,
    name: ['mainArtists', 'additionalArtists'],
  });
  const credit = getReleaseCredit({ mainArtists, additionalArtists });
  const { mainNames, additionalNames } = credit;
  const creditText = describeReleaseCredit(credit);

  const giveOwnArtists = () => {
    // With no names at the release, one empty name is used, so the field opens with a row to type
    // in, in keeping with its minCount of 1. The additional list may be empty, as its minCount is
    // 0. From here on the names are the track's own, and later edits of the release don't reach
    // them.
    change(`tracks.${index}.mainArtists`, toArtistEntries(mainNames.length > 0 ? mainNames : ['']));
    change(`tracks.${index}.additionalArtists`, toArtistEntries(additionalNames));
    // Set last, after both lists are filled, because this flag is what brings up the fields that
    // edit them.
    change(`tracks.${index}.hasOwnArtists`, true);
  };

  return (
    <View style={styles.field}>
      <AppText variant="callout" tone="secondary">
        Исполнители
      </AppText>
      <AppText variant="field">
        {creditText ? `Как у релиза: ${creditText}` : 'Как у релиза'}
      </AppText>
      <QuietChip
        isInline
        icon={PlusSolidIcon}
        label="Указать других"
        onPress={giveOwnArtists}
        style={styles.chip}
      />
    </View>
  );
}

function OwnArtists({ index }: { index: number }) {
  const { change } = useEditorForm();

  // Names typed for the track are discarded, not kept aside: choosing its own artists again starts
  // from the release's current names. The lists are emptied as well as the flag cleared, so no old
  // names remain in the form behind the release's credit.
  const takeReleaseArtists = () => {
    change(`tracks.${index}.mainArtists`, []);
    change(`tracks.${index}.additionalArtists`, []);
    change(`tracks.${index}.hasOwnArtists`, false);
  };

  return (
    <FieldColumn>
      <ArtistNamesField
        name={`tracks.${index}.mainArtists`}
        label="Основные исполнители трека"
        rowLabel="Основной исполнитель трека"
        addLabel="Ещё исполнитель"
        firstAddLabel="Добавить исполнителя"
        minCount={1}
      />
      <ArtistNamesField
        name={`tracks.${index}.additionalArtists`}
        label="Приглашённые · feat."
        rowLabel="Приглашённый исполнитель трека"
        addLabel="Ещё приглашённый"
        firstAddLabel="Добавить приглашённого"
        minCount={0}
      />
      <QuietChip
        isInline
        icon={UndoSolidIcon}
        label="Вернуть как у релиза"
        onPress={takeReleaseArtists}
        style={styles.chip}
      />
    </FieldColumn>
  );
}

const styles = StyleSheet.create({
  field: { gap: SPACE.sm },
  chip: { alignSelf: 'flex-start' },
});
