import { formatDateTime, formatDeadline } from '@marevo/ui';
import type { OrderPackage } from '../../records/orders/orderPackages';
import { toldDelays } from '../../records/orders/packageJourney';
import { joined } from '../../texts/joined';

const AFTER_AN_ATTEMPT = ['DELIVERY_ATTEMPTED', 'RETRY_SCHEDULED', 'HELD_AT_STATION'];

/** Why a parcel goes no further for now: a delivery that failed, and what keeps it back. */
export function parcelStops({ status, last_attempt, hold }: OrderPackage): string[] {
  const attempt =
    last_attempt &&
    AFTER_AN_ATTEMPT.includes(status) &&
    joined(
      [`Delivery attempted ${formatDateTime(last_attempt.at)}.`, last_attempt.reason, last_attempt.next_step],
      ' ',
    );
  const wait = hold && joined([hold.reason, hold.your_action, hold.next_step], ' ');
  return [attempt, wait].filter((text) => typeof text === 'string');
}

/** What the customer should know about a parcel now: what has stopped it, and how to collect it. */
export function parcelNews(parcel: OrderPackage): string[] {
  const { collection } = parcel;
  const collect =
    collection &&
    joined([collection.how, collection.collect_by && `Collect by ${formatDeadline(collection.collect_by)}.`], ' ');
  return [...parcelStops(parcel), ...(collect ? [collect] : [])];
}

/** Whether a parcel can be collected, is late or has stopped, so that nobody should have to look for it. */
export function hasNews(parcel: OrderPackage): boolean {
  const { status, tracking, journey } = parcel;
  return Boolean(
    status === 'READY_FOR_COLLECTION' ||
      parcelStops(parcel).length ||
      tracking?.delay ||
      tracking?.freshness.state === 'OVERDUE' ||
      journey?.estimate.unavailable ||
      journey?.missed_dispatches.length ||
      (journey && toldDelays(journey).length),
  );
}
