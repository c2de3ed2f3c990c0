/*
 * Keeps the filters of the release catalogue and turns them into its query on each render; the
 * toolbar and the list both show the result of that one query. Each of the two sheets is mounted
 * only while it is open. Starting a release passes a verification gate: the application already
 * loaded is looked at first, and if it isn't approved, the sheet opens at once while a fresh
 * answer is fetched behind it.
 */
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { ReleaseFiltersSheet } from '@/modules/releases/components/release-filters-sheet';
import { ReleasesList } from '@/modules/releases/components/releases-list';
import { ReleasesToolbar } from '@/modules/releases/components/releases-toolbar';
import { VerificationRequiredSheet } from '@/modules/releases/components/verification-required-sheet';
import {
  countActiveFilters,
  DEFAULT_RELEASE_FILTERS,
  toReleasesQuery,
} from '@/modules/releases/lib/release-filters';
import { useReleasesCatalog } from '@/modules/releases/lib/releases-catalog';
import {
  selectVerificationStatus,
  useMyVerification,
} from '@/modules/verification/lib/use-verification';

export function ReleasesScreen() {
  const router = useRouter();
  const [filters, setFilters] = useState(DEFAULT_RELEASE_FILTERS);
  const [isFiltersOpen, setIsFiltersOpen] = useState(false);
  const [isVerificationOpen, setIsVerificationOpen] = useState(false);
  // A ref, since `createRelease` reads it after an await: the state in its closure would still be
  // that of the render in which the button was pressed.
  const wantsRelease = useRef(false);
  const catalog = useReleasesCatalog(toReleasesQuery(filters));
  const { data: application, refetch: refetchApplication } = useMyVerification();

  const activeFilterCount = countActiveFilters(filters);
  const resetFilters = () => setFilters(DEFAULT_RELEASE_FILTERS);
  const verificationStatus = selectVerificationStatus(application);

  // The ref and the state change together only here; setting one alone would let the wait in
  // `createRelease` disagree with what is on the screen.
  const tellOfVerification = (isOpen: boolean) => {
    wantsRelease.current = isOpen;
    setIsVerificationOpen(isOpen);
  };

  const createRelease = async () => {
    // What isn't known doesn't stand in the way: the server has the last word.
    if (application === undefined || verificationStatus === 'approved') {
      router.push('/release-editor/new');
      return;
    }
    tellOfVerification(true);
    // It may have been approved since the catalogue was opened.
    const { data } = await refetchApplication();
    // Closing the sheet during the refetch clears the ref, so a late approval doesn't open the
    // editor for someone who has gone back. The status comes from the refetched `data`, as
    // `application` in this closure is still the old one.
    if (!wantsRelease.current || selectVerificationStatus(data) !== 'approved') return;
    // Without this the open state would outlive the move to the editor.
    tellOfVerification(false);
    router.push('/release-editor/new');
  };

  return (
    <CabinetScreen title="Каталог релизов" isRoot>
      <ReleasesToolbar
        total={catalog.data?.total}
        activeFilterCount={activeFilterCount}
        onOpenFilters={() => setIsFiltersOpen(true)}
        onCreateRelease={() => void createRelease()}
      />
      <ReleasesList
        catalog={catalog}
        hasActiveFilters={activeFilterCount > 0}
        onResetFilters={resetFilters}
      />
      {isFiltersOpen && (
        <ReleaseFiltersSheet
          filters={filters}
          onApply={setFilters}
          onReset={resetFilters}
          onClose={() => setIsFiltersOpen(false)}
        />
      )}
      {isVerificationOpen && verificationStatus !== 'approved' && (
        <VerificationRequiredSheet
          status={verificationStatus}
          onClose={() => tellOfVerification(false)}
        />
      )}
    </CabinetScreen>
  );
}
