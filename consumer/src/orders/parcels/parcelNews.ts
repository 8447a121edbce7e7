import { formatDateTime } from '@marevo/ui';
import type { OrderPackage } from '../../records/orders/orderPackages';

const AFTER_AN_ATTEMPT = ['DELIVERY_ATTEMPTED', 'RETRY_SCHEDULED', 'HELD_AT_STATION'];

const sentences = (...texts: (string | null | undefined)[]) => texts.filter(Boolean).join(' ');

/** What the customer should know about a parcel now: a failed delivery, why it waits, how to collect it. */
export function parcelNews({ status, last_attempt, hold, collection }: OrderPackage): string[] {
  const attempt =
    last_attempt &&
    AFTER_AN_ATTEMPT.includes(status) &&
    sentences(`Delivery attempted ${formatDateTime(last_attempt.at)}.`, last_attempt.reason, last_attempt.next_step);
  const wait = hold && sentences(hold.reason, hold.your_action, hold.next_step);
  const collect =
    collection &&
    sentences(collection.how, collection.collect_by && `Collect by ${formatDateTime(collection.collect_by)}.`);
  return [attempt, wait, collect].filter((text) => typeof text === 'string');
}
