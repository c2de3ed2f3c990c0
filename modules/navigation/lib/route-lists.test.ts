/*
 * Compares the route lists with the screen files on disk and with the names in two layouts, so a
 * screen added in one place alone fails here. The paths are relative, so the tests must run from
 * the folder that holds routes and modules.
 */
import { readdirSync, readFileSync } from 'node:fs';

import {
  AUTH_ROUTES,
  FOCUS_ROUTES,
  TAB_STACK_ROUTES,
} from '@/modules/navigation/lib/incoming-path';
import { TAB_ROUTES } from '@/shared/navigation/tab-routes';

/** The screens that the files of a folder make, by the names that their stack knows them by. */
const listScreens = (folder: string) =>
  readdirSync(`routes/${folder}`, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx$/.test(file) && !/_layout/.test(file))
    .map((file) => file.replace(/\.tsx$/, ''))
    .sort();

/**
 * Reads the layout as text: a name counts only as a quoted string right after the tag, not behind
 * another prop.
 */
const listNamedScreens = (layout: string) =>
  [
    ...readFileSync(`modules/navigation/components/${layout}.tsx`, 'utf8').matchAll(
      /<Stack\.Screen\s+name="([^"]+)"/g,
    ),
  ].map(([, name]) => name!);

/**
 * Builds the name of the folder that the tabs share: "(home)" and "(releases)" would give
 * "(home,releases)".
 */
const tabs = `(${TAB_ROUTES.map(({ name }) => name.slice(1, -1)).join()})`;
const tabScreens = listScreens(`(app)/(tabs)/${tabs}`);
const tabRoots = TAB_ROUTES.map(({ root }) => `${String(root).slice(1)}/index`);
const topScreens = listScreens('(app)/(top)');

it('links know every screen, and each of the tabs can also open over them', () => {
  expect([...TAB_STACK_ROUTES].sort()).toEqual(
    tabScreens.map((screen) => screen.replace(/\/index$/, '')).sort(),
  );
  expect([...FOCUS_ROUTES, ...tabScreens, ...tabRoots].sort()).toEqual(topScreens);
  // Not sorted first, so AUTH_ROUTES itself has to stand in alphabetical order.
  expect(AUTH_ROUTES).toEqual(listScreens('(auth)'));
});

it('the stacks name every screen that may be closed to a user, and none that is not there', () => {
  const closable = listNamedScreens('tab-stack-layout');
  expect(closable).not.toEqual([]);
  expect(tabScreens).toEqual(expect.arrayContaining(closable));
  expect(listNamedScreens('app-layout').sort()).toEqual([
    '(tabs)',
    ...[...FOCUS_ROUTES, ...closable].map((screen) => `(top)/${screen}`).sort(),
  ]);
});
