const { createHash } = require('node:crypto');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { cacheVersion } = require('./directImports');

/** The bundler writes them into the code, so code of a build with other settings must not come from its cache. */
const buildSettings = () =>
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .sort()
    .join('\n');

const BROWSER_BACK = join(__dirname, '..', 'packages', 'device', 'src', 'browserBack.web.ts');

/** In a browser, Back does what the phone's Back does; the libraries have nothing for it there. */
function resolveRequest(context, name, platform) {
  const resolve = (module) => context.resolveRequest(context, module, platform);
  if (platform !== 'web') return resolve(name);
  if (name.endsWith('/exports/BackHandler')) return { type: 'sourceFile', filePath: BROWSER_BACK };
  return resolve(name === './useBackButton' ? './useBackButton.native' : name);
}

/** The bundler's settings for every project of this repository. */
module.exports = (projectRoot) => {
  const config = getDefaultConfig(projectRoot);
  config.cacheVersion = createHash('sha256').update(cacheVersion()).update(buildSettings()).digest('hex');
  config.resolver.resolveRequest = resolveRequest;
  config.transformer.getTransformOptions = async () => ({
    transform: { experimentalImportSupport: true, inlineRequires: true },
  });
  return config;
};
