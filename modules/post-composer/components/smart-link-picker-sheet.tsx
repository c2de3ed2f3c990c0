/*
 * Lists the user's published smart links in a sheet and reports the one that is pressed. The query
 * feeds the list twice: as a paged list for its loading state and as plain records to draw. If
 * there are no links, an empty state offers to open the place where they are made. Both ways out,
 * choosing a link and following that offer, go through the same choice handler, which is tied to
 * the sheet's transition.
 */
import { SmartLinkArtwork } from '@/modules/post-composer/components/smart-link-artwork';
import { useMySmartLinks } from '@/modules/post-composer/lib/my-smart-links';
import { dropScheme } from '@/modules/post-composer/lib/shown-address';
import type { MySmartLink } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { toPagedList } from '@/shared/api/whole-list';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { SmartLinkIcon } from '@/shared/ui/icons/smart-link-icon';
import { PillAction } from '@/shared/ui/pill-action';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { RecordOption, RecordPickerSheet } from '@/shared/ui/record-picker-sheet';
import { useMenuChoice } from '@/shared/ui/use-menu-choice';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

const ARTWORK_SIZE = 48;

type SmartLinkPickerSheetProps = {
  /**
   * Receives the whole record, not just its id, so the caller can show the title and artwork
   * without another request.
   */
  onSelect: (smartLink: MySmartLink) => void;
  /** Called once the sheet has left the screen. */
  onClose: () => void;
};

/** The user's published smart links, to choose one for a post. */
export function SmartLinkPickerSheet({ onSelect, onClose }: SmartLinkPickerSheetProps) {
  // The sheet is visible for as long as it is mounted. The parent shows it by rendering it and
  // should remove it on onClose.
  const transition = useOverlayTransition({ isVisible: true, onClose });
  const choose = useMenuChoice(transition);
  const openInTab = useOpenInTab();
  const links = useMySmartLinks();

  return (
    <RecordPickerSheet
      transition={transition}
      title="Выберите смарт-ссылку"
      list={toPagedList(links, links.queryKey)}
      records={links.data}
      renderRecord={(link) => (
        <RecordOption
          cover={<SmartLinkArtwork artworkUrl={link.artworkUrl} size={ARTWORK_SIZE} />}
          title={link.title}
          details={dropScheme(link.url)}
          onPress={() => choose(() => onSelect(link))}
        />
      )}
      empty={
        <QuietEmpty
          icon={SmartLinkIcon}
          title="Опубликованных ссылок нет"
          text="Соберите страницу в Dorudi Link и опубликуйте её — тогда её можно будет прикрепить к посту"
        >
          <PillAction
            isInline
            tone="accent"
            label="Открыть Dorudi Link"
            onPress={() => choose(() => openInTab('/links'))}
          />
        </QuietEmpty>
      }
      errorMessage="Смарт-ссылки сейчас недоступны, попробуйте чуть позже."
    />
  );
}
