import { randomBytes } from 'node:crypto';
import { inviteCodesIn } from '../records/inviteCode';
import type { Call, Family } from '../server/Family';
import { text } from '../server/fields';

function known({ world, body }: Call) {
  return inviteCodesIn(world).find(({ code }) => code === text(body.code).toUpperCase());
}

export const family: Family = {
  base: '/invite-earn',
  open: {
    'POST /validate': (call) => ({ valid: known(call)?.channels.includes(text(call.body.channel)) ?? false }),
    'POST /capture': (call) => ({
      captured: known(call) !== undefined,
      visitorToken: text(call.body.visitorToken) || randomBytes(24).toString('hex'),
    }),
  },
};
