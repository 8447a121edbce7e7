const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * The app lays itself out anew for other letters or another display size. Android would begin it anew instead, and
 * what was typed would be gone. It is English, so a phone in Arabic must not mirror it.
 */
module.exports = (config) =>
  withAndroidManifest(config, (native) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(native.modResults);
    const changes = new Set(activity.$['android:configChanges']?.split('|')).add('density').add('fontScale');
    activity.$['android:configChanges'] = [...changes].join('|');
    AndroidConfig.Manifest.getMainApplicationOrThrow(native.modResults).$['android:supportsRtl'] = 'false';
    return native;
  });
