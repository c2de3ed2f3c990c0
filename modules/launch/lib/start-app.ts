import { subscribeToLaunchShown } from '@/modules/launch/lib/launch-signals';
import { holdSplashScreen } from '@/modules/launch/lib/splash-screen';
import { configurePushPresentation } from '@/modules/push/lib/push-presentation';
import { restoreSession } from '@/modules/session/lib/session-life';
import { discardForgottenDrafts } from '@/shared/lib/file-draft';

/** What begins once the first screen is shown. */
function startTheRest(): void {
  discardForgottenDrafts();
}

/**
 * All that runs ahead of the first screen, in this order. Everybody waits for what joins here; what
 * can wait itself belongs to the rest.
 */
export function startApp(): void {
  holdSplashScreen();
  configurePushPresentation();
  void restoreSession();
  subscribeToLaunchShown(startTheRest);
}
