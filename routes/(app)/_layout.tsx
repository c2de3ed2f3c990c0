import { ScreenFailure } from '@/modules/navigation/components/screen-failure';

export { AppLayout as default } from '@/modules/navigation/components/app-layout';

/**
 * Going back from a screen opened directly leads to the tabs.
 *
 * What opens over them stands in "(top)": chats, editors, the player, and once more every screen of
 * the tabs, since a link never closes what it finds there. The router prefers the copy of the group
 * that the user is in, and the tabs from anywhere else.
 */
export const unstable_settings = { anchor: '(tabs)', screenErrorBoundary: ScreenFailure };
