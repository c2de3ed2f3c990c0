import { render, screen } from '@testing-library/react-native';
import { Pressable } from 'react-native';

import { PlayingVideo } from '@/modules/posts/components/post-video';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));
jest.mock('@/modules/player/lib/use-film-sound', () => ({ useFilmSound: () => {} }));
jest.mock('expo-video', () => ({
  VideoView: 'VideoView',
  useVideoPlayer: () => ({ play: () => {}, pause: () => {} }),
}));

const FILM = { url: 'https://x/film.mp4', description: 'Видео поста', isCurrent: true };

// React asks from the touched view outwards who takes the touch. Whoever does takes the finger's
// movements from all native controls inside.
it('a touch on a film belongs to the film alone, not to a view around it', async () => {
  await render(
    <Pressable>
      <PlayingVideo {...FILM} width={320} height={180} isBleed={false} />
    </Pressable>,
  );
  const [film] = screen.container.queryAll(({ type }) => type === 'VideoView');
  let taker = film ?? null;
  while (taker && !taker.props.onStartShouldSetResponder?.()) taker = taker.parent;
  expect(taker?.type).toBe('VideoView');
});
