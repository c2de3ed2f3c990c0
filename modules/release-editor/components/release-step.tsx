import { GenreFields } from '@/modules/release-editor/components/genre-fields';
import { LabelFields } from '@/modules/release-editor/components/label-fields';
import { LiveReleaseNotice } from '@/modules/release-editor/components/live-release-notice';
import { ReleaseDateFields } from '@/modules/release-editor/components/release-date-fields';
import { ReleaseTitleFields } from '@/modules/release-editor/components/release-title-fields';
import { ReleaseTypePicker } from '@/modules/release-editor/components/release-type-picker';
import type { EditorCatalogs } from '@/modules/release-editor/lib/editor-catalogs';
import { InfoCard } from '@/shared/ui/info-card';

export function ReleaseStep({ catalogs }: { catalogs: EditorCatalogs }) {
  return (
    <>
      <LiveReleaseNotice />
      <InfoCard title="Тип релиза">
        <ReleaseTypePicker />
      </InfoCard>
      <InfoCard title="Название">
        <ReleaseTitleFields />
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
    </>
  );
}
