import { newId } from '../records/newId';
import { wantedAlertsIn } from '../records/wish';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { findSales } from '../services/shopping/goods';
import { canBeOrdered } from '../services/shopping/liveAnimals';

/** What customers want to be told about when it is for sale. */
export const family: Family = {
  base: '/consumer/wanted',
  signedIn: customerRoutes({
    'GET /': ({ world }, { customerId }) => ({
      alerts: wantedAlertsIn(world)
        .filter((alert) => alert.customerId === customerId)
        .map(({ id, query, channels, budget }) => ({
          alert_id: id,
          query,
          channels,
          budget_max: budget,
          matches_sent: findSales(world, { q: query }).length,
        })),
    }),
    'POST /': ({ world, body }, { customerId }) => {
      const query = text(body.query);
      if (query.length < 2) throw new Refusal(400, 'Tell us what you need.');
      const channels = Array.isArray(body.channels) ? body.channels.map(text) : ['B2C', 'C2C'];
      wantedAlertsIn(world).push({
        id: newId('alert'),
        customerId,
        query,
        channels,
        budget: text(body.budgetMax) || null,
      });
      return {
        message: `We will tell you as soon as somebody lists "${query}".`,
        already_available: findSales(world, { q: query })
          .filter(canBeOrdered)
          .slice(0, 3)
          .map(({ product, offer, shop }) => ({
            ref: offer.id,
            name: product.name,
            price: String(offer.price),
            seller: shop.name,
          })),
      };
    },
    'DELETE /:alert': ({ world, params }, { customerId }) => {
      const alerts = wantedAlertsIn(world);
      const place = alerts.findIndex((alert) => alert.id === params.alert && alert.customerId === customerId);
      if (place < 0) throw new Refusal(404, 'This alert has ended already.');
      alerts.splice(place, 1);
    },
  }),
};
