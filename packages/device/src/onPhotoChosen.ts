import { AppState } from 'react-native';

/**
 * Tells when the camera or the library has closed: both hand their photo over only some time later. After a cancelled one,
 * the answer follows at once. Returns how to stop listening.
 */
export function onPhotoChosen(listener: () => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') listener();
  });
  return () => subscription.remove();
}
