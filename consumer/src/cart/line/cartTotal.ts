import { hundredths } from '@marevo/ui/hundredths';
import type { CartItem } from '../../api/calls/cart';

/** What some pieces of an item cost, in shillings. */
export const lineTotal = ({ price_at_add, quantity }: CartItem): number => (hundredths(price_at_add) * quantity) / 100;

export const itemsTotal = (items: readonly CartItem[] | null | undefined): number =>
  (items ?? []).reduce((cents, item) => cents + hundredths(lineTotal(item)), 0) / 100;
