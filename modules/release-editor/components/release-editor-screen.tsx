/*
 * Opens the editor for a new release, or for a saved one if the address has an `id`. Both wait for
 * the genres. A saved release also waits for a fresh copy of its details, for any running change
 * to end and for the platform catalogue. Only then are the first values made, once, and given to
 * the form; details that arrive later update the locks and the right to send, but not what is
 * being edited.
 */
import { useState } from 'react';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { ReleaseEditorForm } from '@/modules/release-editor/components/release-editor-form';
import {
  type EditorCatalogs,
  useEditorCatalogs,
} from '@/modules/release-editor/lib/editor-catalogs';
import { getTodayIsoDay } from '@/modules/release-editor/lib/release-days';
import {
  createNewReleaseValues,
  createValuesFromRelease,
  SUBMIT_REQUEST,
} from '@/modules/release-editor/lib/release-form';
import { getReleaseLocks } from '@/modules/release-editor/lib/release-locks';
import { ReleaseLocksProvider } from '@/modules/release-editor/lib/release-locks-context';
import { useIsReleaseChanging } from '@/modules/releases/lib/release-commands';
import { useReleaseDetails } from '@/modules/releases/lib/release-details';
import { canSubmitRelease } from '@/modules/releases/lib/release-rules';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { useAddressParams } from '@/shared/navigation/use-address-params';
import { PAGE_GUTTER } from '@/shared/theme/tokens';
import { QueryView } from '@/shared/ui/query-view';

export function ReleaseEditorScreen() {
  const { id, submit } = useAddressParams<{ id?: string; submit?: string }>();
  return (
    <CabinetScreen
      isSectionHeader
      isPlayerHidden
      title={id ? 'Редактирование релиза' : 'Новый релиз'}
      gutter={PAGE_GUTTER}
    >
      <ReleaseEditorBody releaseId={id} isSubmitRequested={submit === SUBMIT_REQUEST} />
    </CabinetScreen>
  );
}

type ReleaseEditorBodyProps = { releaseId?: string; isSubmitRequested: boolean };

function ReleaseEditorBody({ releaseId, isSubmitRequested }: ReleaseEditorBodyProps) {
  const catalogs = useEditorCatalogs();
  // Shapes the genres like a query result for `QueryView`. Data is held back while they load or
  // after an error, so the fields below don't meet a list that isn't ready. A failed platform
  // catalogue doesn't block the editor here.
  const genres = {
    data: catalogs.isGenresPending || catalogs.genresError ? undefined : catalogs.genres,
    error: catalogs.genresError,
  };
  // The key gives each release its own editor. Without it, moving from one id to another would
  // keep the open state and the form values of the first.
  return (
    <QueryView
      query={genres}
      errorMessage="Не удалось загрузить жанры. Попробуйте ещё раз"
      onRetry={catalogs.retryGenres}
    >
      {() =>
        releaseId ? (
          <SavedReleaseEditor
            key={releaseId}
            releaseId={releaseId}
            catalogs={catalogs}
            isSubmitRequested={isSubmitRequested}
          />
        ) : (
          <NewReleaseEditor catalogs={catalogs} />
        )
      }
    </QueryView>
  );
}

function NewReleaseEditor({ catalogs }: { catalogs: EditorCatalogs }) {
  // Made once, so that rendering again, even after midnight, doesn't produce other starting
  // values.
  const [initialValues] = useState(() => createNewReleaseValues(getTodayIsoDay()));
  return (
    <ReleaseEditorForm
      canSubmit
      initialValues={initialValues}
      savedRelease={null}
      catalogs={catalogs}
      isSubmitRequested={false}
    />
  );
}

type SavedReleaseEditorProps = {
  releaseId: string;
  catalogs: EditorCatalogs;
  isSubmitRequested: boolean;
};

function SavedReleaseEditor({ releaseId, ...editor }: SavedReleaseEditorProps) {
  const { data, error, isStale, isFetchedAfterMount } = useReleaseDetails(releaseId);
  const [isOpen, setIsOpen] = useState(false);
  // An old copy would be saved over what was changed elsewhere since then, and the saved choice of
  // platforms is read with their catalogue.
  const isUpToDate = !isStale || isFetchedAfterMount;
  // So would one from the middle of a save that goes on since its editor was left.
  const isBeingChanged = useIsReleaseChanging(releaseId);
  // Needed only to open. Once open, the editor stays so when one of these turns false.
  const isReady = isUpToDate && !isBeingChanged && !editor.catalogs.isPlatformCatalogPending;
  // Setting its own state while rendering makes React render this component again at once, and
  // `!isOpen` stops it from repeating. Nothing sets it back: a refetch or the editor's own save
  // would otherwise unmount the form along with what was typed.
  if (!isOpen && data && isReady) setIsOpen(true);

  // Until the editor opens, a copy that is there but not ready is held back. An error counts only
  // without data, so a failed refetch doesn't replace an open form with a message.
  return (
    <QueryView
      query={{ data: isOpen ? data : undefined, error: data ? null : error }}
      errorMessage="Не удалось загрузить релиз. Попробуйте ещё раз"
    >
      {(release) => <LoadedReleaseEditor release={release} {...editor} />}
    </QueryView>
  );
}

type LoadedReleaseEditorProps = Omit<SavedReleaseEditorProps, 'releaseId'> & { release: Release };

/** The locks follow the release; the values are the user's from the start. */
function LoadedReleaseEditor({ release, catalogs, isSubmitRequested }: LoadedReleaseEditorProps) {
  // Reads the platform groups of the first render only, which is why the catalogue has to be
  // settled before this mounts.
  const [initialValues] = useState(() => createValuesFromRelease(release, catalogs.platformGroups));
  // Worked out on each render, so it follows the release. It also cancels a request in the address
  // that the release doesn't allow: the form then opens at its first step, without the question.
  const canSubmit = canSubmitRelease(release);
  return (
    <ReleaseLocksProvider locks={getReleaseLocks(release)}>
      <ReleaseEditorForm
        initialValues={initialValues}
        savedRelease={{
          releaseId: release.id,
          publishOnVuduvu: Boolean(release.publishOnVuduvu),
          isDraft: release.status === 'draft',
          isLive: release.isLive,
        }}
        catalogs={catalogs}
        canSubmit={canSubmit}
        isSubmitRequested={isSubmitRequested && canSubmit}
      />
    </ReleaseLocksProvider>
  );
}
