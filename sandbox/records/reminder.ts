/*
 * Keeps a list of reminders for each customer of a world and builds new reminders from defaults
 * that the given fields replace.
 */
import { stateOf } from '../server/World';
import { newId } from './newId';

/** A reminder, in the form in which clients read it. */
export interface Reminder {
  reminder_id: string;
  trigger_type: string;
  target_date: string | null;
  threshold_value: number | null;
  merchant_product_id?: string;
  note?: string;
  status: string;
}

/** By customer. */
const remindersIn = stateOf(() => new Map<string, Reminder[]>());

/**
 * A customer without reminders gets an empty list, which is stored before it is returned, so
 * whatever a caller pushes onto it stays.
 */
export function remindersOf(world: Parameters<typeof remindersIn>[0], customerId: string): Reminder[] {
  const reminders = remindersIn(world).get(customerId) ?? [];
  remindersIn(world).set(customerId, reminders);
  return reminders;
}

export const reminder = (fields: Partial<Reminder> = {}): Reminder => ({
  reminder_id: newId('reminder'),
  trigger_type: 'DATE',
  target_date: null,
  threshold_value: null,
  status: 'ACTIVE',
  ...fields,
});
