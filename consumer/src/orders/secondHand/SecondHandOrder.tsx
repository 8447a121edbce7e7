import type { OrderView } from '../detail/orderView';

interface SecondHandOrderProps {
  view: OrderView;
}

/** An order of things bought from people. */
export const SecondHandOrder = (_: SecondHandOrderProps) => null;
