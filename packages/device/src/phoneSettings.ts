import { Linking } from 'react-native';

/** Where the user sets up a screen lock. */
export const openSecuritySettings = (): Promise<void> => Linking.sendIntent('android.settings.SECURITY_SETTINGS');

/** The app's own page in the phone's settings, with its permissions. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();
