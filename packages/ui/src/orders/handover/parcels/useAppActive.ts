import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

/** Whether the app is in front. */
export function useAppActive(): boolean {
  const [isActive, setActive] = useState(
    () => AppState.currentState !== 'background' && AppState.currentState !== 'inactive',
  );
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => setActive(state === 'active'));
    return () => subscription.remove();
  }, []);
  return isActive;
}
