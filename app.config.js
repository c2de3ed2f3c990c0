/**
 * The settings are those of app.json. ROUTES names another folder of routes: the journeys open the
 * gallery of controls, which the app itself never shows, in a build of its own. GOOGLE_SERVICES_FILE
 * names the file of the project that pushes to the Android app.
 */
module.exports = ({ config }) => {
  const root = process.env.ROUTES;
  const plugins = config.plugins.map((plugin) =>
    root && plugin[0] === 'expo-router' ? ['expo-router', { ...plugin[1], root }] : plugin,
  );
  const android = { ...config.android, googleServicesFile: process.env.GOOGLE_SERVICES_FILE };
  return { ...config, android, plugins };
};
