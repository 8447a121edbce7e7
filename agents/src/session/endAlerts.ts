import { keyValueStore, push } from '@marevo/device';
import { isOnline, subscribeNetwork } from '@marevo/ui';
import { bearerToken } from './bearerToken';

const NOT_ENDED = 'marevo.agents.alerts_not_ended';

/** No alert for an agent who has signed out may reach this phone any more, whatever the platform API knows. */
export async function endAlerts(): Promise<void> {
  await keyValueStore.setItem(NOT_ENDED, 'yes').catch(() => undefined);
  await tryToEnd();
}

/** For the next start: the app may have been closed before there was a connection. */
export async function finishEndingAlerts(): Promise<void> {
  if (await keyValueStore.getItem(NOT_ENDED).catch(() => null)) await tryToEnd();
}

/** The push service must hear of it, so without a connection this waits for one. */
async function tryToEnd(): Promise<void> {
  // Whoever has signed in meanwhile wants alerts of their own.
  if (bearerToken()) return;
  try {
    await push.unregister();
    await keyValueStore.removeItem(NOT_ENDED);
  } catch {
    const stop = subscribeNetwork(() => {
      if (!isOnline()) return;
      stop();
      void tryToEnd();
    });
  }
}
