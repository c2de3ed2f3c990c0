import Appearance from 'react-native-web/dist/exports/Appearance/index';

/** What the browser itself draws takes the chosen colours: its fields for a time, its scroll bars. */
Appearance.setColorScheme = (scheme) => {
  document.documentElement.style.colorScheme = scheme;
};

export default Appearance;
