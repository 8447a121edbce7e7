import { bearerToken } from '../session/bearerToken';
import { request } from '../session/request';

/** Sends this phone's push token for the agent who is signed in now, and for nobody who signs in later. */
export function alertRegistration() {
  const held = bearerToken();
  return async (token: string): Promise<void> => {
    if (bearerToken() !== held) throw new Error('Account changed.');
    await request('/agents/order-alert-device', { method: 'POST', body: { token } });
  };
}
