/** The browser has one thread: it needs no copy of each worklet's source to start on another. */
const browserWorklets = () => ({
  plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]],
});

module.exports = function (api) {
  const isForBrowser = api.caller((caller) => caller?.platform === 'web');
  // The presets run from the last to the first.
  return isForBrowser
    ? { presets: [browserWorklets, ['babel-preset-expo', { worklets: false, reanimated: false }]] }
    : { presets: ['babel-preset-expo'] };
};
