/*
 * Draws a TargetRow for each entry of the form's targets and, below them, a row that adds another.
 * The field array is created by the caller and handed in, so adding and removing here act on the
 * caller's own array, while the rows write their fields into the form by index.
 */
import { Fragment } from 'react';
import { type UseFieldArrayReturn, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { TargetRow } from '@/modules/smart-links/components/target-row';
import {
  createTargetDraft,
  pickFreePlatform,
  type SmartLinkFormValues,
} from '@/modules/smart-links/lib/smart-link-editor';
import type { SmartLink } from '@/modules/smart-links/lib/smart-links-api';
import { useLinkForm } from '@/modules/smart-links/lib/use-link-form';
import { usePalette } from '@/shared/theme/appearance';
import { OptionalAddRow } from '@/shared/ui/optional-add';

type TargetsFieldProps = Pick<SmartLink, 'deadUrls'> & {
  targets: UseFieldArrayReturn<SmartLinkFormValues, 'targets'>;
};

/** The platform buttons of the page. */
export function TargetsField({ targets, deadUrls }: TargetsFieldProps) {
  const { contentSeparator } = usePalette();
  const { control, getValues } = useLinkForm();
  // The ids come from the field array and serve as keys. With the index as key, a removed row
  // would pass its component state on to the one after it.
  const { fields, append, remove } = targets;
  // Watched, not read once, so the rows show or hide their stages as soon as the date is set or
  // cleared.
  const releaseDate = useWatch({ control, name: 'releaseDate' });

  // The values are read at the moment of the press, so a platform just changed in a row counts
  // when a free one is picked. Without shouldFocus: false, append would try to focus the new
  // entry.
  const addTarget = () =>
    append(createTargetDraft(pickFreePlatform(getValues('targets'))), { shouldFocus: false });

  return (
    <>
      {fields.map(({ id }, index) => (
        <Fragment key={id}>
          <View style={[styles.divider, { backgroundColor: contentSeparator }]} />
          <TargetRow
            index={index}
            hasReleaseDate={releaseDate !== null}
            deadUrls={deadUrls}
            onRemove={() => remove(index)}
          />
        </Fragment>
      ))}
      <OptionalAddRow label="Добавить площадку" onPress={addTarget} />
    </>
  );
}

const styles = StyleSheet.create({ divider: { height: 1 } });
