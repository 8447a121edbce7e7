import { formatDeadline, type OrderState, serverNow } from '@marevo/ui';
import type { EstimateWindow } from '../../records/orders/estimateWindow';
import type { OrderPackage } from '../../records/orders/orderPackages';
import { type OrderPickup, pickupStage } from '../../records/orders/orderPickup';
import type { OrderLine } from '../../records/orders/orderRecord';
import type { OrderTracking, TrackedParcel } from '../../records/orders/orderTracking';
import { closedText } from '../../records/orders/packageStation';
import { joined } from '../../texts/joined';
import { arrivalText, windowText } from '../../texts/windowText';
import { addressBeside } from '../addressBeside';
import { orderPhase } from '../orderPhase';
import { parcelStops } from '../parcels/parcelNews';

/** What is known of what one shop sends, beside its state. */
export interface PartNews {
  /** Where it waits for the customer, or when it should come. */
  time?: string;
  /** What is unusual, such as a delay. */
  why?: string;
  /** The last moment to collect it. */
  until?: string;
  /**
   * Shown only without a `why`: the pickup point that the goods are on their way to, or that the parts of the order
   * arrive separately.
   */
  goesTo?: string;
}

/** What other parts of the page have read of the order. */
interface Told {
  tracking?: OrderTracking | null;
  packages?: readonly OrderPackage[] | null;
  pickups?: readonly OrderPickup[] | null;
  /** All of the order is from this shop. */
  isOnlyOne: boolean;
  /** The customer has asked to cancel it, and nobody has decided yet. */
  isToBeCancelled: boolean;
}

/** Somebody has yet to bring it. */
const TO_COME: ReadonlySet<string> = new Set([
  'NEW',
  'MERCHANT_NOTIFIED',
  'MERCHANT_ACCEPTED',
  'PREPARING',
  'READY',
  'AWAITING_RIDER_ASSIGNMENT',
  'RIDER_ASSIGNED',
  'PICKED_UP',
  'OUT_FOR_DELIVERY',
  'REDELIVERY_SCHEDULED',
] satisfies OrderState[]);

/** The customer has yet to get it, and nothing has gone wrong. */
export const isExpected = (state: string): boolean => state === 'READY_FOR_PICKUP' || TO_COME.has(state);

/** The news of a part that was paid. */
export function partNews(line: OrderLine, told: Told): PartNews {
  const { tracking, packages, pickups, isOnlyOne, isToBeCancelled } = told;
  if (isToBeCancelled && isExpected(line.line_state)) return { why: 'Cancellation requested.' };
  const shop = line.merchant?.business_name;
  const isFromShop = ({ merchant }: { merchant?: string | null }) => isOnlyOne || (!!merchant && merchant === shop);
  const sent = packages?.filter(isFromShop) ?? [];
  const tracked = tracking?.parcels?.find((one) => !one.finished && isFromShop(one));
  const isApart = tracking?.arrives_separately === true;
  const news = atShop(line) ?? atPickupPoint(line, sent, pickups) ?? toCome(line, sent, { tracked, isApart });
  // A parcel without a shop may be from any shop that has yet to deliver, unless that shop's own parcels are known.
  const mayBeSent = sent.length === 0 && orderPhase(line.line_state) !== 'past';
  const nobodys = mayBeSent ? packages?.filter(({ merchant }) => !merchant) : undefined;
  return { ...news, why: stopsText(sent, sent.length > 1) || stopsText(nobodys ?? [], true) || news.why };
}

function stopsText(sent: readonly OrderPackage[], isNamed: boolean): string {
  const texts = sent.map((parcel) => {
    const text = parcelStops(parcel).join(' ');
    return text && isNamed ? `${parcel.label}: ${text}` : text;
  });
  return joined(texts, ' ');
}

function atShop({ line_state, merchant, fulfillmentGroup }: OrderLine): PartNews | undefined {
  const shop = merchant?.business_name;
  // If the goods are brought, the address only says where the rider fetches them.
  const address = fulfillmentGroup?.type === 'PICKUP' && fulfillmentGroup.pickup_address;
  if (line_state !== 'READY_FOR_PICKUP' || !address) return undefined;
  return { time: `Collect at ${joined([shop, addressBeside(shop, address)], ', ')}` };
}

