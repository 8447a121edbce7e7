import { push } from '@marevo/device';
import { disableStaffPush } from '@marevo/ui';
import { apiAddress } from './apiAddress';

const PUSH_MS = 2000;

/**
 * Tells the server that the agent has left this phone: order alerts first, then the session. It runs behind the
 * sign-in screen, with the old token, and nobody waits for it.
 */
export async function leaveServer(token: string): Promise<void> {
  const headers = { Authorization: `Bearer ${token}`, 'Content-Type': 'application/json' };
  const unregister = async (pushToken: string) => {
    const body = JSON.stringify({ token: pushToken });
    await fetch(`${apiAddress()}/agents/order-alert-device`, { method: 'DELETE', headers, body });
  };
  // Without a connection the server keeps the token, so the phone gives it up too: no alert may follow.
  const quiet = disableStaffPush(unregister)
    .then(push.unregister)
    .catch(() => undefined);
  await Promise.race([quiet, new Promise((resolve) => setTimeout(resolve, PUSH_MS))]);
  await fetch(`${apiAddress()}/auth/logout`, { method: 'POST', headers }).catch(() => undefined);
}
