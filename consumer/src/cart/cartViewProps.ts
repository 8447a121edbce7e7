import type { CartItem } from '../api/calls/cart';
import type { CartRegime } from './cartRegime';
import type { CartChanges } from './useCartChanges';

export interface CartViewProps {
  /** With the quantities that were tapped last. */
  items: readonly CartItem[];
  /** Grows with each change of the cart. */
  version?: number;
  regime: CartRegime;
  changes: CartChanges;
}
