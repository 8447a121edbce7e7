import { acceptedTermsIn, policyNoticesIn, TERMS } from '../records/policy';
import type { Shopper } from '../records/shopper';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { customerRoutes } from '../services/shopping/customerRoutes';

const [CURRENT] = TERMS;

const RULES = [
  { rule_code: 'PAY', title: 'Pay inside the app', summary: 'Whoever pays outside of it has no claim to a refund.' },
  { rule_code: 'REVIEW', title: 'Honest reviews', summary: 'Write only about what you bought, and what you saw.' },
  { rule_code: 'RESPECT', title: 'Respect', summary: 'No threats and no insults, to nobody.' },
];

/** Until they accept the current version, all customers have accepted the one before. */
const acceptedBy = (world: World, { customerId }: Shopper) =>
  acceptedTermsIn(world).get(customerId) ?? { version: '2.0', accepted_at: '2025-03-04T08:15:00.000Z' };

const noticesOf = (world: World, { customerId }: Shopper) => policyNoticesIn(world).get(customerId) ?? [];

/** The terms, the rules for customers, and notices to those who broke one. */
export const family: Family = {
  base: '/consumer',
  signedIn: customerRoutes({
    'GET /terms': ({ world }, customer) => {
      const accepted = acceptedBy(world, customer);
      return {
        current: CURRENT,
        accepted,
        acceptance_required: accepted.version !== CURRENT?.version,
        history: TERMS.map(({ terms_version_id, version, effective_at }) => ({
          terms_version_id,
          version,
          effective_at,
        })),
        note: null,
      };
    },
    'POST /terms/accept': ({ world, body }, { customerId }) => {
      if (!CURRENT || body.termsVersionId !== CURRENT.terms_version_id) {
        throw new Refusal(409, 'These terms have changed. Read the new ones first.');
      }
      acceptedTermsIn(world).set(customerId, { version: CURRENT.version, accepted_at: world.timeIn(0) });
    },
    'GET /terms/:version': ({ params }) => {
      const found = TERMS.find((one) => one.terms_version_id === params.version);
      if (!found) throw new Refusal(404, 'There is no such version.');
      return found;
    },
    'GET /marketplace-rules': () => ({ rules: RULES, note: 'They hold for everybody who buys on Marevo.' }),

    'GET /account/policy-notices': ({ world }, customer) => ({ notices: noticesOf(world, customer) }),
    'POST /account/policy-notices/:notice/appeal': ({ world, params, body }, customer) => {
      const notice = noticesOf(world, customer).find((one) => one.violation_id === params.notice);
      if (!notice?.appeal_allowed) throw new Refusal(409, 'This notice is being reviewed already.');
      if (!text(body.reason)) throw new Refusal(400, 'Say why it should be reviewed.');
      Object.assign(notice, { appeal_allowed: false, appeal: { status: 'SUBMITTED', decision_reason: null } });
      return notice;
    },
  }),
};
