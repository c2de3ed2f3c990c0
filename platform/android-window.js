const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** The window lives through these changes. Else Android builds it anew, and what was typed is lost. */
const OUTLIVED = ['fontScale', 'locale', 'layoutDirection', 'navigation', 'touchscreen'];

module.exports = (config) =>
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
