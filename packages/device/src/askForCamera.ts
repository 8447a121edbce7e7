import { requestCameraPermissionsAsync, requestMediaLibraryPermissionsAsync } from 'expo-image-picker';
import { Platform } from 'react-native';

/** `isFinal`: the phone doesn't ask the user again, so only its settings can change the refusal. */
export interface CameraRefusal {
  of: 'camera' | 'storage';
  isFinal: boolean;
}

/** Up to Android 9 the picture passes through the phone's common storage. */
const needsStorage = () => Platform.OS === 'android' && Platform.Version < 29;

/** What the user refuses, or null. Asked afresh each time, so that a user who allows it later can go on. */
export async function askForCamera(): Promise<CameraRefusal | null> {
  const camera = await requestCameraPermissionsAsync();
  if (!camera.granted) return { of: 'camera', isFinal: !camera.canAskAgain };
  if (!needsStorage()) return null;
  const storage = await requestMediaLibraryPermissionsAsync(true);
  return storage.granted ? null : { of: 'storage', isFinal: !storage.canAskAgain };
}
