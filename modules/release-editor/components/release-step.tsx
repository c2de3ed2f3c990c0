import { AiQuestionField } from '@/modules/release-editor/components/ai-question-field';
import { CoverField } from '@/modules/release-editor/components/cover-field';
import { GenreFields } from '@/modules/release-editor/components/genre-fields';
import { LabelFields } from '@/modules/release-editor/components/label-fields';
import { LiveReleaseNotice } from '@/modules/release-editor/components/live-release-notice';
import { PlatformsField } from '@/modules/release-editor/components/platforms-field';
import { ReleaseArtistsFields } from '@/modules/release-editor/components/release-artists-fields';
import { ReleaseDateFields } from '@/modules/release-editor/components/release-date-fields';
import { ReleaseTitleFields } from '@/modules/release-editor/components/release-title-fields';
import { ReleaseTypePicker } from '@/modules/release-editor/components/release-type-picker';
import { ReleaseVideoField } from '@/modules/release-editor/components/release-video-field';
import type { EditorCatalogs } from '@/modules/release-editor/lib/editor-catalogs';
import { useReleaseLocks } from '@/modules/release-editor/lib/release-locks-context';
import { InfoCard } from '@/shared/ui/info-card';

/**
 * Returns the cards without a view around them, because the gaps come from the content style of
 * the form's scroll view and apply to its direct children.
 */
export function ReleaseStep({ catalogs }: { catalogs: EditorCatalogs }) {
  // For a live release the platforms card is left out altogether, while the other cards stay; the
  // date field, for one, locks itself.
  const { isLive } = useReleaseLocks();
  return (
    <>
      <LiveReleaseNotice />
      <InfoCard title="Тип релиза">
        <ReleaseTypePicker />
      </InfoCard>
      <InfoCard title="Название">
        <ReleaseTitleFields />
      </InfoCard>
      <InfoCard title="Обложка">
        <CoverField />
        <ReleaseVideoField />
      </InfoCard>
      <InfoCard title="Исполнители">
        <ReleaseArtistsFields />
      </InfoCard>
      <InfoCard title="Лейбл и код">
        <LabelFields canUseCustomCopyright={catalogs.canUseCustomCopyright} />
      </InfoCard>
      <InfoCard title="Жанр">
        <GenreFields genres={catalogs.genres} />
      </InfoCard>
      <InfoCard title="Дата релиза">
        <ReleaseDateFields />
      </InfoCard>
      <InfoCard title="Нейросети">
        <AiQuestionField />
      </InfoCard>
      {isLive ? null : (
        <InfoCard title="Площадки">
          <PlatformsField
            platformGroups={catalogs.platformGroups}
            isCatalogFailed={catalogs.isPlatformCatalogFailed}
          />
        </InfoCard>
      )}
    </>
  );
}
