import { createContext, type ReactNode, useContext, useEffect } from 'react';
import { BackHandler } from 'react-native';
import { CoverLayer } from '../../controls/dialogs/CoverLayer';
import { useTheme } from '../../theme/ThemeProvider';
import { appLockStatus, unlockWithDevice } from '../appLock/appLock';
import { LockableContent } from '../appLock/LockableContent';
import { useLock } from '../appLock/useLock';
import { ChallengePrompt, type RenderPrompt } from './ChallengePrompt';
import { isSecretMethod, knownLockMethod, rememberLockMethod } from './lockMethod';
import { StepUpSheet } from './StepUpSheet';
import type { SecurityApi } from './securityApi';
import { useOpenChallenge } from './useOpenChallenge';

interface SecurityProviderProps {
  api: SecurityApi;
  renderArea?: RenderPrompt;
  renderRegister?: RenderPrompt;
  children?: ReactNode;
}

const SecurityApiContext = createContext<SecurityApi | null>(null);

/** Null outside a `SecurityProvider`. */
export const useSecurityApi = (): SecurityApi | null => useContext(SecurityApiContext);

/** Shows the server's challenges over the app, and locks the app for accounts with an app PIN or a pattern. */
export function SecurityProvider({ api, renderArea, renderRegister, children }: SecurityProviderProps) {
  const { chrome } = useTheme();
  const { lock, unlock } = useLock(readLock);
  const open = useOpenChallenge();

  useEffect(() => {
    api.get().then(
      ({ method }) => rememberLockMethod(method),
      () => undefined,
    );
  }, [api]);

  const leaveSheet = async (confirmed: boolean) => {
    if (confirmed || (await passesDeviceLock())) unlock();
  };

  if (lock === undefined) return null;
  return (
    <SecurityApiContext value={api}>
      <LockableContent locked={lock !== null}>{children}</LockableContent>
      {(lock || open) && (
        <CoverLayer
          label="Confirm it's you"
          color={lock ? chrome : DIMMED}
          onBack={() => (open ? open.finish(false) : BackHandler.exitApp())}
          testID={lock ? 'security-lock' : undefined}
        >
          {open ? (
            <ChallengePrompt key={open.id} {...{ api, open, renderArea, renderRegister }} />
          ) : (
            <StepUpSheet api={api} action="" methods={lock ?? []} onDone={(confirmed) => void leaveSheet(confirmed)} />
          )}
        </CoverLayer>
      )}
    </SecurityApiContext>
  );
}

const DIMMED = '#00000073';

/** The methods that open the lock; null when the account has none that Marevo checks. */
async function readLock(): Promise<string[] | null> {
  const method = await knownLockMethod();
  return isSecretMethod(method) ? [method, 'CODE'] : null;
}

/** Lets in users who cannot or will not type their secret, if they pass the phone's own lock. */
async function passesDeviceLock(): Promise<boolean> {
  try {
    return (await appLockStatus()).enrolled && (await unlockWithDevice());
  } catch {
    return false;
  }
}
