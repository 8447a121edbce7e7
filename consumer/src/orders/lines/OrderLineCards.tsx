import type { OrderView } from '../detail/orderView';

interface OrderLineCardsProps {
  view: OrderView;
}

/** What each shop sends, with its state. */
export const OrderLineCards = (_: OrderLineCardsProps) => null;
