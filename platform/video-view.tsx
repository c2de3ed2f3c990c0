import type { VideoViewProps } from 'expo-video';
import { VideoView as LibraryView } from 'expo-video/build/VideoView.web';
import { type ComponentType, type RefAttributes, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';

type ViewHandle = { nativeRef: { current: HTMLVideoElement | null } };

// The library types its browser version for its own use alone.
const BrowserVideoView = LibraryView as unknown as ComponentType<
  VideoViewProps & RefAttributes<ViewHandle>
>;

/**
 * `expo-video`'s view, which in the browser misses the first frame when the loading is quick, and
 * is as large as its picture. Here, too, a film that takes touches keeps them from what lies around.
 */
export function VideoView({
  onFirstFrameRender,
  onStartShouldSetResponder,
  style,
  ...props
}: VideoViewProps) {
  const view = useRef<ViewHandle>(null);
  const reportFirstFrame = useEffectEvent(() => onFirstFrameRender?.());

  useEffect(() => {
    const video = view.current?.nativeRef.current;
    if (!video) return undefined;
    // As on the phone, a film is ready before anybody starts it.
    video.preload = 'auto';
    const report = () => reportFirstFrame();
    if (video.readyState >= HTMLMediaElement.HAVE_CURRENT_DATA) report();
    // Not `loadeddata`: it comes once, and the player's first seek may already have followed it.
    else video.addEventListener('canplay', report, { once: true });
    return () => video.removeEventListener('canplay', report);
  }, [props.player]);

  const keepsPresses = onStartShouldSetResponder !== undefined;
  useEffect(() => {
    const video = view.current?.nativeRef.current;
    if (!video || !keepsPresses) return undefined;
    const keep = (event: Event) => event.stopPropagation();
    video.addEventListener('click', keep);
    return () => video.removeEventListener('click', keep);
  }, [keepsPresses]);

  return <BrowserVideoView {...props} style={[styles.video, style]} ref={view} />;
}

const styles = StyleSheet.create({
  video: { width: '100%', height: '100%', minWidth: 0, minHeight: 0 },
});

export default VideoView;
