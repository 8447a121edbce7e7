import { requestCameraPermissionsAsync, requestMediaLibraryPermissionsAsync } from 'expo-image-picker';
import type { PhotoSource } from './pickPhoto';

/** Asked afresh each time, so that a user who allows it later can go on. */
export async function askMediaPermission(source: PhotoSource): Promise<boolean> {
  const { granted } =
    source === 'camera' ? await requestCameraPermissionsAsync() : await requestMediaLibraryPermissionsAsync();
  return granted;
}
