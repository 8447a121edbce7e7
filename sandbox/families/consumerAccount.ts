import { type AccountStatus, accountStatus, accountStatusIn } from '../records/accountStatus';
import { sessionsIn } from '../records/session';
import type { Shopper } from '../records/shopper';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { openCase } from '../services/chat/supportCase';
import { customerRoutes, ownRoutes } from '../services/shopping/customerRoutes';
import { forgetCustomer } from '../services/shopping/forgetCustomer';

function statusOf(world: World, { customerId }: Shopper): AccountStatus {
  const known = accountStatusIn(world).get(customerId) ?? accountStatus();
  accountStatusIn(world).set(customerId, known);
  return known;
}

/** The customer's orders and payments stay, without their name. */
function deleteAccount(world: World, customer: Shopper): void {
  forgetCustomer(world, customer);
  Object.assign(customer, { name: 'Deleted customer', phone: null, places: [], deliverTo: null });
  const sessions = sessionsIn(world);
  sessions.splice(0, sessions.length, ...sessions.filter(({ actor }) => actor.id !== customer.customerId));
}

/** What limits a customer's account, and what Marevo asks of its owner. */
export const family: Family = {
  base: '/consumer/account',
  signedIn: {
    ...ownRoutes({ 'DELETE /': ({ world }, customer) => deleteAccount(world, customer) }),
    ...customerRoutes({
      'GET /status': ({ world }, customer) => statusOf(world, customer),
      'POST /restrictions/:restriction/review': ({ world, params, body }, customer) => {
        const found = statusOf(world, customer).restrictions.find((one) => one.restriction_id === params.restriction);
        if (!found) throw new Refusal(404, 'This restriction has been lifted.');
        if (found.review_requested_at) throw new Refusal(409, 'You have asked for a review already.');
        const asked = `Please review this: "${found.message}" ${text(body.message)}`.trim();
        const { id } = openCase(world, customer, { text: asked, subject: 'A review of a restriction' });
        Object.assign(found, { review_requested_at: world.timeIn(0), review_support_case_id: id });
        return found;
      },
      'POST /verifications/:verification/submit': ({ world, params }, customer) => {
        const found = statusOf(world, customer).verifications.find(
          (one) => one.verification_id === params.verification,
        );
        if (!found?.can_submit) throw new Refusal(409, 'This verification cannot be started now.');
        const next_step = 'Answer the call from Marevo, with your national ID at hand.';
        Object.assign(found, {
          status: 'PENDING',
          can_submit: false,
          attempts_left: found.attempts_left - 1,
          next_step,
        });
        return found;
      },
    }),
  },
};
