import type { AppKey } from '../records/appKey';
import type { OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { accountByEmail } from '../services/accountByEmail';
import { openSession } from '../services/signIn';

export const levers: OpenRoutes = {
  // Signs in without the way through Google, and returns the session that a client keeps.
  'POST /sign-in': ({ world, body }) => {
    const device = { label: 'Marevo Agents', platform: 'android' };
    const app = (text(body.app) || 'MAREVO_AGENT') as AppKey;
    return openSession(world, accountByEmail(world, body.email), { app, device });
  },
};
