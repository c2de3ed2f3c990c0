/*
 * Checks how a form and its record are brought together, with a real form and a command that is
 * only a plain object. The helper keeps the idle command's functions as mocks, so nothing is sent:
 * a save is played by rendering the hook again with other props. `load` brings a newer record in
 * the same way, and `read` shows the values with whether they differ from the defaults.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useForm } from 'react-hook-form';

import type { CommandState } from '@/shared/lib/use-command';
import { useFormSaving } from '@/shared/lib/use-form-saving';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));

const STORED = { name: 'Лея', email: 'a@example.com', password: '' };
type Account = typeof STORED;

async function openForm(options: { isFollowedByField?: boolean } = {}) {
  // False means that the form stays open, so the hook goes on to settle its values.
  const onSaved = jest.fn(() => false);
  const idle = { run: jest.fn(), forget: jest.fn(), isDone: false, result: null };
  const { result, rerender } = await renderHook(
    ({ stored, command }: { stored: Account; command: object }) => {
      const form = useForm({ defaultValues: STORED });
      const save = useFormSaving({
        form,
        command: command as CommandState<Account, null>,
        stored,
        ...options,
        // Stands for a server that trims the name and never gives the password back.
        getSaved: (sent) => ({ ...sent, name: sent.name.trim(), password: '' }),
        onSaved,
      });
      return { form, save, isDirty: form.formState.isDirty };
    },
    { initialProps: { stored: STORED, command: idle } },
  );
  const type = (changes: Partial<Account>) =>
    act(() => {
      for (const [name, text] of Object.entries(changes)) {
        // Without `shouldDirty` the form wouldn't count the value as a change, and `isDirty` would
        // stay as it was.
        result.current.form.setValue(name as keyof Account, text, { shouldDirty: true });
      }
    });
  return {
    type,
    onSaved,
    load: (stored: Account) => rerender({ stored, command: idle }),
    // The order matters: the press copies the values, the idle render brings `isDone` back to
    // false so that a second save is noticed as well, and what is typed next falls between the
    // press and the end.
    save: async (whileItRuns: Partial<Account>) => {
      const variables = { ...result.current.form.getValues() };
      await act(() => result.current.save(variables));
      await rerender({ stored: STORED, command: idle });
      await type(whileItRuns);
      await rerender({ stored: STORED, command: { ...idle, isDone: true, variables } });
    },
    read: () => ({ ...result.current.form.getValues(), isDirty: result.current.isDirty }),
  };
}

it('a save takes over what the server made of the form, but nothing typed since the press', async () => {
  const { type, save, read, onSaved } = await openForm();
  await type({ name: ' Лея Норд ', password: 'old' });
  await save({ email: 'b@example.com' });
  expect(read()).toEqual({ name: 'Лея Норд', email: 'b@example.com', password: '', isDirty: true });
  expect(onSaved).toHaveBeenCalledWith(expect.objectContaining({ isUpToDate: false }));

  await save({});
  expect(read()).toMatchObject({ email: 'b@example.com', isDirty: false });
  expect(onSaved).toHaveBeenLastCalledWith(expect.objectContaining({ isUpToDate: true }));
});

it('a newer record enters the form only while nothing in it was changed', async () => {
  const { type, load, read } = await openForm();
  await load({ ...STORED, name: 'Другая' });
  expect(read()).toMatchObject({ name: 'Другая', isDirty: false });
  await type({ email: 'b@example.com' });
  await load({ ...STORED, name: 'Третья' });
  expect(read()).toMatchObject({ name: 'Другая', email: 'b@example.com', isDirty: true });
});

it('a form that is followed by field takes over whatever the user has not changed', async () => {
  const { type, load, read } = await openForm({ isFollowedByField: true });
  await type({ name: 'Своя' });
  await load({ ...STORED, name: 'Другая', email: 'b@example.com' });
  expect(read()).toMatchObject({ name: 'Своя', email: 'b@example.com', isDirty: true });
  // The record now holds the very name the user typed, so no difference is left.
  await load({ ...STORED, name: 'Своя', email: 'b@example.com' });
  expect(read()).toMatchObject({ name: 'Своя', isDirty: false });
});
