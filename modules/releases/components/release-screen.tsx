/*
 * Loads the release named in the address and shows it inside the cabinet frame. One query feeds
 * both the content and the backdrop, and QueryView chooses between the skeleton, the error, the
 * not-found message and the content. The scroll position is a shared value created here because
 * the backdrop and the content are siblings that both need it.
 */
import { useSharedValue } from 'react-native-reanimated';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { ReleaseContent } from '@/modules/releases/components/release-content';
import { ReleaseDetailsSkeleton } from '@/modules/releases/components/release-details-skeleton';
import { useReleaseDetails } from '@/modules/releases/lib/release-details';
import { useAddressParams } from '@/shared/navigation/use-address-params';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { ContentReveal } from '@/shared/ui/content-reveal';
import { MusicAlbumSolidIcon } from '@/shared/ui/icons/music-album-solid-icon';
import { OVERVIEW_GUTTER } from '@/shared/ui/overview-layout';
import { PillAction } from '@/shared/ui/pill-action';
import { PlaylistBloom } from '@/shared/ui/playlist-bloom';
import { QueryView } from '@/shared/ui/query-view';
import { QuietEmpty } from '@/shared/ui/quiet-empty';

export function ReleaseScreen() {
  const { id } = useAddressParams<{ id: string }>();
  const query = useReleaseDetails(id);
  const scrollY = useSharedValue(0);
  // Stays null until the release has loaded, and also when it has no image, so the backdrop has to
  // cope without a cover. The thumbnail is taken before the full image.
  const coverUrl = query.data?.imageThumbKey ?? query.data?.imageKey ?? null;

  return (
    <CabinetScreen
      title="Детали релиза"
      isSectionHeader
      gutter={OVERVIEW_GUTTER}
      backdrop={<PlaylistBloom coverUrl={coverUrl} scrollY={scrollY} />}
    >
      <QueryView
        query={query}
        errorMessage="Не удалось загрузить релиз. Попробуйте ещё раз"
        waiting={
          <ContentReveal>
            <ReleaseDetailsSkeleton />
          </ContentReveal>
        }
        notFound={<ReleaseNotFound />}
      >
        {(release) => (
          <ContentReveal>
            <ReleaseContent release={release} scrollY={scrollY} onRefresh={query.refetch} />
          </ContentReveal>
        )}
      </QueryView>
    </CabinetScreen>
  );
}

/**
 * The way out goes through openInTab with the catalogue path rather than a step back, so it
 * doesn't depend on which screen came before.
 */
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
