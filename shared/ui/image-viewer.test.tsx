/*
 * Checks that ImageViewer replaces a picture that failed to load with an alert, and that pressing
 * retry brings the picture back and removes the alert.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { ImageViewer } from '@/shared/ui/image-viewer';

jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0 }),
}));
// Renders the children in place, so the queries find them without a real overlay.
jest.mock('@/shared/ui/overlay-window', () => ({
  OverlayWindow: ({ children }: { children: React.ReactNode }) => children,
}));

it('loads a picture again that could not be loaded', async () => {
  await render(
    <ImageViewer uri="https://example.com/1.jpg" description="Афиша" onClose={() => {}} />,
  );
  await fireEvent(screen.getByLabelText('Афиша'), 'error', { nativeEvent: { error: 'Offline' } });
  // queryByLabelText returns null for a missing element, where getByLabelText would throw.
  expect(screen.queryByLabelText('Афиша')).toBeNull();
  expect(screen.getByRole('alert')).toHaveTextContent('Не удалось загрузить фото');

  await fireEvent.press(screen.getByText('Повторить'));
  expect(screen.getByLabelText('Афиша')).toBeTruthy();
  expect(screen.queryByRole('alert')).toBeNull();
});
