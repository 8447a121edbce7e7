import type { OrderView } from '../detail/orderView';

interface OrderProblemsProps {
  view: OrderView;
}

/** Refunds, and the report of a problem with the whole order. */
export const OrderProblems = (_: OrderProblemsProps) => null;
