import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { payoutRoutes } from '../services/money/payoutRoutes';
import { walletOwner } from '../services/selling/earnings';
import { canHandOver, canPack, saleOfLine } from '../services/selling/sales';
import { sellerRoutes } from '../services/selling/sellerProfile';

/** The PIN that the staff of a pickup point, or an agent, read out when they take a thing. */
const STAFF_PIN = '1234';

/** What a seller does about sold things, and how an agent withdraws the money for them. */
export const family: Family = {
  base: '/consumer/selling',
  signedIn: {
    ...sellerRoutes({
      'POST /sales/:line/dropoff': ({ world, params, body }, { customerId }) => {
        const one = saleOfLine(world, customerId, params.line);
        if (!canHandOver(world, one)) throw new Refusal(409, 'This item cannot be handed over now.');
        if (body.pin !== STAFF_PIN) throw new Refusal(400, 'This PIN is not right. Ask for the four numbers again.');
        one.sale.handedOverAt = world.timeIn(0);
      },
      'POST /sales/:line/direct-ready': ({ world, params }, { customerId }) => {
        const one = saleOfLine(world, customerId, params.line);
        if (!canPack(one)) throw new Refusal(409, 'This item does not wait to be packed.');
        one.sale.packedAt = world.timeIn(0);
      },
    }),
    ...payoutRoutes((call, who) => {
      if (!who.assistance) throw new Refusal(403, 'Withdraw your money from your own wallet.');
      return walletOwner(call, who);
    }, 'assisted-payouts'),
  },
};
