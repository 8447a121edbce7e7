/*
 * Puts the reasons for and against an offer into words and lists them under two headings.
 */
import { type OfferReason, reasonText, tradeOffText } from '../../texts/offerReasons';
import { Lines } from './Lines';

/**
 * Reasons without a text are dropped. If none is left, Lines draws no heading either.
 */
const known = (texts: (string | null)[]) => texts.filter((text) => text !== null);

/** What speaks for an offer, and what against it. */
export const ReasonLines = ({ reasons, tradeOffs }: { reasons: OfferReason[]; tradeOffs: OfferReason[] }) => (
  <>
    <Lines heading="Why this" lines={known(reasons.map(reasonText))} />
    <Lines heading="Trade-offs" lines={known(tradeOffs.map(tradeOffText))} />
  </>
);
