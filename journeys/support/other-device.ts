import type { Page } from '@playwright/test';

import type { UserProfileUpdate } from '@/shared/api/generated/endpoints/user/user';

/** Sends a request as whoever is signed in, without a word to the app. Yields its status. */
export const sendElsewhere = (page: Page, method: string, path: string, body?: object) =>
  page.evaluate(
    async ([address, options]) => {
      const token = localStorage.getItem('session.access-token');
      const headers = new Headers({ Authorization: `Bearer ${token}` });
      // The service expects a body of whoever speaks of one.
      if (options.body) headers.set('Content-Type', 'application/json');
      return (await fetch(address, { ...options, headers })).status;
    },
    [`/api${path}`, { method, body: JSON.stringify(body) }] as const,
  );

export const saveProfileElsewhere = (page: Page, changes: UserProfileUpdate) =>
  sendElsewhere(page, 'PUT', '/user/profile', changes);

export const publishElsewhere = (page: Page, content: string) =>
  sendElsewhere(page, 'POST', '/profile/posts', { content });
