/*
 * Gathers the profile, settings and Telegram endpoints into one family, and adds a control command
 * that finds a person by e-mail and links a Telegram name to them.
 */
import type { Family } from '@/server/core/family';
import type { State } from '@/server/core/state';
import { requirePerson } from '@/server/people/person';
import { settings } from '@/server/people/settings';
import { linkTelegram, telegram } from '@/server/people/telegram';
import { user } from '@/server/people/user';

export const people = {
  endpoints: { ...user, ...settings, ...telegram },
  control: {
    /** Sends the link code to the Telegram bot. */
    linkTelegram: (state: State, email: string, telegramUsername: string): void =>
      linkTelegram(requirePerson(state, email), telegramUsername),
  },
} satisfies Family;
