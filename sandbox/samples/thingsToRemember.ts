/*
 * Fills one customer's records in the world with preferences, two missions, a talk with the
 * assistant, saved things, reminders and habits. Most of it is pushed onto lists that the world
 * keeps, so a second call for the same customer would add those entries again. The shops and goods
 * named here must already be in the world, because the product cards are built from real offers.
 */
import { assistantConversation, assistantConversationsIn, assistantMessage } from '../records/assistantConversation';
import { memoryOf } from '../records/customerMemory';
import { newId } from '../records/newId';
import { reminder, remindersOf } from '../records/reminder';
import { savedThingsOf } from '../records/savedThings';
import type { World } from '../server/World';
import { saleOf } from '../services/shopping/marketplace';
import { shopperOf } from '../services/shopping/shopperOf';
import { productCard } from '../services/shoppingAssistant/goods';
import { startMission } from '../services/shoppingAssistant/missions';

/** A customer who plans, saves things for later and has told the assistant what they like. */
export function addThingsToRemember(world: World, customerId: string): void {
  const customer = shopperOf(world, customerId);
  // Merges into the existing preferences, so others the customer has are kept. The upper budget is
  // a string here, unlike the budget of a mission below.
  Object.assign(customer.preferences, { preferred_brands: ['Omo', 'Sunlight'], budget_max: '200000' });

  // The paused mission has no budget; the birthday below keeps the status that startMission()
  // gives it.
  startMission(world, customer, { title: 'School opens in February' }).status = 'PAUSED';
  const birthday = startMission(world, customer, { title: 'A birthday for 20 guests', budget: 300_000 });
  // A fixed id in place of the one from startMission(), so that the mission can be addressed by a
  // known name.
  birthday.id = 'birthday';
  birthday.notes = 'Ask Ruth about the cake.';
  // The hidden one stands last on purpose of the slice below, which takes the first two.
  birthday.candidates = [
    { merchant_product_id: 'sugar-1-kg--kasozi', state: 'SAVED' },
    { merchant_product_id: 'super-rice-5-kg--owino', state: 'SAVED' },
    { merchant_product_id: 'steam-iron--kasozi', state: 'HIDDEN' },
  ];

  // Makes a card for each of the three candidates, the hidden one included. The answer shows
  // seen.slice(0, 2), which leaves the steam iron out as long as it stays third.
  const seen = birthday.candidates.map((one) => productCard(world, saleOf(world, one.merchant_product_id)));
  // The question was asked two hours ago, 7200 seconds, and the answer came one second later, so
  // sorting by time keeps them in order.
  const messages = [
    assistantMessage({ text: 'What do 20 guests need?', created_at: world.timeIn(-7200) }),
    assistantMessage({
      text: 'These are a good start.',
      direction: 'OUTBOUND',
      created_at: world.timeIn(-7199),
      blocks: [{ type: 'product_cards', cards: seen.slice(0, 2) }],
    }),
  ];
  assistantConversationsIn(world).push(
    assistantConversation({ owner: customerId, label: 'What do 20 guests need?', messages }),
  );

  // Saved things name a product, without the shop that the offer ids above end in.
  const saved = (product_id: string, quantity: number) => ({ saved_item_id: newId('saved'), product_id, quantity });
  savedThingsOf(world, customerId).items.push(saved('cement-50-kg', 10), saved('steam-iron', 1));

  const rice = { merchant_product_id: 'super-rice-5-kg--owino' };
  // Three kinds of reminder: one for a date, one for a price below 22_000, and one that has
  // already been triggered. The last two watch the same offer of rice.
  remindersOf(world, customerId).push(
    reminder({ target_date: '2027-02-01', note: 'Buy the school shoes.' }),
    reminder({ ...rice, trigger_type: 'PRICE_BELOW', threshold_value: 22_000 }),
    reminder({ ...rice, trigger_type: 'BACK_IN_STOCK', status: 'TRIGGERED' }),
  );

  // The evidence is a set of named counts whose names differ from habit to habit.
  const habit = (label: string, value: string, evidence: Record<string, number>, is_new = false) => ({
    id: newId('habit'),
    label,
    value,
    evidence,
    is_new,
  });
  // The form of the value depends on the label: a product id, a product id with a quantity after a
  // colon (three litres of milk), or a way of delivery. Just the first habit is marked as new.
  memoryOf(world, customerId).habits.push(
    habit('PREFERRED_PRODUCT', 'sugar-1-kg', { bought_in_orders: 6, window_days: 90 }, true),
    habit('TYPICAL_QUANTITY', 'fresh-milk-1-litre:3', { same_quantity_in_orders: 4 }),
    habit('FULFILLMENT_HABIT', 'DELIVERY', { count: 7, of_last: 8 }),
  );
}
