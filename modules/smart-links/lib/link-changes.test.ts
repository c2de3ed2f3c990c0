/*
 * Checks how a user's edits of the buttons are merged with what the service has stored meanwhile.
 * Each case starts from a link with the single button vk/1 and lists the user's buttons, the
 * service's and the expected result.
 */
import { applyLinkChanges } from '@/modules/smart-links/lib/link-changes';
import { createEmptyValues, createTargetDraft } from '@/modules/smart-links/lib/smart-link-editor';

/**
 * A link such as "vk/1" serves as the whole address, and its part before the slash as the
 * platform.
 */
const fill = (artistName: string, ...links: string[]) => ({
  ...createEmptyValues(),
  artistName,
  targets: links.map((link) => createTargetDraft(link.split('/')[0]!, link)),
});

it.each([
  ['a button each', ['vk/1', 'zvuk/1'], ['vk/1', 'tidal/1'], ['vk/1', 'zvuk/1', 'tidal/1']],
  ['a button that the user removed', [], ['vk/1', 'tidal/1'], ['tidal/1']],
  ['a button that the service removed', ['vk/1', 'zvuk/1'], [], ['zvuk/1']],
  ['one button that both changed', ['vk/2'], ['vk/3'], ['vk/2']],
  ['a second button of a platform', ['vk/1', 'vk/2'], ['vk/1'], ['vk/1', 'vk/2']],
  ['no button of the user', ['vk/1'], ['tidal/1', 'vk/1'], ['tidal/1', 'vk/1']],
  ['what was saved already', ['vk/2', 'zvuk/1'], ['vk/2', 'zvuk/1'], ['vk/2', 'zvuk/1']],
])('the user and the service change %s', (_, own, stored, merged) => {
  // The user leaves the artist's name as it was found, so the expected name is the stored one.
  const found = fill('Лея', 'vk/1');
  expect(
    applyLinkChanges({ own: fill('Лея', ...own), found, stored: fill('Другая', ...stored) }),
  ).toEqual(fill('Другая', ...merged));
});