function atPickupPoint(
  { line_state }: OrderLine,
  sent: readonly OrderPackage[],
  pickups: Told['pickups'],
): PartNews | undefined {
  const waiting = sent.filter(({ collection, station }) => isExpected(line_state) && collection && station);
  const [station] = waiting.flatMap((one) => one.station ?? []);
  if (!station) return undefined;
  const deadlines = waiting.map(({ collection }) => collection?.collect_by);
  const pickup = pickups?.find(({ stationId }) => stationId === station.station.id);
  // On the last day, the parcel still waits. The card of the pickup point, below the PIN, says so, too.
  const isKept = pickup && pickupStage(pickup, serverNow()) === 'waiting';
  if (!isKept && deadlines.every(isOver)) {
    return {
      time: 'Going back to the merchant',
      why: `It had to be collected by ${formatDeadline(earliest(deadlines))}.`,
    };
  }
  const time = `Collect at ${station.station.name}`;
  const closed = closedText(station);
  return closed ? { time, why: closed } : { time, until: earliest(deadlines.filter((one) => !isOver(one))) };
}

interface Tracked {
  tracked?: TrackedParcel;
  /** The parts of the order arrive separately. */
  isApart: boolean;
}

function toCome({ line_state }: OrderLine, sent: readonly OrderPackage[], { tracked, isApart }: Tracked): PartNews {
  const underWay = sent.filter(isUnderWay);
  // Goods that are there need no estimate any more.
  if (!TO_COME.has(line_state) || (sent.length > 0 && underWay.length === 0)) return {};
  // After a delivery that failed, its delay and its estimate say nothing of the next one.
  const isNextTry = line_state === 'REDELIVERY_SCHEDULED';
  const delay = isNextTry ? undefined : underWay.find((one) => one.tracking?.delay)?.tracking?.delay;
  const { estimate, late } = tracked ?? {};
  const isOld = isNextTry && (late || underWay.some((one) => one.last_attempt));
  const first = estimate?.earliest && estimate.latest && !isOld ? estimate : undefined;
  const changed = [delay?.updated_estimate, ...underWay.map(changedTime)].find(arrivalText);
  const window = changed ?? first;
  const isLate = late && isOver(window?.latest ?? window?.earliest);
  const [point] = underWay.flatMap(({ station }) => station?.station ?? []);
  // A time that spans two days takes the line below, too.
  const hasRoom = window && !isLate && arrivalText(window) !== windowText(window);
  return {
    time: window && `${changed ? 'New estimate' : 'Estimated'}: ${arrivalText(window)}${isLate ? ' · late' : ''}`,
    why: delay?.reason,
    goesTo: point ? `To ${point.name}` : isApart && hasRoom ? 'Its parts arrive separately.' : undefined,
  };
}

/** Neither handed over, nor at its pickup point, be it kept back there or not. */
const isUnderWay = ({ status, collection, estimate }: OrderPackage) =>
  status !== 'HELD_AT_STATION' && !collection && !estimate?.actual_at;

/** The current estimate, unless it is still the one from the checkout, or from before a delivery that failed. */
function changedTime({ estimate, last_attempt }: OrderPackage): EstimateWindow | null | undefined {
  const { current, at_checkout } = estimate ?? {};
  const begins = Date.parse(current?.earliest ?? current?.latest ?? '');
  const isFromBefore = last_attempt && begins < Date.parse(last_attempt.at);
  return isFromBefore || arrivalText(current) === arrivalText(at_checkout) ? undefined : current;
}

const isOver = (time?: string | null) => !!time && Date.parse(time) <= serverNow();

export const earliest = (times: readonly (string | null | undefined)[]): string | undefined =>
  times.flatMap((time) => time ?? []).sort((a, b) => Date.parse(a) - Date.parse(b))[0];
