type Listener = () => boolean | null | undefined;

const listeners: Listener[] = [];
/** The page's history is being put back after a step that a listener took for itself. */
let isRestoring = false;

/** A busy browser follows a step of the router late; a step that leads nowhere it never follows. */
const STEP_LIMIT_MS = 1000;
let followsRouterUntil = 0;

/** A screen that the app has closed itself takes its place in the history along: nobody pressed anything. */
const { go } = window.history;
window.history.go = (delta) => {
  followsRouterUntil = Date.now() + STEP_LIMIT_MS;
  go.call(window.history, delta);
};

/** Runs before the router's own listener, which would leave the screen. */
function handleStepBack(event: PopStateEvent): void {
  if (!isRestoring) {
    const isOfRouter = Date.now() < followsRouterUntil;
    followsRouterUntil = 0;
    if (isOfRouter) return;
    const isTaken = listeners.toReversed().some((listener) => listener() === true);
    if (!isTaken) return;
    window.history.forward();
  }
  isRestoring = !isRestoring;
  event.stopImmediatePropagation();
}

window.addEventListener('popstate', handleStepBack, { capture: true });

/** The phone's back button is the browser's. */
const BackHandler = {
  addEventListener(_: 'hardwareBackPress', listener: Listener) {
    listeners.push(listener);
    return {
      remove() {
        const index = listeners.indexOf(listener);
        if (index >= 0) listeners.splice(index, 1);
      },
    };
  },

  /** A page can't close itself. */
  exitApp() {},
};

export default BackHandler;
