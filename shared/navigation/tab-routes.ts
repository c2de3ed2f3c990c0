import type { Href } from 'expo-router';

import type { NavIconName } from '@/shared/ui/icons/nav-icon';

export type TabRoute = { name: string; root: Href; title: string; icon?: NavIconName };

export const HOME_ROUTE = '(home)';

/** The tabs in the order of the bar. The home tab is drawn as the brand word, without an icon. */
export const TAB_ROUTES: readonly TabRoute[] = [
  { name: HOME_ROUTE, root: '/home', title: 'Обзор' },
  { name: '(releases)', root: '/releases', title: 'Релизы', icon: 'releases' },
  { name: '(messenger)', root: '/messenger', title: 'Сообщения', icon: 'messenger' },
  { name: '(analytics)', root: '/analytics', title: 'Статистика', icon: 'analytics' },
];

export const getTabRoot = (name: string): Href =>
  TAB_ROUTES.find((route) => route.name === name)?.root ?? '/home';
