const { copyFileSync, mkdirSync } = require('node:fs');
const { join } = require('node:path');
const { withDangerousMod, withMainApplication } = require('expo/config-plugins');

const FILE = 'ServerClientFactory.kt';
const START = '    loadReactNative(this)\n';
const INSTALL = `    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory(ug.marevo.http.ServerClientFactory())\n`;

const withFile = (config) =>
  withDangerousMod(config, [
    'android',
    (native) => {
      const folder = join(native.modRequest.platformProjectRoot, 'app/src/main/java/ug/marevo/http');
      mkdirSync(folder, { recursive: true });
      copyFileSync(join(__dirname, FILE), join(folder, FILE));
      return native;
    },
  ]);

/**
 * Android's HTTP client sends a write again by itself when the connection breaks, and keeps answers on the phone. This
 * installs one that does neither, before anything can make a call.
 */
module.exports = (config) =>
  withMainApplication(withFile(config), (native) => {
    const { contents } = native.modResults;
    if (contents.includes(INSTALL)) return native;
    if (!contents.includes(START))
      throw new Error('MainApplication has changed: it must still install our HTTP client.');
    native.modResults.contents = contents.replace(START, INSTALL + START);
    return native;
  });
