const { createHash } = require('node:crypto');
const { getDefaultConfig } = require('expo/metro-config');
const { cacheVersion } = require('./directImports');

/** The bundler's settings for every project of this repository. */
module.exports = (projectRoot) => {
  const config = getDefaultConfig(projectRoot);
  config.cacheVersion = createHash('sha256').update(cacheVersion()).digest('hex');
  config.transformer.getTransformOptions = async () => ({
    transform: { experimentalImportSupport: true, inlineRequires: true },
  });
  return config;
};
