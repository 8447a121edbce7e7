/*
 * Puts the orders in `work.waiting` before the buyer, sends them through `work.prepare` on a yes,
 * and then shows what became of each shop. A failure is told inside the question while that is
 * open, and as an alert of its own afterwards. The last result is kept in `work`, outside this
 * component, so what has been told is tracked to keep an old result from showing again.
 */
import { AnswerAlert, Button, Card, countOf, InlineAlert, IntoView, Stack, ThemedText } from '@marevo/ui';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { WholesaleNavigation } from '../../navigation/WholesaleScreen';
import type { ShopOrderPreparation, StockList } from '../../records/StockList';
import { PageQuestion } from '../../shared/PageQuestion';
import { PREPARATION } from '../StockListWork';
import type { ListWork } from '../useListWork';

/** Asks whether to prepare an order for each shop, and shows what came of it. */
export function ShopOrders({ cart, work }: { cart?: StockList; work: ListWork }) {
  const { waiting, prepared, getTold, noteTold } = work;
  // Read once, when the component mounts. The effect below notes a result as told while it is on
  // screen, so a fresh read on a later render would match `prepared` and hide the card.
  const [toldBefore] = useState(getTold);
  const isInFront = useIsFocused();
  // A result that arrives while another page is in front is not noted, so it still counts as new
  // later.
  useEffect(() => {
    if (isInFront) noteTold(prepared);
  }, [isInFront, prepared, noteTold]);
  // The waiting groups carry only merchant ids, so the names for the question come from the cart.
  // Several items of one shop collapse into one entry.
  const shops = new Map(cart?.items.map(({ wholesaler }) => [wholesaler.merchant_id, wholesaler.business_name]));
  const failure = work.failureAt(PREPARATION);
  const advice =
    failure &&
    `${failure} Check My orders for any order already prepared. Goods moved successfully are no longer in your cart.`;
  // The question checks `isCurrent` and `isFetching` itself, because `work.canChange` is false for
  // as long as orders are waiting and would lock the yes button.
  return (
    <>
      {cart && waiting && (
        <PageQuestion
          title={`Prepare ${countOf(waiting.length, 'shop order')}?`}
          text={`From ${waiting.map((one) => shops.get(one.seller_merchant_id)).join(', ')}. Goods that are successfully moved will leave your cart. Review each shop order and delivery before sending it. No money is paid now.`}
          yes="Prepare orders"
          no="Back to cart"
          disabled={!work.isCurrent || work.read.isFetching}
          busy={work.running === PREPARATION}
          failure={advice}
          onYes={() => work.prepare(cart, waiting)}
          onNo={() => work.ask(undefined)}
        />
      )}
      {!waiting && advice && <AnswerAlert tone="alert">{advice}</AnswerAlert>}
      {prepared && prepared !== toldBefore && (
        <IntoView>
          <PreparedOrders prepared={prepared} />
        </IntoView>
      )}
    </>
  );
}

/**
 * A result without an order id shows its reason, and `||` lets the general sentence replace an
 * empty one too. Goods left out are listed after the shops.
 */
function PreparedOrders({ prepared: { results, excluded } }: { prepared: ShopOrderPreparation }) {
  const navigation = useNavigation<WholesaleNavigation>();
  return (
    <Card>
      <Stack>
        <ThemedText variant="heading">Your shop orders</ThemedText>
        {results.map(({ seller_merchant_id, seller_name, purchase_order_id: id, reason }) => (
          <Stack key={seller_merchant_id} gap={2}>
            <ThemedText variant="subheading">{seller_name}</ThemedText>
            {id ? (
              <Button
                block
                accessibilityLabel={`Review shop order: ${seller_name}`}
                onPress={() => navigation.navigate('PurchaseOrder', { id, side: 'BUYER' })}
              >
                Review shop order
              </Button>
            ) : (
              <InlineAlert tone="warning">{reason || 'Could not prepare this shop order.'}</InlineAlert>
            )}
          </Stack>
        ))}
        {excluded.map(({ wholesale_offer_id, product_name, reason }) => (
          <InlineAlert key={wholesale_offer_id} tone="warning">{`${product_name}. ${reason}`}</InlineAlert>
        ))}
      </Stack>
    </Card>
  );
}
