import type { CartItem } from '../api/calls/cart';
import type { CartContents } from './changes/cartContents';
import type { CartChanges } from './changes/useCartChanges';

export interface CartViewProps {
  /** With the quantities that were tapped last. */
  items: readonly CartItem[];
  /** Grows with each change of the cart. */
  version?: number;
  contents: CartContents;
  changes: CartChanges;
}
