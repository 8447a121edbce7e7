import { assetVisit, assetVisitsIn } from '../records/assetVisit';
import { PROFESSIONS } from '../samples/professions';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { leadOf, writeInLead } from '../services/assets/leads';
import { listingFor, listingToBuy } from '../services/assets/listings';
import { listingPage } from '../services/assets/listingView';
import { makeOffer } from '../services/assets/offers';
import { visitStart } from '../services/assets/visits';
import { isListed, professionalsIn, serves } from '../services/professionals/profiles';
import { customerRoutes } from '../services/shopping/customerRoutes';

const VISITS = {
  MOTORS: ['VIEWING', 'TEST_DRIVE', 'VEHICLE_INSPECTION'],
  PROPERTY: ['VIEWING', 'PROPERTY_INSPECTION'],
};

const REPORTS = ['ALREADY_SOLD', 'MISLEADING_LISTING', 'OWNERSHIP_DISPUTE', 'AUTHORITY_DISPUTE', 'FRAUD_REPORT'];

/** One vehicle or property, and what a buyer can do there. */
export const family: Family = {
  base: '/consumer/assets/listings/:listing',
  signedIn: customerRoutes({
    'GET /': ({ world, params }, { customerId }) =>
      listingPage(world, customerId, listingFor(world, customerId, params.listing)),
    'GET /professionals': ({ world, params }, { customerId }) => {
      const { vertical, district } = listingFor(world, customerId, params.listing);
      const near = professionalsIn(world).filter((one) => isListed(one) && serves(one, district));
      return {
        actions: PROFESSIONS[vertical].map(({ code, action, reason }) => ({
          code,
          action,
          reason,
          available: near.filter(({ kind }) => kind === code).length,
        })),
      };
    },
    'POST /contact': (call, customer, who) => {
      const listing = listingToBuy(call.world, customer.customerId, call.params.listing);
      if (!text(call.body.message)) throw new Refusal(400, 'Write your question first.');
      const lead = leadOf(call.world, listing, customer);
      writeInLead(call, who, lead, customer.customerId);
      return { leadId: lead.thread.id };
    },
    'POST /appointments': ({ world, params, body }, { customerId: buyerId }) => {
      const { id: listingId, vertical } = listingToBuy(world, buyerId, params.listing);
      const kind = text(body.kind);
      if (!VISITS[vertical].includes(kind)) throw new Refusal(400, 'Choose what you would like to do.');
      const visit = assetVisit({ listingId, buyerId, kind, startsAt: visitStart(world, body.starts_at) });
      assetVisitsIn(world).unshift(visit);
      return { appointment_id: visit.id };
    },
    'POST /offers': ({ world, params, body }, { customerId }) => ({
      offer_id: makeOffer(world, customerId, { ...body, listing: params.listing }).id,
    }),
    'POST /report': ({ world, params, body }, { customerId }) => {
      listingFor(world, customerId, params.listing);
      if (!REPORTS.includes(text(body.kind))) throw new Refusal(400, 'Choose what is wrong with this listing.');
      if (!text(body.description)) throw new Refusal(400, 'Say what is wrong with this listing.');
    },
  }),
};
