/*
 * Stacks everything attached to a draft in one column: photos and videos first, then the release,
 * the smart link, and the preview of a link or the line that says it is loading. The component
 * only shows what it is given. Each removal is reported through a callback, and the item goes away
 * when the parent passes new props.
 */
import { ActivityIndicator, View } from 'react-native';

import { DraftMediaTile } from '@/modules/post-composer/components/draft-media-tile';
import { DraftSmartLinkCard } from '@/modules/post-composer/components/draft-smart-link-card';
import { BADGE_SIZE, RemoveBadge } from '@/modules/post-composer/components/remove-badge';
import type { PostMedia } from '@/modules/post-composer/lib/post-media';
import { LinkPreviewCard } from '@/modules/posts/components/post-attachments';
import { ReleasePreviewCard } from '@/modules/posts/components/release-preview-card';
import { describeReleaseSummary } from '@/modules/posts/lib/release-summary';
import type { LinkPreview } from '@/shared/api/generated/endpoints/link-preview/link-preview';
import type { MySmartLink } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';

type DraftAttachmentsProps = {
  media: readonly PostMedia[];
  release: Release | null;
  smartLink: MySmartLink | null;
  linkPreview: LinkPreview | null;
  isLinkPreviewLoading: boolean;
  /**
   * Handed to the release card alone; the other attachments take their width from the column.
   */
  width: number;
  isDisabled: boolean;
  /**
   * Receives the id that also serves as the React key, so ids must be unique within the list.
   */
  onRemoveMedia: (id: string) => void;
  onRemoveRelease: () => void;
  onRemoveSmartLink: () => void;
  onDismissLinkPreview: () => void;
};

/** What goes with the text of a new post. */
export function DraftAttachments({
  media,
  release,
  smartLink,
  linkPreview,
  isLinkPreviewLoading,
  width,
  isDisabled,
  onRemoveMedia,
  onRemoveRelease,
  onRemoveSmartLink,
  onDismissLinkPreview,
}: DraftAttachmentsProps) {
  const styles = useThemedStyles();
  // A preview that is already there wins over the loading line, so the two are not shown together.
  const isLoading = isLinkPreviewLoading && !linkPreview;
  // With nothing attached there is no view at all, not even an empty column. Loading counts as
  // content, so its line can stand here alone.
  if (media.length === 0 && !release && !smartLink && !linkPreview && !isLoading) return null;

  // The release cover falls back from the thumbnail to the full image, and an unnamed release gets
  // a general word for its name. The badge of the link preview lies over the card instead of
  // inside it, so an empty view as wide as the badge is passed as the trailing part to keep the
  // card's content from running underneath.
  return (
    <View style={styles.column}>
      {media.map((each) => (
        <DraftMediaTile
          key={each.id}
          media={each}
          isDisabled={isDisabled}
          onRemove={() => onRemoveMedia(each.id)}
        />
      ))}
      {release ? (
        <ReleasePreviewCard
          coverUrl={release.imageThumbKey || release.imageKey}
          name={release.name || 'Релиз'}
          artist={release.mainArtist}
          meta={describeReleaseSummary(release)}
          width={width}
          trailing={
            <RemoveBadge label="Убрать релиз" isDisabled={isDisabled} onPress={onRemoveRelease} />
          }
        />
      ) : null}
      {smartLink ? (
        <DraftSmartLinkCard
          smartLink={smartLink}
          isDisabled={isDisabled}
          onRemove={onRemoveSmartLink}
        />
      ) : null}
      {linkPreview ? (
        <View>
          <LinkPreviewCard preview={linkPreview} trailing={<View style={styles.badgeRoom} />} />
          <View style={styles.badge}>
            <RemoveBadge
              label="Убрать превью ссылки"
              isDisabled={isDisabled}
              onPress={onDismissLinkPreview}
            />
          </View>
        </View>
      ) : null}
      {isLoading ? (
        <View style={styles.loading}>
          <ActivityIndicator size="small" color={styles.spinner.color} />
          <AppText variant="caption" tone="tertiary">
            Загружаем превью ссылки…
          </AppText>
        </View>
      ) : null}
    </View>
  );
}

/**
 * The spinner entry is not applied as a style. Its colour is read and passed to ActivityIndicator,
 * which takes it as a prop.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  column: { gap: SPACE.lg },
  badge: { position: 'absolute', top: SPACE.sm, right: SPACE.sm },
  badgeRoom: { width: BADGE_SIZE },
  loading: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  spinner: { color: palette.textTertiary },
}));
