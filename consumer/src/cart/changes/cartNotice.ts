import { isOutcomeUnclear } from '@marevo/ui/writes';
import { type LineChange, refusalText } from './lineChange';

export const UNCONFIRMED = 'We could not confirm this change. Check your cart before continuing.';
const EARLIER_UNCONFIRMED = 'We could not confirm an earlier change. Check your cart before continuing.';

/** What went wrong with a change of the cart. */
export type CartNotice = ReturnType<typeof noticeOf>;

/** `isUnclear`: nobody knows what the cart holds. `at`: the same text a second time is a new failure, and comes into view. */
export const noticeOf = (text: string, isUnclear: boolean) => ({ at: Date.now(), text, isUnclear });

/** `earlier`: what the cart told before. */
export function noticeOfFailure(error: unknown, change: LineChange, earlier?: CartNotice): CartNotice {
  if (isOutcomeUnclear(error)) return noticeOf(UNCONFIRMED, true);
  const text = refusalText(error, change);
  // The refusal says nothing of an earlier change that is still unclear.
  return earlier?.isUnclear ? noticeOf(`${text} ${EARLIER_UNCONFIRMED}`, true) : noticeOf(text, false);
}

/**
 * The notice, if it is past once a change has arrived that was tapped while `told` stood there. A refusal that came after
 * that tap is not: nobody has read it yet.
 */
export const pastNotice = (notice?: CartNotice, told?: CartNotice): CartNotice | undefined =>
  notice === told || notice?.text === UNCONFIRMED ? notice : undefined;
