const { AndroidConfig, withAndroidManifest, withMainApplication } = require('expo/config-plugins');

/** The window lives through these changes. Else Android builds it anew, and what was typed is lost. */
const OUTLIVED = ['fontScale', 'locale', 'layoutDirection', 'navigation', 'touchscreen'];

const withLastingWindow = (config) =>
  withAndroidManifest(config, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    // The app is Russian: on a phone set to Hebrew or Arabic it would be mirrored.
    application.$['android:supportsRtl'] = 'false';
    application.$['tools:replace'] = 'android:supportsRtl';
    const outlived = new Set(activity.$['android:configChanges'].split('|').concat(OUTLIVED));
    activity.$['android:configChanges'] = [...outlived].join('|');
    return project;
  });

const APP_START = '  override fun onCreate() {\n    super.onCreate()\n';
const DARK_START = `${APP_START}    androidx.appcompat.app.AppCompatDelegate.setDefaultNightMode(
      androidx.appcompat.app.AppCompatDelegate.MODE_NIGHT_YES
    )
`;

/**
 * The window takes the colours of the phone's buttons as it begins, before the "userInterfaceStyle"
 * of app.json counts: on a light phone they would stand on a white strip below the dark app.
 */
const withDarkWindow = (config) =>
  withMainApplication(config, (project) => {
    const { contents } = project.modResults;
    if (!contents.includes(APP_START)) throw new Error('The start of the Android app has changed');
    if (!contents.includes(DARK_START)) {
      project.modResults.contents = contents.replace(APP_START, DARK_START);
    }
    return project;
  });

module.exports = (config) => withDarkWindow(withLastingWindow(config));
