/*
 * Makes an agent with one customer whose account is limited in several ways. The status record
 * holds what applies to the account: restrictions, verifications and features. The policy notices
 * tell of single decisions and how their appeals stand. Both are stored under the same customer
 * id, and their dates are set relative to the world's time.
 */
import { accountRestriction, accountStatus, accountStatusIn, accountVerification } from '../records/accountStatus';
import { agentCustomer, agentCustomersIn } from '../records/agentCustomer';
import { policyNotice, policyNoticesIn } from '../records/policy';
import { addPerson } from '../samples/addPerson';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

/**
 * In seconds, as `timeIn` counts. A negative offset lies in the past.
 */
const DAY_S = 24 * 3600;

export const situation: Situation = {
  name: 'a restricted customer',
  start: (world) => {
    const agent = admitAgent(world, addPerson(world, 'An agent'));
    const customer = agentCustomer({ agentId: agent.id });
    agentCustomersIn(world).push(customer);
    // Goes into the second restriction, which ends in 30 days. The feature REVIEWS below names the
    // same 30 days, and the two have to agree.
    const reviews = { message: 'You cannot write reviews.', required_action_text: null };
    accountStatusIn(world).set(
      customer.customerId,
      accountStatus({
        restrictions: [
          accountRestriction({ review_at: world.timeIn(3 * DAY_S) }),
          accountRestriction({ ...reviews, expires_at: world.timeIn(30 * DAY_S) }),
        ],
        verifications: [
          accountVerification({ status: 'FAILED', attempts_left: 2 }),
          accountVerification({
            type: 'BASIC_ACCOUNT',
            status: 'VERIFIED',
            can_submit: false,
            reason: 'Everybody who buys on Marevo needs it.',
            next_step: 'Nothing more to do.',
          }),
        ],
        features: [
          { feature: 'ORDERS', label: 'Orders', status: 'AVAILABLE' },
          { feature: 'REVIEWS', label: 'Reviews', status: 'RESTRICTED', until: world.timeIn(30 * DAY_S) },
        ],
      }),
    );
    // The first notice began yesterday, the second 9 days ago with its appeal still open. The
    // third ran from 60 to 30 days ago, so its `in_force` is false: the flag is set by hand here
    // and must fit the dates.
    policyNoticesIn(world).set(customer.customerId, [
      policyNotice({ effective_at: world.timeIn(-DAY_S), expires_at: world.timeIn(30 * DAY_S) }),
      policyNotice({
        action_text: 'You cannot order to a pickup point',
        rule: 'Collect what you order',
        message: 'Three parcels went back to their shops.',
        effective_at: world.timeIn(-9 * DAY_S),
        appeal: { status: 'UNDER_REVIEW', decision_reason: null },
        appeal_allowed: false,
      }),
      policyNotice({
        action_text: 'A warning',
        in_force: false,
        rule: 'Respect',
        message: 'A Delivery Partner was insulted.',
        effective_at: world.timeIn(-60 * DAY_S),
        expires_at: world.timeIn(-30 * DAY_S),
        appeal: { status: 'REJECTED', decision_reason: 'The messages in the chat show it.' },
        appeal_allowed: false,
      }),
    ]);
  },
};
