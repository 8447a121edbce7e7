import { businessFavouritesIn } from '../records/businessFavourite';
import { newId } from '../records/newId';
import { CITIES } from '../records/places';
import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { businessRoutes } from '../services/business/businessRoutes';
import { MARKET_STATUS, marketQuery, marketThings, thingToSave } from '../services/business/marketThings';
import { pageOf } from '../services/pageOf';

const BROWSES = ['purchasing.view', 'purchasing.request', 'purchasing.place'];
const PAGE = 10;

/** What a business finds in the marketplaces, and keeps for later. */
export const family: Family = {
  base: '/consumer/businesses/:business/marketplace',
  signedIn: businessRoutes({
    'GET /options': {
      duties: BROWSES,
      work: () => ({
        kinds: Object.entries(MARKET_STATUS).map(([kind, status]) => ({ kind, status })),
        cities: CITIES.map(({ id, name }) => ({ id, name })),
      }),
    },
    'GET /search': {
      duties: BROWSES,
      work: ({ world, query: asked }, { member }) => {
        const query = marketQuery(asked);
        const found = marketThings(world, member, query);
        const { page, next } = pageOf(found, { after: query.cursor, size: PAGE, key: ({ id }) => id });
        return { status: MARKET_STATUS[query.kind], query, cards: page, nextCursor: next ?? null };
      },
    },
    'GET /favourites': {
      duties: BROWSES,
      work: ({ world }, { business }) => ({
        items: businessFavouritesIn(world)
          .filter(({ businessId }) => businessId === business.id)
          .map(({ businessId: _, ...favourite }) => favourite),
      }),
    },
    'POST /favourites': {
      duties: BROWSES,
      work: ({ world, body }, { business, member }) => {
        const { query, found } = thingToSave(world, member, body.query, body.listingId);
        const saved = { businessId: business.id, kind: query.kind, listingId: found.id };
        const all = businessFavouritesIn(world);
        const isKnown = all.some(
          (one) => one.businessId === saved.businessId && one.kind === saved.kind && one.listingId === saved.listingId,
        );
        if (!isKnown) all.unshift({ id: newId('favourite'), title: found.title, query, ...saved });
        return {};
      },
    },
    'DELETE /favourites/:favourite': {
      duties: BROWSES,
      work: ({ world, params }, { business }) => {
        const all = businessFavouritesIn(world);
        const place = all.findIndex(({ id, businessId }) => id === params.favourite && businessId === business.id);
        if (place < 0) throw new Refusal(404, 'This was removed already.');
        all.splice(place, 1);
        return {};
      },
    },
  }),
};
