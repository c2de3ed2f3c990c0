const { getDefaultConfig } = require('expo/metro-config');

const standIns = require('./platform/stand-ins');

const config = getDefaultConfig(__dirname);
const { resolver, transformer } = config;
const { resolveRequest } = resolver;
const { getTransformOptions } = transformer;

resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && name in standIns) {
    return { type: 'sourceFile', filePath: standIns[name] };
  }
  // Messages in fifty languages: the schemas here bring their own.
  if (name === '../locales/index.js' && /[\\/]zod[\\/]/.test(context.originModulePath)) {
    return { type: 'empty' };
  }
  return (resolveRequest ?? context.resolveRequest)(context, name, platform);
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
