/*
 * Chooses between editing a named link and making a new one, and prepares the values that the
 * shared form starts with. An existing link is loaded first and turned into values. A new one
 * starts from a release if the address names one, or empty. The form isn't mounted before its
 * starting values are settled, as it reads them only once.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { LinkEditorForm } from '@/modules/smart-links/components/link-editor-form';
import { SmartLinkView } from '@/modules/smart-links/components/smart-link-view';
import {
  createEmptyValues,
  createValuesFromLink,
  createValuesFromRelease,
} from '@/modules/smart-links/lib/smart-link-editor';
import { useVuduvuRelease } from '@/modules/smart-links/lib/smart-link-editor-queries';
import { isRecordId } from '@/modules/smart-links/lib/smart-links-api';
import { useAddressParams } from '@/shared/navigation/use-address-params';
import { PAGE_GUTTER } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { TrashSolidIcon } from '@/shared/ui/icons/trash-solid-icon';
import { QuietEmpty } from '@/shared/ui/quiet-empty';

/** Edits a link, or makes a new one where none is named. */
export function SmartLinkEditorScreen() {
  // Both come from the address and may be absent. `linkId` wins if both are given, and a
  // `releaseId` that isn't a valid record id is treated as none.
  const { linkId, releaseId } = useAddressParams<{ linkId?: string; releaseId?: string }>();
  // Needed because making a link doesn't put a `linkId` into these params by itself. Only the
  // title changes with it: the same form stays mounted and keeps what was typed.
  const [isCreated, setIsCreated] = useState(false);
  return (
    <CabinetScreen
      isSectionHeader
      isPlayerHidden
      title={linkId || isCreated ? 'Редактирование ссылки' : 'Новая ссылка'}
      gutter={PAGE_GUTTER}
    >
      {linkId ? (
        <ExistingLinkEditor key={linkId} linkId={linkId} />
      ) : (
        <NewLinkEditor
          releaseId={isRecordId(releaseId) ? releaseId : null}
          onCreated={() => setIsCreated(true)}
        />
      )}
    </CabinetScreen>
  );
}

/**
 * Keyed by the link where it is used, so going to another link mounts a fresh form.
 */
function ExistingLinkEditor({ linkId }: { linkId: string }) {
  return (
    <SmartLinkView
      linkId={linkId}
      missing={
        <QuietEmpty icon={TrashSolidIcon} title="Ссылка не найдена" text="Возможно, её удалили." />
      }
    >
      {(link) => (
        <LinkEditorForm
          link={link}
          initialValues={createValuesFromLink(link)}
          sourceReleaseId={null}
        />
      )}
    </SmartLinkView>
  );
}

type NewLinkEditorProps = { releaseId: string | null; onCreated: () => void };

function NewLinkEditor({ releaseId, onCreated }: NewLinkEditorProps) {
  // Without a release id the wait below is skipped and the empty form opens at once.
  const { data: release, isPending, isFetchedAfterMount } = useVuduvuRelease(releaseId);

  // A release that couldn't be had is asked for again later, behind what is being typed by then.
  if (releaseId && isPending && !isFetchedAfterMount) {
    // Stands in place of the form, so nothing can be typed that the release's values would have to
    // overwrite.
    return (
      <AppText tone="tertiary" style={styles.waiting}>
        Забираем релиз из Dorudiа…
      </AppText>
    );
  }
  // After a failed first attempt the form opens empty but still passes the release id on. A
  // release that arrives later changes `initialValues` without refilling the fields.
  return (
    <LinkEditorForm
      link={null}
      initialValues={release ? createValuesFromRelease(release) : createEmptyValues()}
      sourceReleaseId={releaseId}
      onCreated={onCreated}
    />
  );
}

const styles = StyleSheet.create({ waiting: { paddingHorizontal: PAGE_GUTTER } });
