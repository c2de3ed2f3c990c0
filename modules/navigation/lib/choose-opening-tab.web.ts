import { getEntryPath } from '@/modules/navigation/lib/entry-path';
import { getIncomingPath } from '@/modules/navigation/lib/incoming-path';
import { hasStoredSession } from '@/shared/api/session-tokens';
import { HOME_ROUTE, TAB_ROUTES } from '@/shared/navigation/tab-routes';

// Names a tab in the address that the page was opened with: its section's own, else the home tab.
// The router would take any tab that has such a screen. It reads the address once, as it loads, and
// tidies it up afterwards.
const { pathname: opened, search, hash } = window.location;
// The entry route would only lead on there, at the price of a whole navigation before the first screen.
const pathname = opened === '/' ? getEntryPath(hasStoredSession()) : opened;
const section = `(${pathname.split('/')[1]})`;
const tab = TAB_ROUTES.find(({ name }) => name === section)?.name ?? HOME_ROUTE;

window.history.replaceState(null, '', getIncomingPath(pathname + search + hash, tab));
