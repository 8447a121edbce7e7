import { useCallback, useEffect, useState } from 'react';
import type { LockMethod } from '../stepUp/lockMethod';
import type { SecurityApi } from '../stepUp/securityApi';

/** A failed read says nothing about the lock: it may well be on. */
type AccountLock = { state: 'reading' } | { state: 'failed'; error: unknown } | { state: 'known'; method: LockMethod };

/** How the account is locked, as the server says. */
export function useAccountLock(api: SecurityApi) {
  const [lock, setLock] = useState<AccountLock>({ state: 'reading' });
  const setMethod = useCallback((method: LockMethod) => setLock({ state: 'known', method }), []);

  const read = useCallback(async () => {
    try {
      setMethod((await api.get()).method);
    } catch (error) {
      setLock({ state: 'failed', error });
    }
  }, [api, setMethod]);
  useEffect(() => void read(), [read]);

  return { lock, read, setMethod };
}
