import { Alert, Linking } from 'react-native';

/** Where the user sets up a screen lock. */
export const openSecuritySettings = (): Promise<void> => Linking.sendIntent('android.settings.SECURITY_SETTINGS');

/** The app's own page in the phone's settings, with its permissions. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();

/** For a permission that only the settings may still change, such as one that was refused for good. */
export function offerAppSettings(title: string): void {
  Alert.alert(title, "You can allow it in the phone's settings, under Permissions.", [
    { text: 'Not now', style: 'cancel' },
    { text: 'Open settings', onPress: () => void openAppSettings() },
  ]);
}
