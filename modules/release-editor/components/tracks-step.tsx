/*
 * Lists the tracks of a release as cards that can be expanded, moved and removed, with a row below
 * for adding one. The form's field array owns the tracks, while the expanded ones are remembered
 * by trackId and not by index, so a card stays open when its position changes. For a live release
 * the row for adding gives way to a note at the top.
 */
import { useState } from 'react';
import { useFieldArray } from 'react-hook-form';
import { StyleSheet } from 'react-native';

import { TrackCard } from '@/modules/release-editor/components/track-card';
import { getDefaultTrackAiUsage } from '@/modules/release-editor/lib/ai-usage';
import { useReleaseLocks } from '@/modules/release-editor/lib/release-locks-context';
import { createEmptyTrack } from '@/modules/release-editor/lib/track-form';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { OptionalAddRow } from '@/shared/ui/optional-add';

export function TracksStep() {
  const { control, getValues } = useEditorForm();
  const { isLive } = useReleaseLocks();
  const { fields, append, move, remove } = useFieldArray({ control, name: 'tracks' });
  // A single track starts expanded; with none or several, all start collapsed. This is decided at
  // mount and not again when the count changes.
  const [expandedIds, setExpandedIds] = useState(() =>
    fields.length === 1 ? fields.map(({ trackId }) => trackId) : [],
  );

  const toggle = (trackId: string) =>
    setExpandedIds((ids) =>
      ids.includes(trackId) ? ids.filter((id) => id !== trackId) : [...ids, trackId],
    );

  const addTrack = () => {
    // Read at the moment of the press, so the new track follows the latest answer for the release:
    // "yes" with only lyrics gives it text_generated.
    const { aiAnswer, aiParts } = getValues();
    const track = createEmptyTrack(getDefaultTrackAiUsage(aiAnswer, aiParts));
    // By default useFieldArray moves the focus to an appended item, which is turned off here.
    append(track, { shouldFocus: false });
    // The id isn't among the expanded ones yet, so toggling opens the new card.
    toggle(track.trackId);
  };

  return (
    <>
      {isLive ? (
        <AppText variant="dialogText" tone="secondary">
          Состав треков выпущенного релиза не меняется, но данные треков можно поправить.
        </AppText>
      ) : null}
      {fields.length === 0 ? (
        <AppText variant="dialogText" tone="tertiary" style={styles.empty}>
          В релизе пока нет треков
        </AppText>
      ) : null}
      {fields.map(({ trackId }, index) => (
        <TrackCard
          key={trackId}
          index={index}
          trackCount={fields.length}
          isExpanded={expandedIds.includes(trackId)}
          onToggle={() => toggle(trackId)}
          onMove={(toIndex) => move(index, toIndex)}
          onRemove={() => remove(index)}
        />
      ))}
      {isLive ? null : <OptionalAddRow label="Добавить трек" onPress={addTrack} />}
    </>
  );
}

const styles = StyleSheet.create({
  empty: { paddingVertical: SPACE.xl, textAlign: 'center' },
});
