import { readdirSync, readFileSync } from 'node:fs';

import { FOCUS_ROUTES, TAB_STACK_ROUTES } from '@/modules/navigation/lib/incoming-path';
import { TAB_ROUTES } from '@/modules/navigation/lib/tab-routes';

/** The screens that the files of a folder make, by the names that their stack knows them by. */
const listScreens = (folder: string) =>
  readdirSync(`routes/${folder}`, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx$/.test(file) && !/_layout/.test(file))
    .map((file) => file.replace(/\.tsx$/, ''))
    .sort();

const listNamedScreens = (layout: string) =>
  [
    ...readFileSync(`modules/navigation/components/${layout}.tsx`, 'utf8').matchAll(
      /<Stack\.Screen\s+name="([^"]+)"/g,
    ),
  ].map(([, name]) => name!);

const tabs = `(${TAB_ROUTES.map(({ name }) => name.slice(1, -1)).join()})`;
const tabScreens = listScreens(`(app)/(tabs)/${tabs}`);
const focusScreens = listScreens('(app)').filter((screen) => !screen.startsWith('(tabs)'));

it('links know every screen of the tabs and every screen over them', () => {
  expect([...TAB_STACK_ROUTES].sort()).toEqual(
    tabScreens.map((screen) => screen.replace(/\/index$/, '')).sort(),
  );
  expect([...FOCUS_ROUTES].sort()).toEqual(focusScreens);
});

it('the stacks name every screen that may be closed to a user, and none that is not there', () => {
  expect(listNamedScreens('app-layout').sort()).toEqual(['(tabs)', ...focusScreens]);
  const named = listNamedScreens('tab-stack-layout');
  expect(named).not.toEqual([]);
  expect(tabScreens).toEqual(expect.arrayContaining(named));
});
