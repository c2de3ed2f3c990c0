type Listener = () => boolean | null | undefined;

const listeners: Listener[] = [];
/** The page's history is being put back after a step that a listener took for itself. */
let isRestoring = false;

/** Runs before the router's own listener, which would leave the screen. */
function handleStepBack(event: PopStateEvent): void {
  if (!isRestoring) {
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
