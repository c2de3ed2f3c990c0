/** The browser build talks to the server that served it. */
export const DEFAULT_ORIGIN = window.location.origin;
