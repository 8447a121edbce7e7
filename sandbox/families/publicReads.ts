import { WARDS } from '../records/places';
import { askedCategories, categoryTree } from '../samples/categories';
import type { Call, Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { sessionOf } from '../server/signedIn';
import { isAssisting } from '../services/assistance';

/** Everybody may read these. Refuses a client that also sends an agent's rights, which are given for one customer. */
function refuseAgentToken({ world, headers }: Call): void {
  const session = sessionOf(world, headers);
  if (headers['x-marevo-assistance'] || (session && isAssisting(world, session.accountId))) {
    throw new Refusal(400, 'Everybody may read this. Send no token and no context with it.');
  }
}

const PRESENTATIONS: Record<string, string> = { B2C: 'SHOP', B2B: 'SHOP', C2C: 'MARKET' };

export const family: Family = {
  base: '',
  open: {
    'GET /wards': (call) => {
      refuseAgentToken(call);
      return WARDS.map(({ id, name }) => ({ ward_id: id, name }));
    },
    'GET /catalogue/tree': (call) => {
      const { channel = 'B2C', presentation } = call.query;
      // Buyers for a business send their token on all calls.
      if (channel !== 'B2B') refuseAgentToken(call);
      const vertical = presentation ?? PRESENTATIONS[channel] ?? '';
      const categories = categoryTree(channel, vertical);
      if (!categories) throw new Refusal(404, 'There are no such categories.');
      return { channel, vertical, partition_status: 'ACTIVE', categories };
    },
    'GET /categories': (call) => {
      refuseAgentToken(call);
      return askedCategories();
    },
  },
};
