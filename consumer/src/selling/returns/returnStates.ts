/*
 * Turns the state strings of returns and uncollected items into labels and into the yes or no
 * answers by which lists and cards filter.
 */
import { lookUp } from '@marevo/ui';
import type { SellerReturn, UncollectedItem } from '../../api/calls/sellerReturns';

/** The states of returns that need nothing more from anybody. */
const CLOSED_RETURN_STATES = [
  'SELLER_COLLECTED',
  'HANDOVER_EXPIRED',
  'RETURN_CANCELLED',
  'REFUND_COMPLETED',
  'SECOND_HANDOVER_COMPLETED',
];

/**
 * States without an entry, such as `REFUND_COMPLETED`, fall back to the general text in
 * `returnLabel`.
 */
const SELLER_RETURN_STATE_LABEL = {
  RETURN_REQUESTED: 'Buyer requested a return',
  RECEIVED_AT_RETURN_POINT: 'Buyer handed it in',
  IN_RETURN_TRANSPORT: 'Coming back to you',
  AT_ORIGIN_PUDO: 'Ready at your pickup point',
  UNCLAIMED: 'Collection deadline passed',
  SELLER_COLLECTED: 'You collected it',
  HANDOVER_EXPIRED: 'Return expired',
  RETURN_CANCELLED: 'Return cancelled',
};

export const returnLabel = ({ state }: SellerReturn): string =>
  lookUp(SELLER_RETURN_STATE_LABEL, state) ?? 'Check return status';

/**
 * A state that the list above doesn't know counts as open, so such a return stays visible without
 * asking for completed ones.
 */
export const isOpenReturn = ({ state }: SellerReturn): boolean => !CLOSED_RETURN_STATES.includes(state);

/** Whether the thing waits at its seller's pickup point. */
export const isBack = ({ state }: SellerReturn): boolean => ['AT_ORIGIN_PUDO', 'UNCLAIMED'].includes(state);

export const isWaiting = ({ state }: UncollectedItem): boolean => state !== 'SELLER_RECEIVED';
