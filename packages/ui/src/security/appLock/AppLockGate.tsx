import type { ReactNode } from 'react';
import { AppLockPanel } from './AppLockPanel';
import { isAppLockEnabled } from './appLock';
import { LockableContent } from './LockableContent';
import { useLock } from './useLock';

/** Keeps the app's content behind the phone's own lock, for users who have switched that on. */
export function AppLockGate({ children }: { children?: ReactNode }) {
  const { lock, unlock } = useLock(readLock);
  if (lock === undefined) return null;
  return (
    <>
      <LockableContent locked={lock !== null}>{children}</LockableContent>
      {lock && <AppLockPanel onUnlock={unlock} />}
    </>
  );
}

const readLock = async () => (await isAppLockEnabled()) || null;
