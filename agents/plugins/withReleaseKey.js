const { withAppBuildGradle } = require('expo/config-plugins');

const CONFIGS = '    signingConfigs {\n';

// Gradle itself reads the passwords, so that none is written into the native project.
const KEY = `        if (System.getenv('RELEASE_KEYSTORE')) {
            release {
                storeFile file(System.getenv('RELEASE_KEYSTORE'))
                storePassword System.getenv('RELEASE_KEYSTORE_PASSWORD')
                keyAlias System.getenv('RELEASE_KEY_ALIAS')
                keyPassword System.getenv('RELEASE_KEY_PASSWORD') ?: System.getenv('RELEASE_KEYSTORE_PASSWORD')
            }
        }
`;

const PUBLIC_KEY = /( {8}release \{\n)(?: +\/\/.*\n)* +signingConfig signingConfigs\.debug\n/;

const SIGN = `            if (System.getenv('RELEASE_KEYSTORE')) signingConfig signingConfigs.release\n`;

/**
 * The template signs releases with a key that everybody has, so anybody could publish an update of such an app. Ours
 * are signed with the key store that the environment names, or not at all.
 */
module.exports = (config) =>
  withAppBuildGradle(config, (native) => {
    const { contents } = native.modResults;
    if (contents.includes(SIGN)) return native;
    if (!contents.includes(CONFIGS) || !PUBLIC_KEY.test(contents))
      throw new Error("build.gradle has changed: releases must still not be signed with the template's key.");
    native.modResults.contents = contents.replace(CONFIGS, CONFIGS + KEY).replace(PUBLIC_KEY, `$1${SIGN}`);
    return native;
  });
