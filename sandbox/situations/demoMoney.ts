import { addMoneyInEveryState } from '../samples/moneyInEveryState';
import type { Situation } from '../server/Family';
import { furtherFieldsIn } from '../server/furtherFields';
import { accountByEmail } from '../services/accountByEmail';

/** What the agent has earned by invitations, and customers whose photos the server names by their paths. */
export const situation: Situation = {
  name: 'demo',
  start: (world) => {
    const { id } = accountByEmail(world, 'grace.nakato@example.com');
    addMoneyInEveryState(world, { id, path: '/invite-earn/bdp/payouts' });
    const photo = '/category-images/nodes/mobile-phones-accessories.webp';
    furtherFieldsIn(world).push(
      { path: '/agents/*', where: { kind: 'CUSTOMER', source: 'CHAT' }, fields: { avatar_url: photo } },
      { path: '/agents/*', where: { counterpart_type: 'CUSTOMER' }, fields: { counterpart_avatar_url: photo } },
    );
  },
};
