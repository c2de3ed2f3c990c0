const { getDefaultConfig } = require('expo/metro-config');

const standIns = require('./platform/stand-ins');

const config = getDefaultConfig(__dirname);
const { resolver, transformer } = config;
const { resolveRequest } = resolver;
const { getTransformOptions } = transformer;

/** What the indexes of libraries bring along and nothing here uses: [who asks, for what]. */
const UNUSED = [
  // Messages in fifty languages, the compiler of schemas, and schemas from and to JSON.
  [
    /[\\/]zod[\\/]v4[\\/]/,
    /^(\.\.\/locales\/index|\.\/compile|\.\/from-json-schema|(\.|\.\.\/core)\/json-schema-processors)\.js$/,
  ],
  // Entrances and exits other than fading and sliding; ESLint keeps the app from importing them.
  [
    /layoutReanimation[\\/](defaultAnimations[\\/]index|web[\\/]config)\.[jt]s$/,
    /^\.\/(animation\/)?(Bounce|Flip|Lightspeed|Pinwheel|Roll|Rotate|Stretch|Zoom)(\.js)?$/,
  ],
];

resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && name in standIns) {
    return { type: 'sourceFile', filePath: standIns[name] };
  }
  if (UNUSED.some(([asker, asked]) => asked.test(name) && asker.test(context.originModulePath))) {
    return { type: 'empty' };
  }
  // Its two builds would both be there on Android: the form's resolver asks for the other one.
  const request = name === 'react-hook-form' ? { ...context, isESMImport: true } : context;
  return (resolveRequest ?? context.resolveRequest)(request, name, platform);
};

/** A module runs when something of it is first used, not when its importer starts. */
transformer.getTransformOptions = async (...build) => {
  const options = await getTransformOptions(...build);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

// The settings of a build are written into its code: another value needs another compilation.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());

module.exports = config;
