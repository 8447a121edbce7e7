import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

/** Whether the user has the app in front of them. */
export const useAppActive = (): boolean => useSyncExternalStore(subscribe, isActive);

function subscribe(onChange: () => void) {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
}

const isActive = () => AppState.currentState !== 'background' && AppState.currentState !== 'inactive';
