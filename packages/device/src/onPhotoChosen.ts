import { AppState } from 'react-native';

/**
 * Calls the listener when the camera or the library has closed: both hand their photo over only some time later. If the
 * user has cancelled, that is known at once. Returns a function that stops listening.
 */
export function onPhotoChosen(listener: () => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') listener();
  });
  return () => subscription.remove();
}
