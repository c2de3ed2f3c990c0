export { AppLayout as default } from '@/modules/navigation/components/app-layout';

/** Going back from a screen opened directly leads to the tabs. */
export const unstable_settings = { anchor: '(tabs)' };
