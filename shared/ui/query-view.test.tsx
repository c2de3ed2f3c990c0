/*
 * Checks that a loaded record decides by its own value whether it stays on screen when loading it
 * again fails.
 */
import { render, screen } from '@testing-library/react-native';

import { AppText } from '@/shared/ui/app-text';
import { QueryView } from '@/shared/ui/query-view';

jest.mock('expo-network', () => ({
  addNetworkStateListener: () => ({ remove: jest.fn() }),
  getNetworkStateAsync: async () => ({ isConnected: true }),
}));

const FAILED = 'Не удалось узнать';

// Both rows have data and an error. The false one is loaded data too, and gives way only because
// outlivesFailure returns it.
it.each([
  [true, 'Открыто'],
  [false, FAILED],
])('%s can’t be loaded again', async (isOpen, shown) => {
  await render(
    <QueryView
      query={{ data: isOpen, error: new Error() }}
      errorMessage={FAILED}
      outlivesFailure={(answer) => answer}
    >
      {(answer) => <AppText variant="dialogText">{answer ? 'Открыто' : 'Закрыто'}</AppText>}
    </QueryView>,
  );
  expect(screen.getByText(shown)).toBeTruthy();
});
