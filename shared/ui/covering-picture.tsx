import { onlineManager } from '@tanstack/react-query';
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { getImageUrlForSize, type ImageRef } from '@/shared/api/image-url';

type CoveringPictureProps = {
  imageKey: ImageRef | null | undefined;
  /** The side of the square that the picture covers, its parent. */
  size: number;
  fadeInMs?: number;
  /** The next picture fades in over the last, which would otherwise go first. */
  isCrossFaded?: boolean;
  label?: string;
};

/**
 * A server's picture over what its parent shows without one. A picture that can't be loaded goes
 * away; the failure is the address's, so that another picture is tried anew.
 */
export function CoveringPicture({
  imageKey,
  size,
  fadeInMs = 0,
  isCrossFaded = false,
  label,
}: CoveringPictureProps) {
  const [failedUrl, setFailedUrl] = useState<string | null>(null);
  const url = getImageUrlForSize(imageKey, size);

  // A failure of the network ends with it.
  useEffect(() => {
    if (failedUrl === null) return;
    return onlineManager.subscribe((isOnline) => {
      if (isOnline) setFailedUrl(null);
    });
  }, [failedUrl]);

  if (!url || url === failedUrl) return null;
  return (
    <Image
      key={isCrossFaded ? null : url}
      source={url}
      accessibilityLabel={label}
      contentFit="cover"
      // The phone would read the file again, and fade it in again, each time its row comes back.
      cachePolicy="memory-disk"
      transition={{ duration: fadeInMs, skipOnCacheHit: isCrossFaded ? 'none' : 'memory' }}
      onError={() => setFailedUrl(url)}
      style={StyleSheet.absoluteFill}
    />
  );
}
