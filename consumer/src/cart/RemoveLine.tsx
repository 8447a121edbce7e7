import { Button } from '@marevo/ui';
import type { CartItem } from '../api/calls/cart';
import type { CartChanges } from './useCartChanges';

/** Takes a line out of the cart. */
export const RemoveLine = ({ item, changes }: { item: CartItem; changes: CartChanges }) => (
  <Button
    variant="secondary"
    size="sm"
    icon="trash"
    accessibilityLabel={`Remove ${item.productName}`}
    disabled={changes.isDisabled(item)}
    testID={`cart-remove-${item.cart_item_id}`}
    onPress={() => changes.changeNow(item, 0)}
  >
    Remove
  </Button>
);
