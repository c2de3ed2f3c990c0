/*
 * Shows one link with its cover, actions and statistics, and lets the user publish, edit or delete
 * it. The address names the link, a shared view loads it or shows that it is missing, and the
 * content is drawn only with a link at hand. The content keeps the chosen range and whether the
 * delete dialog is open, and passes both down with callbacks. A pull to refresh calls the refresh
 * shared by the smart links.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { DeleteLinkDialog } from '@/modules/smart-links/components/delete-link-dialog';
import { LinkActions } from '@/modules/smart-links/components/link-actions';
import { LinkCover } from '@/modules/smart-links/components/link-cover';
import { LinkStats } from '@/modules/smart-links/components/link-stats';
import { LinkStatus } from '@/modules/smart-links/components/link-status';
import { SmartLinkView } from '@/modules/smart-links/components/smart-link-view';
import { describeLinkSubtitle, getKindLabel } from '@/modules/smart-links/lib/link-format';
import { refreshSmartLinks, usePublishToggle } from '@/modules/smart-links/lib/smart-link-queries';
import type { LinkStatsRange, SmartLink } from '@/modules/smart-links/lib/smart-links-api';
import { useAddressParams } from '@/shared/navigation/use-address-params';
import { useGoBack } from '@/shared/navigation/use-go-back';
import { useOpenOnce } from '@/shared/navigation/use-open-once';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_GUTTER, RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { SmartLinkIcon } from '@/shared/ui/icons/smart-link-icon';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { ScrollPage } from '@/shared/ui/scroll-page';
import { useWholeWords } from '@/shared/ui/whole-words';

/**
 * Larger than the cover in a list row; the icon inside scales with it.
 */
const COVER_SIZE = 96;

export function SmartLinkScreen() {
  // The type is a promise, not a check: the value is used as it comes from the address.
  const { linkId } = useAddressParams<{ linkId: string }>();

  // The same view serves the editor; what differs is the message for a missing link and what is
  // drawn for a found one.
  return (
    <CabinetScreen title="Dorudi Link" isSectionHeader>
      <SmartLinkView
        linkId={linkId}
        missing={
          <QuietEmpty icon={SmartLinkIcon} title="Ссылка не найдена" text="Возможно, её удалили" />
        }
      >
        {(link) => <LinkContent link={link} />}
      </SmartLinkView>
    </CabinetScreen>
  );
}

/**
 * Apart from the screen so that its hooks run with a loaded link and needn't deal with its
 * absence.
 */
function LinkContent({ link }: { link: SmartLink }) {
  // Used for the way to the editor, which gets only the id and loads the link by itself.
  const openOnce = useOpenOnce();
  const goBack = useGoBack();
  // Kept here and not in the statistics, which only report a pick. It starts at 30 days each time
  // this content is mounted.
  const [range, setRange] = useState<LinkStatsRange>('30d');
  // The dialog is mounted only while this is true, beside the scrolled page and not inside it.
  // Closing it stays on this screen; a finished deletion goes back, as there is no link left to
  // show.
  const [isDeleting, setIsDeleting] = useState(false);
  // The button asks for the opposite of the link's current flag: a published link runs it with
  // false, a draft with true. The running state goes back to that same button.
  const publishing = usePublishToggle(link);

  return (
    <>
      <ScrollPage
        onRefresh={refreshSmartLinks}
        gutter={CONTENT_GUTTER}
        gap={SPACE.xl}
        topSpace={SPACE.sm}
        endSpace={SPACE.xxxl}
      >
        <LinkHero link={link} />
        <LinkActions
          link={link}
          isPublishing={publishing.isRunning}
          onTogglePublished={() => publishing.run(!link.isPublished)}
          onEdit={() => openOnce({ pathname: '/links/[linkId]/edit', params: { linkId: link.id } })}
          onDelete={() => setIsDeleting(true)}
        />
        <LinkStats linkId={link.id} range={range} onRangeChange={setRange} />
      </ScrollPage>
      {isDeleting && (
        <DeleteLinkDialog
          linkId={link.id}
          title={link.title}
          onDeleted={goBack}
          onClose={() => setIsDeleting(false)}
        />
      )}
    </>
  );
}

/**
 * Puts the cover beside the title, the subtitle and the status. Both texts may take two lines
 * here, unlike in a list row.
 */
function LinkHero({ link }: { link: SmartLink }) {
  const styles = useThemedStyles();
  // Gives the title's text its props and style for this very string. The order below matters: the
  // line limit comes after the spread and the color after its style, so both override what the
  // hook returns.
  const wholeWords = useWholeWords(link.title, 'contentTitle');
  return (
    <View style={styles.hero}>
      <LinkCover artworkUrl={link.artworkUrl} size={COVER_SIZE} radius={RADIUS.lg} />
      <View style={styles.texts}>
        <AppText
          {...wholeWords}
          role="heading"
          numberOfLines={2}
          style={[wholeWords.style, styles.title]}
        >
          {link.title}
        </AppText>
        <AppText variant="composerHint" numberOfLines={2} style={styles.subtitle}>
          {describeLinkSubtitle(link)}
        </AppText>
        <View style={styles.status}>
          <LinkStatus link={link} />
          <AppText variant="composerChip" numberOfLines={1} style={styles.kind}>
            {getKindLabel(link.kind)}
          </AppText>
        </View>
      </View>
    </View>
  );
}

/**
 * `texts` takes the width left by the cover. Without its flex, a long title would push past the
 * edge instead of wrapping.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  hero: { flexDirection: 'row', alignItems: 'center', gap: SPACE.lg },
  texts: { flex: 1, gap: SPACE.xs },
  title: { color: palette.headingText },
  subtitle: { color: palette.contentMuted },
  status: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  kind: { flexShrink: 1, color: palette.composerFaint },
}));
