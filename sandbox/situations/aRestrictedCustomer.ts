import { accountRestriction, accountStatus, accountStatusIn, accountVerification } from '../records/accountStatus';
import { agentCustomer, agentCustomersIn } from '../records/agentCustomer';
import { addPerson } from '../samples/addPerson';
import type { Situation } from '../server/Family';
import { admitAgent } from '../services/agency';

const DAY_S = 24 * 3600;

export const situation: Situation = {
  name: 'a restricted customer',
  start: (world) => {
    const agent = admitAgent(world, addPerson(world, 'An agent'));
    const customer = agentCustomer({ agentId: agent.id });
    agentCustomersIn(world).push(customer);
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
  },
};
