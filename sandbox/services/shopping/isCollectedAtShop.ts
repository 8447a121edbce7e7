import type { Order } from '../../records/order';

/** Whether the customer fetches an order at the shop, so that nobody carries it. */
export const isCollectedAtShop = ({ fulfilment, stationId, isSecondHand }: Order): boolean =>
  fulfilment === 'PICKUP' && !stationId && !isSecondHand;
