import { disableStaffPush, REQUEST_TIMEOUTS_MS, trackedFetch } from '@marevo/ui';
import { apiAddress } from './apiAddress';
import { endAlerts } from './endAlerts';

const PUSH_MS = 2000;

/**
 * Tells the server that the agent has left this phone: order alerts first, then the session. It runs behind the
 * sign-in screen, with the old token, and nobody waits for it.
 */
export async function leaveServer(token: string): Promise<void> {
  const headers = { Authorization: `Bearer ${token}`, 'Content-Type': 'application/json' };
  const send = (method: string, path: string, body?: string) =>
    trackedFetch(apiAddress() + path, { method, headers, body }, { timeoutMs: REQUEST_TIMEOUTS_MS.write });

  const unregister = (pushToken: string) =>
    send('DELETE', '/agents/order-alert-device', JSON.stringify({ token: pushToken }));
  await Promise.race([disableStaffPush(unregister), new Promise((resolve) => setTimeout(resolve, PUSH_MS))]);
  void endAlerts();
  await send('POST', '/auth/logout').catch(() => undefined);
}
