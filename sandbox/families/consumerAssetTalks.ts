import type { Family } from '../server/Family';
import { findLead, leadsOf, leadView, writeInLead } from '../services/assets/leads';
import { answerSentOffer, offersPage } from '../services/assets/offers';
import { findVisit, moveVisit, visitsOf } from '../services/assets/visits';
import { customerRoutes, ownRoutes } from '../services/shopping/customerRoutes';
import { checkVersion } from '../services/version';

/** What buyers and sellers of vehicles and property say to each other: messages, visits and offers. */
export const family: Family = {
  base: '/consumer/assets',
  signedIn: {
    ...ownRoutes({
      'GET /selling/leads': ({ world, query }, { customerId }) => ({
        leads: leadsOf(world, customerId, { vertical: query.vertical, role: 'SELLER' }),
      }),
    }),
    ...customerRoutes({
      'GET /inquiries': ({ world, query }, { customerId }) => ({
        leads: leadsOf(world, customerId, { vertical: query.vertical, role: 'BUYER' }),
      }),
      'GET /leads/:lead': ({ world, params, query }, { customerId }) =>
        leadView(world, findLead(world, customerId, params.lead), query),
      'POST /leads/:lead/messages': (call, { customerId }, who) => {
        const lead = findLead(call.world, customerId, call.params.lead);
        return { message_id: writeInLead(call, who, lead, customerId).id };
      },

      'GET /appointments': ({ world, query }, { customerId }) => ({
        appointments: visitsOf(world, customerId, query.vertical),
      }),
      'POST /appointments/:visit': ({ world, params, body }, { customerId }) => {
        const { visit, side } = findVisit(world, customerId, params.visit);
        checkVersion(visit, body.expected_version);
        moveVisit(world, visit, { state: body.state, starts_at: body.starts_at, side });
      },

      'GET /motor-offers': ({ world, query }, { customerId }) =>
        offersPage(world, customerId, { ...query, vertical: 'MOTORS' }),
      'GET /property-offers': ({ world, query }, { customerId }) =>
        offersPage(world, customerId, { ...query, vertical: 'PROPERTY' }),
      'POST /offers/:offer/respond': ({ world, params, body }, { customerId }) =>
        answerSentOffer(world, customerId, params.offer, body),
    }),
  },
};
