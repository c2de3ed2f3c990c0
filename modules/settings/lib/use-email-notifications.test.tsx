/*
 * Drives the e-mail switches through a real query client with only fetch and the toast replaced,
 * so the queue of saves, the cache and the wishes shown on top are tested together. openSettings
 * answers reads at once and holds each PUT until the test answers it, which lets a test press more
 * switches while a save is on its way. Each test answers all its saves and then checks what is
 * shown once nothing is pending.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { useEmailNotifications } from '@/modules/settings/lib/use-email-notifications';

jest.mock('@/shared/lib/show-toast');

const DEFAULTS = {
  releaseUpdates: true,
  pitching: true,
  paymentAlerts: true,
  supportResponses: true,
  marketingEmails: false,
};

const fetched = jest.spyOn(globalThis, 'fetch');

/** Every save waits for its answer, in the order of the presses. */
async function openSettings(data: object) {
  const saves: { sent: object; answer: (status: number) => Promise<void> }[] = [];
  fetched.mockImplementation((_, init) => {
    if (init?.method !== 'PUT') return Promise.resolve(Response.json({ success: true, data }));
    return new Promise((resolve) => {
      saves.push({
        sent: JSON.parse(String(init.body)),
        answer: (status) => act(async () => resolve(Response.json({ success: true }, { status }))),
      });
    });
  });
  // An infinite gcTime sets no clean-up timers, which could otherwise keep the test process alive
  // after the last test.
  const client = new QueryClient({
    defaultOptions: { queries: { gcTime: Infinity }, mutations: { gcTime: Infinity } },
  });
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const { result } = await renderHook(useEmailNotifications, { wrapper });
  const expectShown = (flags: object) =>
    waitFor(() => expect(result.current.notifications.data).toEqual(flags));
  // toggle does nothing until the settings have loaded, so no test may press a switch before this.
  await expectShown(expect.anything());
  return {
    expectShown,
    expectSettled: async (flags: object) => {
      // A pending wish already shows on top of the cache, so the flags count as settled only once
      // no mutation is left.
      await waitFor(() => expect(client.isMutating()).toBe(0));
      await expectShown(flags);
    },
    toggle: (key: keyof typeof DEFAULTS, isEnabled: boolean) =>
      act(async () => result.current.toggle(key, isEnabled)),
    nextSave: async () => {
      await waitFor(() => expect(saves).not.toHaveLength(0));
      return saves.shift()!;
    },
    countSaves: () => saves.length,
  };
}

it('saves all five flags one save after the other, each with what is wanted by then', async () => {
  const { expectShown, expectSettled, toggle, nextSave, countSaves } = await openSettings({});
  await expectShown(DEFAULTS);

  await toggle('pitching', false);
  const first = await nextSave();
  await toggle('marketingEmails', true);
  await expectShown({ ...DEFAULTS, pitching: false, marketingEmails: true });
  // The first body was built before the second press, so it lacks marketingEmails; the second save
  // waits for the first answer.
  expect(first.sent).toEqual({ ...DEFAULTS, pitching: false });
  expect(countSaves()).toBe(0);

  await first.answer(200);
  const second = await nextSave();
  expect(second.sent).toEqual({ ...DEFAULTS, pitching: false, marketingEmails: true });
  // A command without an answer would hold the process for as long as it waits.
  await second.answer(200);
  await expectSettled({ ...DEFAULTS, pitching: false, marketingEmails: true });
});

it('takes back a refused switch alone', async () => {
  const { expectSettled, toggle, nextSave } = await openSettings({
    notifications: { pitching: null },
  });
  await toggle('pitching', false);
  await toggle('marketingEmails', true);
  await (await nextSave()).answer(400);
  const second = await nextSave();
  // The refused wish is no longer pending and pitching, stored as null, falls back to true, so
  // this body differs from the defaults in marketingEmails alone.
  expect(second.sent).toEqual({ ...DEFAULTS, marketingEmails: true });
  await second.answer(200);
  await expectSettled({ ...DEFAULTS, marketingEmails: true });
});

it('leaves a refused switch as another save has brought it to the server', async () => {
  const { expectSettled, toggle, nextSave } = await openSettings({});
  await toggle('pitching', false);
  const first = await nextSave();
  await toggle('paymentAlerts', false);
  await toggle('marketingEmails', true);
  await first.answer(200);
  await (await nextSave()).answer(200);
  // The third save is refused, yet the second body already carried its marketingEmails of true, so
  // that flag stays on.
  await (await nextSave()).answer(400);
  await expectSettled({
    ...DEFAULTS,
    pitching: false,
    paymentAlerts: false,
    marketingEmails: true,
  });
});

it('keeps the later wish for a switch whose earlier save was refused', async () => {
  const { expectSettled, toggle, nextSave } = await openSettings({});
  await toggle('pitching', false);
  const first = await nextSave();
  await toggle('pitching', true);
  await toggle('pitching', false);
  await first.answer(400);
  // With the first wish refused, true and then false are still waiting; the last one wins, so both
  // remaining saves send pitching as false.
  await (await nextSave()).answer(200);
  await (await nextSave()).answer(200);
  await expectSettled({ ...DEFAULTS, pitching: false });
});
