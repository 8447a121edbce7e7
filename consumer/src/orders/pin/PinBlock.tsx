import type { OrderView } from '../detail/orderView';

interface PinBlockProps {
  view: OrderView;
}

/** The PIN that hands an order over, or the way to help when this device has none. */
export const PinBlock = (_: PinBlockProps) => null;
