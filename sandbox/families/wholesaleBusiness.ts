/*
 * Tells a client whose business it acts for and what it may do there, as permissions and features
 * in one common shape. An agent gets the shortest list, a merchant a longer one, and a merchant
 * who owns a shop the longest. The state of the shop's wholesale profile decides whether selling
 * or applying to sell is among the features.
 */
import { shopOwnersIn } from '../records/shopOwner';
import { wholesaleProfilesIn } from '../records/wholesaleProfile';
import type { Call, Family, SignedIn } from '../server/Family';
import { Refusal } from '../server/Refusal';

const AGENT_MAY = ['purchasing.view', 'purchasing.place', 'purchasing.pay'];
/**
 * A permission added to AGENT_MAY reaches members too, through this spread.
 */
const MEMBER_MAY = [...AGENT_MAY, 'purchasing.receive', 'purchasing.approve', 'wholesale.orders'];
const SHOP_MAY = [
  'wholesale.manage',
  'products.manage',
  'orders.view',
  'orders.manage',
  'settlements.view',
  'users.manage',
];

const SHOP_FEATURES = ['orders.view', 'money.view', 'chat', 'inventory.manage'];

const me = (merchantId: string, permissions: string[], otherFeatures: string[] = []) => ({
  merchantId,
  permissions,
  capabilities: {
    version: 1,
    merchantId,
    classification: 'RETAIL',
    operatingModels: ['RETAIL'],
    primaryModel: 'RETAIL',
    businessCapabilities: [],
    denied: [],
    features: ['procurement.view', 'procurement.place', ...otherFeatures],
    restrictions: [],
    notices: [],
    labels: { products: 'Goods', orders: 'Orders' },
  },
});

/** The business, as its member or an agent reads it. For an agent, it has the id of the assistance context. */
export const family: Family = {
  base: '',
  signedIn: {
    'GET /agents/wholesale-discovery/me': (_: Call, { assistance }: SignedIn) => {
      if (!assistance) throw new Refusal(403, 'Open a customer first.');
      return me(assistance.id, AGENT_MAY);
    },
    'GET /merchants/me': ({ world }, { session: { actor } }) => {
      if (actor.type !== 'MERCHANT') throw new Refusal(403, 'Only members of the business can open this.');
      const shopId = shopOwnersIn(world).get(actor.id);
      if (!shopId) return me(actor.id, MEMBER_MAY);
      // A shop with no profile, or with one in another state, can only apply: it gets 7 features,
      // against 8 for an ACTIVE one.
      const isApproved = wholesaleProfilesIn(world).get(shopId)?.status === 'ACTIVE';
      const selling = isApproved ? ['wholesale.supply.orders', 'wholesale.supply.manage'] : ['wholesale.apply'];
      return me(actor.id, [...MEMBER_MAY, ...SHOP_MAY], [...selling, ...SHOP_FEATURES]);
    },
  },
};
