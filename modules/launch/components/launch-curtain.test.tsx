/*
 * Checks that the launch scene is shown on the first mount and left out on a second one within the
 * same process.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { LaunchCurtain } from '@/modules/launch/components/launch-curtain';
import { finishLaunch } from '@/modules/launch/lib/launch-signals';

// Plain text stands in for the scene, so nothing here calls onFinish and the test has to end the
// launch itself.
jest.mock('@/modules/launch/components/launch-scene', () => {
  const { Text: Scene } = jest.requireActual('react-native');
  return { LaunchScene: () => <Scene>Заставка</Scene> };
});

it('plays once, also when Android builds the window anew', async () => {
  const app = (
    <LaunchCurtain>
      <Text>Приложение</Text>
    </LaunchCurtain>
  );
  const { unmount } = await render(app);
  expect(screen.getByText('Заставка')).toBeOnTheScreen();
  // The signal lives in its module, not in the component, so it outlasts the unmount.
  finishLaunch();
  await unmount();

  await render(app);
  expect(screen.queryByText('Заставка')).toBeNull();
  expect(screen.getByText('Приложение')).toBeVisible();
});
