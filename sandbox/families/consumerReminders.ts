import { remindersOf } from '../records/reminder';
import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { ownRoutes } from '../services/shopping/customerRoutes';
import { tellReminders } from '../services/shoppingAssistant/reminders';

/** What the assistant will remind a customer of. */
export const family: Family = {
  base: '/consumer/reminders',
  signedIn: ownRoutes({
    'GET /': ({ world }, customer) => {
      tellReminders(world, customer);
      return { reminders: remindersOf(world, customer.customerId) };
    },
    'POST /:reminder/cancel': ({ world, params }, { customerId }) => {
      const found = remindersOf(world, customerId).find((one) => one.reminder_id === params.reminder);
      if (found?.status !== 'ACTIVE') throw new Refusal(409, 'This reminder no longer waits.');
      found.status = 'CANCELLED';
    },
  }),
};
