import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

/** Whether the user has the app in front of them. */
export const useAppActive = (): boolean => useSyncExternalStore(subscribe, isAppActive);

function subscribe(onChange: () => void) {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
}

export const isAppActive = () => AppState.currentState !== 'background' && AppState.currentState !== 'inactive';
