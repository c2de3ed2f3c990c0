export { TabStackLayout as default } from '@/modules/navigation/components/tab-stack-layout';

/**
 * Each tab keeps its own root beneath a screen opened directly.
 *
 * A screen with others below its address is the index of their folder: with "news" beside
 * "news/[newsId]" the router orders the routes of the tabs by chance, and a press may change the tab.
 */
export const unstable_settings = {
  home: { anchor: 'home/index' },
  releases: { anchor: 'releases/index' },
  messenger: { anchor: 'messenger/index' },
  analytics: { anchor: 'analytics/index' },
};
