/*
 * Shows one of two cards for a release, depending on whether the loaded smart links contain one
 * that matches it. A match gives a row that opens that link's screen; no match gives an offer that
 * opens the creation screen with the release id as a parameter.
 */
import { useRouter } from 'expo-router';

import { findReleaseLink } from '@/modules/releases/lib/find-release-link';
import { getLinkAddress } from '@/modules/smart-links/lib/link-format';
import { useSmartLinks } from '@/modules/smart-links/lib/smart-link-queries';
import { FramedGroup } from '@/shared/ui/framed-group';
import { PlusSolidIcon } from '@/shared/ui/icons/plus-solid-icon';
import { SmartLinkIcon } from '@/shared/ui/icons/smart-link-icon';
import { OptionalAddCard } from '@/shared/ui/optional-add';
import { SettingsRow } from '@/shared/ui/settings-list';

/** The release's landing page, or the offer to make one; nothing while that isn't known. */
export function ReleaseLinkCard({ release }: { release: { id: string; upc: string | null } }) {
  const router = useRouter();
  const { data: links } = useSmartLinks();
  // An empty list is truthy and passes this check, so someone without links still gets the offer.
  // Only a list that hasn't arrived stops here, which keeps the offer from flashing up before a
  // match could be found.
  if (!links) return null;
  const link = findReleaseLink(links, release);

  if (!link) {
    return (
      <OptionalAddCard
        icon={PlusSolidIcon}
        title="Создать страницу Dorudi Link"
        hint="Одна ссылка для соцсетей, где слушатель сам выберет площадку."
        onPress={() => router.push({ pathname: '/links/new', params: { releaseId: release.id } })}
      />
    );
  }
  return (
    <FramedGroup title="Dorudi Link">
      <SettingsRow
        icon={SmartLinkIcon}
        title={getLinkAddress(link)}
        meta="Открыть страницу релиза"
        onPress={() => router.push({ pathname: '/links/[linkId]', params: { linkId: link.id } })}
      />
    </FramedGroup>
  );
}
