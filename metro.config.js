const { getDefaultConfig } = require('expo/metro-config');

const standIns = require('./platform/stand-ins');

const config = getDefaultConfig(__dirname);
const resolve = config.resolver.resolveRequest;

config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && name in standIns) {
    return { type: 'sourceFile', filePath: standIns[name] };
  }
  return (resolve ?? context.resolveRequest)(context, name, platform);
};

module.exports = config;
