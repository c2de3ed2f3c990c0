import { useLocalSearchParams } from 'expo-router';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { useOpenInTab } from '@/modules/navigation/lib/use-focus-layer';
import { ReleaseContent } from '@/modules/releases/components/release-content';
import { ReleaseDetailsSkeleton } from '@/modules/releases/components/release-details-skeleton';
import { useReleaseDetails } from '@/modules/releases/lib/release-details';
import { ApiError } from '@/shared/api/http-client';
import { useDelayedFlag } from '@/shared/lib/use-delayed-flag';
import { ContentReveal } from '@/shared/ui/content-reveal';
import { MusicAlbumSolidIcon } from '@/shared/ui/icons/music-album-solid-icon';
import { LoadError } from '@/shared/ui/load-error';
import { OVERVIEW_GUTTER } from '@/shared/ui/overview-layout';
import { PillAction } from '@/shared/ui/pill-action';
import { PlaylistBloom } from '@/shared/ui/playlist-bloom';
import { QuietEmpty } from '@/shared/ui/quiet-empty';

export function ReleaseScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const query = useReleaseDetails(id);
  const scrollY = useSharedValue(0);
  const coverUrl = query.data?.imageThumbKey ?? query.data?.imageKey ?? null;

  return (
    <CabinetScreen
      title="Детали релиза"
      isSectionHeader
      gutter={OVERVIEW_GUTTER}
      backdrop={<PlaylistBloom coverUrl={coverUrl} scrollY={scrollY} />}
    >
      <ReleaseDetails query={query} scrollY={scrollY} />
    </CabinetScreen>
  );
}

type ReleaseDetailsProps = {
  query: ReturnType<typeof useReleaseDetails>;
  scrollY: SharedValue<number>;
};

function ReleaseDetails({ query, scrollY }: ReleaseDetailsProps) {
  const { data: release, error, isPending, refetch } = query;
  const isSlow = useDelayedFlag(isPending, 300);

  if (release) {
    return (
      <ContentReveal>
        <ReleaseContent release={release} scrollY={scrollY} onRefresh={refetch} />
      </ContentReveal>
    );
  }
  if (error instanceof ApiError && error.status === 404) return <ReleaseNotFound />;
  if (error) {
    return (
      <LoadError
        error={error}
        fallbackMessage="Не удалось загрузить релиз. Попробуйте ещё раз"
        onRetry={refetch}
      />
    );
  }
  return isSlow ? (
    <ContentReveal>
      <ReleaseDetailsSkeleton />
    </ContentReveal>
  ) : null;
}

function ReleaseNotFound() {
  const openInTab = useOpenInTab();

  return (
    <QuietEmpty
      icon={MusicAlbumSolidIcon}
      title="Релиз не найден"
      text="Возможно, его удалили или у вас нет к нему доступа"
    >
      <PillAction
        tone="quiet"
        label="Вернуться к каталогу"
        isInline
        onPress={() => openInTab('/releases')}
      />
    </QuietEmpty>
  );
}
