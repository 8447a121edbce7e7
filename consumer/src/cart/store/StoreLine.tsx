/*
 * Draws one line of the cart: photo, name, total, facts to check, and the controls for its
 * quantity. The texts come from `storeLineFacts`; changes leave through `change` for steps that
 * may be followed by more, and through `changeNow` for removal and the build editor. The component
 * is memoised, so it is drawn again only when one of its props is a different value or object.
 * Whether a number is being typed is held by the parent and arrives as `typed`, which also decides
 * between the editor and the button that opens it.
 */
import {
  AmountBeside,
  Badge,
  FittingText,
  formatUgx,
  IntoView,
  QuantityStepper,
  Row,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CartItem } from '../../api/calls/cart';
import type { CartChanges } from '../changes/useCartChanges';
import { CartPhoto } from '../line/CartPhoto';
import { lineTotal } from '../line/cartTotal';
import { lineName } from '../line/lineName';
import { RemoveLine } from '../RemoveLine';
import { BuildQuantity, BuildQuantityEditor, type QuantityEditor } from './BuildQuantity';
import { type LineFact, storeLineFacts } from './storeLineFacts';

interface StoreLineProps extends Pick<CartChanges, 'busy' | 'change' | 'changeNow'> {
  item: CartItem;
  /**
   * Speaks of the whole cart, not of this item: an ordinary item beside a build still gets the
   * stepper, but also "Remove" at quantity 1.
   */
  cartHasPartsOrBuild: boolean;
  disabled: boolean;
  /**
   * Compared by identity in `memo`. The parent makes a new one only when another line, or none, is
   * being edited.
   */
  editor: QuantityEditor;
  /** The quantity that is being typed for this line. */
  typed?: string;
}

/** An item with all that its buyer should check, and its quantity. */
export const StoreLine = memo(function StoreLine(props: StoreLineProps) {
  const { item, cartHasPartsOrBuild, disabled, busy, change, changeNow, editor, typed } = props;
  const { cart_item_id: id, productName, quantity, conditionLabel } = item;
  // Both conditions count: a `build_purchase` in a cart not marked as having parts or a build is
  // drawn like ordinary goods. The `in` test comes first because not every kind of item need have
  // the field.
  const isBuild = cartHasPartsOrBuild && 'build_purchase' in item && item.build_purchase !== undefined;
  // One quantity control is shown at a time: the editor, the button that opens it, or the stepper.
  // In an ordinary cart "Remove" appears from 2 pieces on; at 1, going below the minimum on the
  // stepper sends 0 through `changeNow`, which takes the line out. Facts are keyed by their text,
  // so two facts without `beside` must not read the same.
  return (
    <View testID={`cart-item-${id}`} style={disabled && styles.disabled}>
      <View style={styles.line}>
        {(isBuild || item.motors_purchase || item.health_purchase) && (
          <CartPhoto uri={item.productPhotoUrl} size={72} missing="No product photo" />
        )}
        <Stack gap={1} style={styles.texts}>
          <AmountBeside amount={<FittingText variant="numeric">{formatUgx(lineTotal(item))}</FittingText>}>
            <ThemedText variant="subheading">{productName}</ThemedText>
          </AmountBeside>
          {conditionLabel && conditionLabel !== 'New' ? <Badge tone="warning">{conditionLabel}</Badge> : null}
          {storeLineFacts(item, cartHasPartsOrBuild).map(({ beside, ...fact }) =>
            beside ? (
              <AmountBeside key={beside} amount={<Fact text={beside} />}>
                {fact.text !== '' && <Fact {...fact} />}
              </AmountBeside>
            ) : (
              <Fact key={fact.text} {...fact} />
            ),
          )}
        </Stack>
      </View>
      {isBuild && typed !== undefined && (
        <View style={styles.editor}>
          <IntoView>
            <BuildQuantityEditor
              item={item}
              typed={typed}
              disabled={disabled}
              busy={busy}
              changeNow={changeNow}
              editor={editor}
            />
          </IntoView>
        </View>
      )}
      <Row gap={2} wrap style={styles.controls}>
        {isBuild && typed === undefined && <BuildQuantity item={item} disabled={disabled} editor={editor} />}
        {!isBuild && (
          <QuantityStepper
            value={quantity}
            itemLabel={lineName(item)}
            disabled={disabled}
            onChange={(next) => change(item, next)}
            onBelowMin={() => changeNow(item, 0)}
            valueTestID={`cart-item-qty-${id}`}
          />
        )}
        {(cartHasPartsOrBuild || quantity > 1) && <RemoveLine item={item} disabled={disabled} changeNow={changeNow} />}
      </Row>
    </View>
  );
});

/**
 * Leaves `beside` undrawn: the caller splits it off and draws it as a `Fact` of its own, without
 * the test ID.
 */
const Fact = ({ text, testID }: LineFact) => (
  <ThemedText variant="caption" tone="muted" testID={testID}>
    {text}
  </ThemedText>
);

/**
 * `texts` takes the width that the photo leaves, or the full width where there is no photo.
 */
const styles = StyleSheet.create({
  disabled: { opacity: 0.6 },
  line: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1 },
  editor: { marginTop: 12 },
  controls: { marginTop: 12 },
});
