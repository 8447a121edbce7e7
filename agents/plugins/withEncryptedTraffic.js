const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** A release talks to nobody in the clear. The manifest of development builds allows it, for a local platform API. */
module.exports = (config) =>
  withAndroidManifest(config, (native) => {
    const app = AndroidConfig.Manifest.getMainApplicationOrThrow(native.modResults);
    app.$['android:usesCleartextTraffic'] = 'false';
    return native;
  });
