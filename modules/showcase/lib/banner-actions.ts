/*
 * Decides from a banner's type and target what its button says, and which kind of post it points
 * to.
 */
import type { PostKind } from '@/modules/posts/lib/post';
import type { ShowcaseBanner } from '@/shared/api/generated/endpoints/showcase/showcase';

/**
 * Doubles as the list of supported types: one without an entry here gets no label.
 */
const ACTION_LABELS: ReadonlyMap<string, string> = new Map([
  ['url', 'Перейти'],
  ['playlist', 'Слушать плейлист'],
  ['track', 'Включить трек'],
  ['post', 'Читать пост'],
  ['knowledge', 'Открыть статью'],
]);

/** Null for a banner that leads nowhere. */
export function getBannerActionLabel({
  actionType,
  linkUrl,
  actionTargetId,
}: Pick<ShowcaseBanner, 'actionType' | 'linkUrl' | 'actionTargetId'>): string | null {
  // Links read `linkUrl`, the other types `actionTargetId`; a target in the wrong field does not
  // count.
  const target = actionType === 'url' ? linkUrl : actionTargetId;
  // `||` turns both an empty target and an unknown type into null.
  return (target && ACTION_LABELS.get(actionType)) || null;
}

/**
 * Anything but 'profile', a missing kind included, counts as 'ecosystem'.
 */
export const getBannerPostKind = ({
  actionTargetKind,
}: Pick<ShowcaseBanner, 'actionTargetKind'>): PostKind =>
  actionTargetKind === 'profile' ? 'profile' : 'ecosystem';
