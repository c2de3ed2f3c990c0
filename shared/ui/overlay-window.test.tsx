/*
 * Checks how overlays behave when another screen is pushed over theirs: a dialog hides and returns
 * with its typed text, while a menu closes for good. One test screen opens both at once, and the
 * test walks there and back with the router.
 */
import { router } from 'expo-router';
import { Stack } from 'expo-router/stack';
import { act, fireEvent, renderRouter, screen, waitFor } from 'expo-router/testing-library';
import { useState } from 'react';
import { TextInput } from 'react-native';

import { ConfirmDialog } from '@/shared/ui/confirm-dialog';
import { OptionSheet } from '@/shared/ui/option-sheet';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
jest.mock('react-native-worklets', () =>
  jest.requireActual('react-native-worklets/lib/module/mock'),
);
jest.mock('react-native-reanimated', () => jest.requireActual('react-native-reanimated/mock'));

/**
 * Owns the text and the open flag, as a real screen would. The stack keeps it mounted under the
 * pushed screen, so `reason` outlives the dialog's field, which is drawn anew.
 */
function Release() {
  const [reason, setReason] = useState('');
  const [isMenuOpen, setIsMenuOpen] = useState(true);
  return (
    <>
      <ConfirmDialog
        note="Отзыв"
        title="Снять с площадок?"
        confirmLabel="Снять"
        onConfirm={() => {}}
        onClose={() => {}}
      >
        <TextInput aria-label="Причина" value={reason} onChangeText={setReason} />
      </ConfirmDialog>
      <OptionSheet
        options={[{ value: 'copy', label: 'Скопировать ссылку' }]}
        isVisible={isMenuOpen}
        onSelect={() => {}}
        onClose={() => setIsMenuOpen(false)}
      />
    </>
  );
}

it('a dialog waits behind another screen with its text, a menu closes', async () => {
  const routes = { _layout: () => <Stack />, 'releases/[id]': Release, home: () => null };
  await renderRouter(routes, { initialUrl: '/releases/1' });
  await fireEvent.changeText(screen.getByLabelText('Причина'), 'Ошибка в названии');
  expect(screen.getByText('Скопировать ссылку')).toBeTruthy();

  await act(() => router.push('/home'));
  // Hidden elements are included, so a dialog that was merely made invisible would fail here.
  expect(screen.queryByText('Снять с площадок?', { includeHiddenElements: true })).toBeNull();

  await act(() => router.back());
  expect(screen.getByLabelText('Причина').props.value).toBe('Ошибка в названии');
  // The menu's closing may take several updates, hence the wait.
  await waitFor(() => expect(screen.queryByText('Скопировать ссылку')).toBeNull());
});
