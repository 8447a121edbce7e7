/*
 * Shows the cart shop by shop, with a button that asks about an order for one shop, and a last
 * section that asks about all shops at once. The goods are grouped first, and a group becomes an
 * order only if each of its items is ready. Nothing is sent from here: the buttons hand their
 * orders to `work.ask`, which holds them until the buyer has answered.
 */
import { Button, countOf, formatUgx, InlineAlert, Section, Stack, ThemedText } from '@marevo/ui';
import type { ShopOrderGroup, StockList } from '../../records/StockList';
import { canMove, toGroup } from '../readyToOrder';
import { ShopGoods } from '../ShopGoods';
import { groupListItems } from '../stockListRules';
import type { ListWork } from '../useListWork';

const FILLING = 'Adding goods to your cart…';

interface CartProps {
  cart?: StockList;
  work: ListWork;
  /** Absent for agents. */
  onFindGoods?: () => void;
}

/** The goods by shop. Each shop gets an order of its own, one by one or all at once. */
export function Cart({ cart, work, onFindGoods }: CartProps) {
  // Covers a missing cart as well as an empty one. While goods are on their way, the filling text
  // takes the place of "empty".
  if (!cart?.items.length) {
    return (
      <>
        <ThemedText tone="muted">{work.isFilling ? FILLING : 'Your cart is empty.'}</ThemedText>
        {onFindGoods && (
          <Button block onPress={onFindGoods}>
            Find goods
          </Button>
        )}
      </>
    );
  }
  // One item that can't be bought leaves `order` undefined, so a shop is never ordered in part and
  // its button stays disabled.
  const shops = groupListItems(cart.items).map((items) => ({
    items,
    order: canMove(items) ? toGroup(items) : undefined,
  }));
  // A missing order flattens to nothing: three shops with one blocked give two orders.
  const orders = shops.flatMap(({ order }) => order ?? []);
  return (
    <>
      <ThemedText tone="muted">
        {work.isFilling ? FILLING : `${countOf(cart.items.length, 'product')} · ${countOf(shops.length, 'shop')}`}
      </ThemedText>
      {shops.map(({ items, order }) => (
        <ShopGoods key={items[0]?.wholesaler.merchant_id} list={cart} items={items} work={work}>
          {work.isEditor && (
            <Button
              block
              about={items[0]?.wholesaler.business_name}
              disabled={!work.canChange || !order}
              onPress={() => work.ask(order && [order])}
            >
              Prepare this shop order
            </Button>
          )}
        </ShopGoods>
      ))}
      <AllShops cart={cart} work={work} shops={shops.length} orders={orders} />
    </>
  );
}

interface AllShopsProps {
  cart: StockList;
  work: ListWork;
  shops: number;
  /** The orders of the shops whose goods can all be bought. */
  orders: ShopOrderGroup[];
}

function AllShops({ cart, work, shops, orders }: AllShopsProps) {
  // `Number` keeps this a sum, as `+` would join amounts held as text. With no totals it is 0.
  const total = Object.values(cart.estimated_goods_totals).reduce((sum, amount) => sum + Number(amount), 0);
  // Two orders for three shops means that one is blocked: the button for all is disabled, and the
  // warning offers to prepare the others separately.
  const isReady = orders.length === shops;
  return (
    <Section title="Goods from all shops">
      <Stack gap={1}>
        <ThemedText variant="heading" accessibilityRole="text">
          {work.hasChanges ? '…' : formatUgx(total)}
        </ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          Only priced goods. Delivery is added later. Each shop has its own order and payment.
        </ThemedText>
      </Stack>
      {!isReady && (
        <InlineAlert tone="warning">
          {orders.length > 0
            ? 'Fix unavailable goods or prepare the other shops separately.'
            : 'Fix unavailable goods.'}
        </InlineAlert>
      )}
      {shops > 1 && work.isEditor && (
        <Button block disabled={!work.canChange || !isReady} onPress={() => work.ask(orders)}>
          Prepare all shop orders
        </Button>
      )}
    </Section>
  );
}
