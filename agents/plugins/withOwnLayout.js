const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const CHANGES = ['density', 'fontScale', 'fontWeightAdjustment', 'locale', 'layoutDirection'];

/**
 * The app lays itself out again for another size of letters, display or language. Otherwise Android would restart it,
 * and what was typed would be gone. The app is English, so a phone in Arabic must not mirror it. On Android 7 to 10
 * another app could lay a page of its own over ours, if ours shared a task by its name.
 */
module.exports = (config) =>
  withAndroidManifest(config, (native) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(native.modResults);
    const changes = new Set([...(activity.$['android:configChanges']?.split('|') ?? []), ...CHANGES]);
    activity.$['android:configChanges'] = [...changes].join('|');
    activity.$['android:taskAffinity'] = '';
    AndroidConfig.Manifest.getMainApplicationOrThrow(native.modResults).$['android:supportsRtl'] = 'false';
    return native;
  });
