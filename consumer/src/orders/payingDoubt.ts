import { formatDateTime } from '@marevo/ui';
import {
  CLOSED_LINE_STATES,
  type OrderLine,
  type OrderRecipient,
  type OrderRecord,
} from '../records/orders/orderRecord';
import { joined } from '../texts/joined';
import { arrivalText } from '../texts/windowText';
import type { PinState } from './lost/usePinState';

interface Doubts {
  /** The text about a chosen time that has passed. */
  late?: string;
  /** The text about the customer's request to cancel the order, or a part of it. */
  cancelled?: string;
  pin: PinState;
  isBoughtAgain: boolean;
  /** What was bought again is no longer in the cart, but ordered. */
  isOrderedAgain?: boolean;
  /** An earlier payment of it may still go through. */
  mayBePaidYet: boolean;
  /** Who was to receive it in its customer's place. */
  recipient?: OrderRecipient | null;
}

/** What there is to say of the PIN, and what to do. While the PIN is awaited and once it is here, both fit one line. */
const PIN_TEXTS: Record<PinState, readonly [news: string, advice: string]> = {
  here: ['', ''],
  awaited: ['Wait for the PIN.', 'It is on its way.'],
  sought: ['Wait for the PIN.', 'It may still come.'],
  arrived: ['The PIN is here.', 'You can pay now.'],
  lost: [
    'The PIN of this order is not on this phone.',
    'If no other phone has it, order the same again instead of paying. Choose its place again.',
  ],
};

const ALL_CANCELLED = 'You asked to cancel this order.';
const PART_CANCELLED = 'You asked to cancel a part of this order.';
const STILL_INCLUDED = 'To pay without it, come back later: the amount includes it until Marevo approves that.';

const againNews = ({ isOrderedAgain }: Doubts): string =>
  isOrderedAgain ? 'You ordered the same again' : 'You put the same into the cart again';

/** Takes the place of all advice to order again: people who followed that might pay twice. */
export const CHECK_EARLIER_PAYMENT =
  'An earlier payment may still go through. Check it first, and do not order the same again until it is known.';

/** What to do about an order whose goods were put into the cart again. */
function againAdvice(doubts: Doubts): string {
  const { cancelled, pin } = doubts;
  if (cancelled === ALL_CANCELLED) return `${againNews(doubts)}: do not pay this one.`;
  const advice = `Pay this order only if you want both${pin === 'lost' ? ', and never without its PIN' : ''}.`;
  return joined([cancelled && STILL_INCLUDED, `${againNews(doubts)}.`, advice], ' ');
}

/**
 * What to do about an order that an earlier payment may still pay. Empty if the customer has no reason to order again.
 */
function earlierPaymentAdvice(doubts: Doubts): string {
  const { cancelled, pin, isBoughtAgain } = doubts;
  if (!cancelled && !isBoughtAgain && pin !== 'lost') return '';
  const isAllCancelled = cancelled === ALL_CANCELLED;
  const news = isBoughtAgain
    ? `${againNews(doubts)}${isAllCancelled ? ': do not pay this one' : ''}.`
    : isAllCancelled && 'Paying does not take that back.';
  return joined([news, CHECK_EARLIER_PAYMENT], ' ');
}

/** Nobody can collect the order, or all of it is cancelled. If only a part is, the rest may still be paid. */
export const isAgainstPaying = ({ cancelled, pin }: Pick<Doubts, 'cancelled' | 'pin'>): boolean =>
  pin === 'lost' || cancelled === ALL_CANCELLED;

/** What speaks against paying an order, and what to do instead. */
export function payingDoubt(doubts: Doubts): string {
  const { late, cancelled, pin, isBoughtAgain, mayBePaidYet, recipient } = doubts;
  const [news, pinAdvice] = PIN_TEXTS[pin];
  // If only a part is cancelled, the rest may still be paid, and needs its PIN.
  const isPinMissed = pin === 'lost' && cancelled !== ALL_CANCELLED;
  const receiver = joined([recipient?.name, recipient?.phone], ', ');
  const advice =
    (mayBePaidYet && earlierPaymentAdvice(doubts)) ||
    (isBoughtAgain && againAdvice(doubts)) ||
    (isPinMissed && joined([pinAdvice, receiver && `Enter its recipient again, too: ${receiver}.`], ' ')) ||
    (cancelled === PART_CANCELLED && `${STILL_INCLUDED} If you want it after all, order it again.`) ||
    (cancelled && 'Paying does not take that back: if you still want it, order it again.') ||
    pinAdvice ||
    (late && 'Pay only if it is still wanted.');
  return joined([late, cancelled, (isPinMissed || !cancelled) && news, advice], ' ');
}

/** Whether the customer has asked to cancel an unpaid order, or a part of it. */
export function cancelDoubt(lines: readonly OrderLine[], isAsked: (line: OrderLine) => boolean): string | undefined {
  const open = lines.filter(({ line_state }) => !CLOSED_LINE_STATES.has(line_state));
  const asked = open.filter(isAsked);
  if (asked.length === 0) return undefined;
  return asked.length < open.length ? PART_CANCELLED : ALL_CANCELLED;
}

/** Whether the time is over at which an unpaid order was to come. */
export function timeDoubt({ order }: OrderRecord, now: number): string | undefined {
  const { delivery_timing: timing, delivery_scheduled_for: earliest, delivery_window_end: latest } = order;
  if (timing === 'ASAP' || !earliest || Date.parse(latest ?? earliest) > now) return undefined;
  return `The chosen time has passed: ${latest ? arrivalText({ earliest, latest }) : formatDateTime(earliest)}.`;
}
