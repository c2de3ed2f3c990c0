import AppState from 'react-native-web/dist/exports/AppState/index';

const listenToPage = AppState.addEventListener.bind(AppState);

/** The phone also tells when the app's window loses the focus, and when it has it again. */
AppState.addEventListener = ((type: 'change' | 'blur' | 'focus', listener: () => void) => {
  if (type === 'change') return listenToPage(type, listener);
  window.addEventListener(type, listener);
  return { remove: () => window.removeEventListener(type, listener) };
}) as typeof AppState.addEventListener;

export default AppState;
