import { getIncomingPath } from '@/modules/navigation/lib/incoming-path';
import { HOME_ROUTE, TAB_ROUTES } from '@/modules/navigation/lib/tab-routes';

// Names a tab in the address that the page was opened with: its section's own, else the home tab.
// The router would take any tab that has such a screen. It reads the address once, as it loads, and
// tidies it up afterwards.
const { pathname, search, hash } = window.location;
const section = `(${pathname.split('/')[1]})`;
const tab = TAB_ROUTES.find(({ name }) => name === section)?.name ?? HOME_ROUTE;

window.history.replaceState(null, '', getIncomingPath(pathname + search + hash, tab));
