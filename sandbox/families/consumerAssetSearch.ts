import { assetSearchesIn } from '../records/assetSearch';
import { newId } from '../records/newId';
import { savedThingsOf } from '../records/savedThings';
import { checklistFor } from '../samples/assetAdvice';
import type { Family } from '../server/Family';
import { record, text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { assetListingsIn, isOpen, listingFor, searchAssets } from '../services/assets/listings';
import { listingView } from '../services/assets/listingView';
import { verticalOf } from '../services/assets/verticalOf';
import { customerRoutes } from '../services/shopping/customerRoutes';

const MOST_TO_COMPARE = 4;

/** The market of vehicles and property, and what a customer keeps of it. */
export const family: Family = {
  base: '/consumer/assets',
  signedIn: customerRoutes({
    'GET /search': ({ world, query }) => {
      const found = searchAssets(world, { ...query, vertical: verticalOf(query.vertical) });
      const from = Number(query.offset) || 0;
      const page = found.slice(from, from + (Number(query.limit) || found.length));
      return { results: page.map(listingView), total: found.length };
    },
    'GET /compare': ({ world, query }) => {
      const ids = [...new Set(query.ids?.split(','))];
      if (ids.length > MOST_TO_COMPARE) throw new Refusal(400, 'You can compare up to four listings.');
      const wanted = query.motors ? 'MOTORS' : query.property ? 'PROPERTY' : undefined;
      const listings = ids
        .flatMap((id) => assetListingsIn(world).find((one) => one.id === id) ?? [])
        .filter((one) => isOpen(one) && (!wanted || one.vertical === wanted));
      return {
        vertical: wanted ?? listings[0]?.vertical,
        listings: listings.map((one) => ({ ...listingView(one), trust: one.checks })),
      };
    },
    'GET /checklist': ({ query }) => ({
      checklist: checklistFor(verticalOf(query.vertical), query),
      disclaimer: 'This list helps you to check. It does not replace the advice of a professional.',
    }),

    'GET /searches': ({ world, query }, { customerId }) => {
      const vertical = verticalOf(query.vertical);
      const mine = assetSearchesIn(world).filter((one) => one.customerId === customerId);
      return { searches: mine.filter(({ filters }) => filters.vertical === vertical) };
    },
    'POST /searches': ({ world, body }, { customerId }) => {
      const filters = record(body.filters);
      verticalOf(filters.vertical);
      const search = {
        customerId,
        search_id: newId('search'),
        name: text(body.name) || 'My search',
        filters,
        alerts: body.alerts === true,
        last_matched_at: null,
      };
      assetSearchesIn(world).unshift(search);
      return search;
    },
    'DELETE /searches/:search': ({ world, params }, { customerId }) => {
      const all = assetSearchesIn(world);
      const index = all.findIndex((one) => one.search_id === params.search && one.customerId === customerId);
      if (index < 0) throw new Refusal(404, 'This search was removed already.');
      all.splice(index, 1);
    },

    'GET /saved': ({ world, query }, { customerId }) => {
      const { assets } = savedThingsOf(world, customerId);
      const saved = assetListingsIn(world).filter(({ id, vertical }) => vertical === query.vertical && assets.has(id));
      return { saved: saved.map(listingView) };
    },
    'PUT /saved/:listing': ({ world, params }, { customerId }) => {
      savedThingsOf(world, customerId).assets.add(listingFor(world, customerId, params.listing).id);
    },
    'DELETE /saved/:listing': ({ world, params }, { customerId }) => {
      savedThingsOf(world, customerId).assets.delete(text(params.listing));
    },
  }),
};
