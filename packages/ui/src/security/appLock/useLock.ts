import { useCallback, useEffect, useState } from 'react';
import { AppState } from 'react-native';

/**
 * What locks the app: undefined until it is known, null while the app is open. `readLock` is asked at the start and
 * each time the app goes to the background; only `unlock` opens what is locked.
 */
export function useLock<Lock>(readLock: () => Promise<Lock | null>) {
  const [lock, setLock] = useState<Lock | null>();

  useEffect(() => {
    let mounted = true;
    const check = async () => {
      const found = await readLock();
      if (mounted) setLock((current) => current ?? found);
    };
    void check();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'background') void check();
    });
    return () => {
      mounted = false;
      subscription.remove();
    };
  }, [readLock]);

  return { lock, unlock: useCallback(() => setLock(null), []) };
}
