/** The phone lets one app be heard at a time; here it is one tab. */
const otherTabs = new BroadcastChannel('audio-player');

export const silenceOtherTabs = () => otherTabs.postMessage(null);

/** Yields the way to stop listening. */
export function onSilenced(pause: () => void): () => void {
  otherTabs.addEventListener('message', pause);
  return () => otherTabs.removeEventListener('message', pause);
}
