/*
 * Clears one customer's preferences, habits, reminders, saved things, missions and assistant
 * conversations. What is kept per customer is reset or emptied whole, while lists that the world
 * keeps for everybody lose only this customer's entries.
 */
import { assistantConversationsIn } from '../../records/assistantConversation';
import { memoryOf } from '../../records/customerMemory';
import { missionsIn } from '../../records/mission';
import { remindersOf } from '../../records/reminder';
import { savedThingsOf } from '../../records/savedThings';
import { type Shopper, shopper } from '../../records/shopper';
import type { World } from '../../server/World';

/** Deletes what a customer told Marevo, and what Marevo noticed about them. Orders and payments stay. */
export function forgetCustomer(world: World, customer: Shopper): void {
  const { customerId } = customer;
  // A fresh record supplies the default preferences; the customer's other fields stay as they are.
  customer.preferences = shopper({ customerId }).preferences;
  memoryOf(world, customerId).habits = [];
  remindersOf(world, customerId).length = 0;
  savedThingsOf(world, customerId).items = [];
  dropWhere(missionsIn(world), (one) => one.customerId === customerId);
  dropWhere(assistantConversationsIn(world), ({ owner }) => owner === customerId);
}

function dropWhere<One>(list: One[], test: (one: One) => boolean): void {
  const kept = list.filter((one) => !test(one));
  // The list is changed in place, since a new array would leave the world's own list untouched.
  list.splice(0, list.length, ...kept);
}
