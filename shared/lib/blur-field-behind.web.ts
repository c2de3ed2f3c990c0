/** A modal window of the browser build takes the focus itself, unless a field inside it already did. */
export const blurFieldBehind = () => {};
