/*
 * Checks which links are refused before they reach another app, and what the user is told when
 * opening fails. Linking is spied on and the toast is mocked, so nothing really opens.
 */
import { Linking } from 'react-native';

import { openContentLink, openInExternalApp } from '@/shared/lib/external-links';
import { showToast } from '@/shared/lib/show-toast';

jest.mock('@/shared/lib/show-toast', () => ({ showToast: jest.fn() }));

const openURL = jest.spyOn(Linking, 'openURL');

beforeEach(() => {
  openURL.mockReset().mockResolvedValue(undefined);
});

// Blanks and the line break are taken out before the scheme is read. 'just words' is refused for
// having no scheme.
it.each([
  'javascript:alert(1)',
  ' JavaScript:alert(1)',
  'java\nscript:alert(1)',
  'data:text/html,x',
  'file:///etc/hosts',
  'content://media/1',
  'intent://x#Intent;end',
  'just words',
])('%j reaches no app', async (link) => {
  await expect(openInExternalApp(link)).rejects.toThrow();
  expect(openURL).not.toHaveBeenCalled();
});

it('a link that no app takes is told in a toast', async () => {
  // A 'tel:' link has no screen and is no web address, so it ends at this rejected call.
  openURL.mockRejectedValue(new Error('no app'));
  const navigate = jest.fn();
  await openContentLink('tel:+70000000000', navigate);
  expect(openURL).toHaveBeenCalledWith('tel:+70000000000');
  expect(showToast).toHaveBeenCalledWith('Не получилось открыть ссылку');
  expect(navigate).not.toHaveBeenCalled();
});
