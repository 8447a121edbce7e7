import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { pageOf } from '../services/pageOf';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { discoveryOffers } from '../services/shopping/discoveryOffers';

const PAGE = 10;

/** What a customer may like, and what the app tells of it. */
export const family: Family = {
  base: '/consumer/home/recommendations',
  signedIn: customerRoutes({
    'GET /': ({ world, query: { vertical = '', cursor } }) => {
      const offers = discoveryOffers(world, vertical).map((offer) => ({
        ...offer,
        analyticsToken: `seen-${offer.id}`,
      }));
      const { page, next } = pageOf(offers, { after: cursor, size: PAGE, key: ({ id }) => id });
      return { vertical, items: page, next_cursor: next ?? null, personalized: true };
    },
    'POST /event': ({ body: { event, token } }) => {
      const isKnown = event === 'impression' || event === 'click';
      if (!isKnown || !token) throw new Refusal(400, 'Tell what was seen or tapped.');
    },
  }),
};
