import { accountsIn } from '../records/account';
import type { AppKey } from '../records/appKey';
import type { OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { openSession } from '../services/signIn';

export const levers: OpenRoutes = {
  // Without the way through Google: the session that a client keeps.
  'POST /sign-in': ({ world, body }) => {
    const email = text(body.email);
    const account = accountsIn(world).find((one) => !email || one.email === email);
    if (!account) throw new Refusal(404, 'This world has no such account.');
    const device = { label: 'Marevo Agents', platform: 'android' };
    return openSession(world, account, { app: (text(body.app) || 'MAREVO_AGENT') as AppKey, device });
  },
};
