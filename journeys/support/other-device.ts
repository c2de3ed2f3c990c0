import type { Page } from '@playwright/test';

import type { UserProfileUpdate } from '@/shared/api/generated/endpoints/user/user';

/** Saves the profile of whoever is signed in, without a word to the app. */
export const saveProfileElsewhere = (page: Page, changes: UserProfileUpdate) =>
  page.evaluate(
    (body) =>
      fetch('/api/user/profile', {
        method: 'PUT',
        headers: {
          'Content-Type': 'application/json',
          Authorization: `Bearer ${localStorage.getItem('session.access-token')}`,
        },
        body,
      }).then(({ status }) => status),
    JSON.stringify(changes),
  );
