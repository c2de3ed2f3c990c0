import type { NavIconName } from '@/shared/ui/icons/nav-icon';

export type TabRoute = { name: string; title: string; icon?: NavIconName };

export const HOME_ROUTE = '(home)';

/** The tabs in the order of the bar. The home tab is drawn as the brand word, without an icon. */
export const TAB_ROUTES: readonly TabRoute[] = [
  { name: HOME_ROUTE, title: 'Обзор' },
  { name: '(releases)', title: 'Релизы', icon: 'releases' },
  { name: '(messenger)', title: 'Сообщения', icon: 'messenger' },
  { name: '(analytics)', title: 'Статистика', icon: 'analytics' },
];
