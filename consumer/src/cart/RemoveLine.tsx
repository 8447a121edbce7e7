import { Button } from '@marevo/ui';
import type { CartItem } from '../api/calls/cart';
import type { CartChanges } from './changes/useCartChanges';
import { lineName } from './line/lineName';

interface RemoveLineProps extends Pick<CartChanges, 'changeNow'> {
  item: CartItem;
  disabled: boolean;
}

/** Takes a line out of the cart. */
export const RemoveLine = ({ item, disabled, changeNow }: RemoveLineProps) => (
  <Button
    variant="secondary"
    size="sm"
    icon="trash"
    accessibilityLabel={`Remove ${lineName(item)}`}
    disabled={disabled}
    testID={`cart-remove-${item.cart_item_id}`}
    onPress={() => changeNow(item, 0)}
  >
    Remove
  </Button>
);
