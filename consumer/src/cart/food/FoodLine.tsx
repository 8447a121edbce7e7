/*
 * Draws one meal of the cart with its photo, choices, price and controls. Nothing is changed here:
 * the stepper reports to `change`, which may be followed by further taps, while "Remove" gets
 * `changeNow`, which marks its change as final. With 2 pieces at 1500, the large figure is 3000
 * and the small one 1500 each.
 */
import { Card, FittingText, formatUgx, QuantityStepper, Row, ThemedText } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import type { CartItem } from '../../api/calls/cart';
import type { CartChanges } from '../changes/useCartChanges';
import { CartPhoto } from '../line/CartPhoto';
import { lineTotal } from '../line/cartTotal';
import { choicesLine } from '../line/choicesLine';
import { lineName } from '../line/lineName';
import { RemoveLine } from '../RemoveLine';

/** A meal with its choices. */
export function FoodLine({ item, changes }: { item: CartItem; changes: CartChanges }) {
  const { cart_item_id: id, productName, quantity, price_at_add, foodPhotoUrl, productPhotoUrl } = item;
  // Shuts stepper and "Remove" together: when the lines are shut, when this line is already being
  // removed, or while its offer is being added. An ordinary change on its way doesn't shut a
  // meal's line.
  const disabled = changes.isDisabled(item);
  // Empty when nothing was chosen; the check below then leaves out the caption.
  const choices = choicesLine(item);
  return (
    <Card testID={`cart-item-${id}`}>
      <View style={styles.line}>
        <CartPhoto uri={foodPhotoUrl ?? productPhotoUrl} size={88} missing="No food photo" />
        <View style={styles.texts}>
          <ThemedText variant="subheading">{productName}</ThemedText>
          {choices !== '' && (
            <ThemedText variant="caption" tone="muted" testID={`cart-item-choices-${id}`}>
              {choices}
            </ThemedText>
          )}
          <FittingText variant="numeric">{formatUgx(lineTotal(item))}</FittingText>
          <ThemedText variant="caption" tone="muted">{`${formatUgx(price_at_add)} each`}</ThemedText>
        </View>
      </View>
      <Row gap={3} wrap style={styles.controls}>
        <QuantityStepper
          value={quantity}
          itemLabel={lineName(item)}
          disabled={disabled}
          onChange={(next) => changes.change(item, next)}
          valueTestID={`cart-item-qty-${id}`}
        />
        <RemoveLine item={item} disabled={disabled} changeNow={changes.changeNow} />
      </Row>
    </Card>
  );
}

/**
 * `flex: 1` gives the texts the width that is left beside the photo.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 2 },
  controls: { marginTop: 12 },
});
