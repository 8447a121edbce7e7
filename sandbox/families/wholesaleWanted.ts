/*
 * Keeps the stock alerts of businesses in one list of the world and lets a signed-in merchant
 * list, add and remove entries. The owner comes from the session and not from the request, so a
 * call works on the alerts stored under the caller's own id.
 */
import { wantedStock, wantedStockIn } from '../records/wantedStock';
import type { Family, SignedIn } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';

function businessOf({ session: { actor } }: SignedIn): string {
  if (actor.type !== 'MERCHANT') throw new Refusal(403, 'Only members of the business can open this.');
  return actor.id;
}

/** What a business wants to be told of. */
export const family: Family = {
  base: '/merchants/wanted',
  signedIn: {
    'GET /': ({ world }, who) => {
      // An empty highestPrice goes out as null, so a business that gave no budget gets no empty
      // text back.
      const mine = wantedStockIn(world).filter(({ businessId }) => businessId === businessOf(who));
      return {
        alerts: mine.map(({ id, query, highestPrice }) => ({
          alert_id: id,
          query,
          budget_max: highestPrice || null,
          matches_sent: 0,
        })),
      };
    },
    'POST /': ({ world, body }, who) => {
      const query = text(body.query);
      if (query.length < 2) throw new Refusal(400, 'Say what you need.');
      wantedStockIn(world).push(
        wantedStock({ businessId: businessOf(who), query, highestPrice: text(body.budgetMax) }),
      );
      return { message: 'We will tell you when a wholesaler lists it.' };
    },
    'DELETE /:id': ({ world, params }, who) => {
      const all = wantedStockIn(world);
      // Id and owner have to match together, so the alert of another business gets the same 404 as
      // one that does not exist.
      const place = all.findIndex(({ id, businessId }) => id === params.id && businessId === businessOf(who));
      if (place < 0) throw new Refusal(404, 'This alert does not exist.');
      all.splice(place, 1);
      return {};
    },
  },
};
