import type { Order } from '../../records/order';

/** Nobody carries it: its customer goes to the shop. */
export const isCollectedAtShop = ({ fulfilment, stationId, isSecondHand }: Order): boolean =>
  fulfilment === 'PICKUP' && !stationId && !isSecondHand;
