import { memoryOf } from '../records/customerMemory';
import { remindersOf } from '../records/reminder';
import { savedThingsOf } from '../records/savedThings';
import type { Shopper } from '../records/shopper';
import type { Family } from '../server/Family';
import { conversationsOf } from '../services/assistant/conversations';
import { ownRoutes } from '../services/shopping/customerRoutes';
import { forgetCustomer } from '../services/shopping/forgetCustomer';
import { missionsOf } from '../services/shoppingAssistant/missions';

const PREFERENCES: [field: keyof Shopper['preferences'], label: string][] = [
  ['preferred_brands', 'Preferred brands'],
  ['preferred_sizes', 'Preferred sizes'],
  ['budget_min', 'Lowest budget'],
  ['budget_max', 'Highest budget'],
  ['fulfillment_preference', 'Usually prefers'],
];

const stated = ({ preferences }: Shopper) =>
  PREFERENCES.filter(([field]) => preferences[field]?.length).map(([field, label]) => ({
    id: field,
    type: 'preference',
    label,
    value: preferences[field],
    evidence: {},
    is_new: false,
  }));

/** What the assistant knows about a customer, and all that is known of them. */
export const family: Family = {
  base: '/consumer/agent',
  signedIn: ownRoutes({
    'GET /memory': ({ world }, customer) => {
      const { personalizes, habits } = memoryOf(world, customer.customerId);
      return {
        personalization_enabled: personalizes,
        new_inferred_count: habits.filter(({ is_new }) => is_new).length,
        items: [...stated(customer), ...habits.map((habit) => ({ ...habit, type: 'inferred' }))],
      };
    },
    'POST /memory/seen': ({ world }, { customerId }) => {
      for (const habit of memoryOf(world, customerId).habits) habit.is_new = false;
    },
    'DELETE /memory/inferred/:habit': ({ world, params }, { customerId }) => {
      const memory = memoryOf(world, customerId);
      memory.habits = memory.habits.filter(({ id }) => id !== params.habit);
    },
    'PATCH /personalization': ({ world, body }, { customerId }) => {
      const memory = memoryOf(world, customerId);
      memory.personalizes = body.enabled === true;
      return { personalization_enabled: memory.personalizes };
    },
    'GET /export': ({ world }, customer) => ({
      profile: { name: customer.name, phone: customer.phone },
      preferences: customer.preferences,
      saved_items: savedThingsOf(world, customer.customerId).items,
      reminders: remindersOf(world, customer.customerId),
      missions: missionsOf(world, customer),
      noticed: memoryOf(world, customer.customerId).habits,
      assistant: conversationsOf(world, customer.customerId).map(({ label, messages }) => ({ label, messages })),
    }),
    'DELETE /memory': ({ world }, customer) => forgetCustomer(world, customer),
  }),
};
