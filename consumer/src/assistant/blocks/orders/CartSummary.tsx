/*
 * Shows the cart as the assistant sent it in the block: a priced line per item, the subtotal and
 * two ways on. Reviewing goes back to the assistant as an action, while opening the cart is plain
 * navigation.
 */
import { Button, Divider, formatUgx, Icon, Row, Stack, ThemedText } from '@marevo/ui';
import { amountOf, numberOf, recordsOf, textOf } from '../../../records/assistant/blockFields';
import type { BlockProps } from '../BlockContext';
import { PricedLine } from '../PricedLine';

/** What is in the cart. */
export function CartSummary({ block, ctx }: BlockProps) {
  // The subtotal is read from the block and not added up from these lines, so the two agree only
  // if the sender keeps them so. An item without a cart_item_id takes its merchant product id as
  // key. The buttons need a live block and at least one item.
  const items = recordsOf(block.items);
  return (
    <Stack gap={3} testID="block-cart-summary">
      <Row gap={2}>
        <Icon name="cart" size={20} />
        <ThemedText variant="subheading" accessibilityRole="header">
          Your cart
        </ThemedText>
      </Row>
      {items.map((item) => (
        <PricedLine
          key={textOf(item.cart_item_id) || textOf(item.merchant_product_id)}
          text={`${item.quantity} × ${textOf(item.name)} (${textOf(item.merchant_name)})`}
          price={formatUgx(amountOf(item.line_total))}
        />
      ))}
      <Divider />
      <Row justify="space-between">
        <ThemedText variant="subheading">Subtotal</ThemedText>
        <ThemedText variant="subheading">{formatUgx(numberOf(block.subtotal) ?? 0)}</ThemedText>
      </Row>
      {ctx.isLive && items.length > 0 && (
        <Row gap={2} evenButtons>
          <Button disabled={ctx.busy} onPress={() => ctx.sendAction({ type: 'review_cart' })}>
            Review and confirm
          </Button>
          <Button variant="secondary" onPress={ctx.openCart}>
            Open cart
          </Button>
        </Row>
      )}
    </Stack>
  );
}
