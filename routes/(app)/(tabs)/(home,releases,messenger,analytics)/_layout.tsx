export { TabStackLayout as default } from '@/modules/navigation/components/tab-stack-layout';

/** Each tab keeps its own root beneath a screen opened directly. */
export const unstable_settings = {
  home: { anchor: 'home' },
  releases: { anchor: 'releases' },
  messenger: { anchor: 'messenger' },
  analytics: { anchor: 'analytics' },
};
