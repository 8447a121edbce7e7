const { createHash } = require('node:crypto');
const { getDefaultConfig } = require('expo/metro-config');
const { cacheVersion } = require('./directImports');

/** The bundler writes them into the code, so code of a build with other settings must not come from its cache. */
const buildSettings = () =>
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .sort()
    .join('\n');

/** The bundler's settings for every project of this repository. */
module.exports = (projectRoot) => {
  const config = getDefaultConfig(projectRoot);
  config.cacheVersion = createHash('sha256').update(cacheVersion()).update(buildSettings()).digest('hex');
  config.transformer.getTransformOptions = async () => ({
    transform: { experimentalImportSupport: true, inlineRequires: true },
  });
  return config;
};
