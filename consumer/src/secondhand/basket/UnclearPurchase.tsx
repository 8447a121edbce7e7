/*
 * Shows a purchase that failed and what is known about its order, and offers three ways on: send
 * the same purchase again, open the orders, or look for the order and, if there is none, read the
 * prices anew. It takes its state from usePurchase and keeps none itself.
 */
import { Button, Card, InlineAlert, IntoView, Stack, ThemedText } from '@marevo/ui';
import type { UsedPurchase } from './usePurchase';

interface UnclearPurchaseProps {
  purchase: UsedPurchase;
  online: boolean;
}

/** Ways to learn what became of a purchase that got no answer. */
export function UnclearPurchase({ purchase, online }: UnclearPurchaseProps) {
  const { unclear, running, retry, openOrders, reviewAgain } = purchase;
  if (!unclear) return null;
  // Here running is 'pay', 'look' or the id of a thing being removed. Each of them blocks the
  // three buttons, so no second piece of work starts from here meanwhile.
  const isBusy = running !== undefined;
  return (
    <IntoView key={unclear.failure}>
      <Card>
        <Stack gap={3}>
          <InlineAlert tone="alert" title={unclear.titles.join(', ')}>
            {unclear.failure}
          </InlineAlert>
          <ThemedText>
            {unclear.isUnclear
              ? 'Check whether your order was created. Retrying this purchase will not create another order.'
              : running === 'pay'
                ? 'Your order is still being sent.'
                : 'No order was created.'}
          </ThemedText>
          <Button block loading={running === 'pay'} disabled={!online || isBusy || !retry} onPress={retry}>
            Check and retry purchase
          </Button>
          <Button block variant="secondary" disabled={isBusy} onPress={openOrders}>
            My orders
          </Button>
          <Button block variant="secondary" disabled={!online || isBusy} onPress={reviewAgain}>
            Review prices again
          </Button>
        </Stack>
      </Card>
    </IntoView>
  );
}
