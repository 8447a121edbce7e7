import {
  AnswerAlert,
  Button,
  Card,
  countOf,
  formatUgx,
  InlineAlert,
  Row,
  Stack,
  TapShield,
  ThemedText,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getPurchaseHistory, type PurchaseHistory } from '../../api/calls/orders';
import { productDetailQuery } from '../../product/productDetailQuery';
import { useBuyUsual } from './useBuyUsual';

/** What the customer usually buys, with one tap into the cart. */
export function BuyAgainCard() {
  const { data } = useQuery({ queryKey: ['purchase-history'], queryFn: () => getPurchaseHistory(), retry: false });
  const { busy, outcome, buy } = useBuyUsual();
  const usual = data?.usual;
  const { data: detail } = useQuery({ ...productDetailQuery(usual?.product_id ?? ''), enabled: Boolean(usual) });
  // Nobody buys what isn't named.
  if (!usual || !detail) return null;
  const { purchase_count: count, currently_available: isAvailable } = usual;
  const lastPrice = lastPriceOf(data);
  const lastPaid = lastPrice ? ` · Last paid ${formatUgx(lastPrice)} (may have changed)` : '';
  const isAdded = outcome.state === 'added';
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="heading">Buy again</ThemedText>
        <ThemedText variant="subheading">{detail.product?.name}</ThemedText>
        <ThemedText>{`Your usual — bought ${countOf(count, 'time')}${lastPaid}`}</ThemedText>
        {!isAvailable && <InlineAlert tone="alert">This seller is no longer available for this item.</InlineAlert>}
        {outcome.state === 'failed' && <AnswerAlert tone="alert">{outcome.problem}</AnswerAlert>}
        <Row>
          <Button
            variant="secondary"
            icon="rotate"
            loading={busy}
            disabled={!isAvailable || isAdded}
            onPress={() => buy(usual)}
          >
            {isAdded ? 'Added to cart' : busy ? 'Checking current price…' : 'Buy again'}
          </Button>
        </Row>
        <TapShield />
      </Stack>
    </Card>
  );
}

/** What the usual thing cost the last time. */
function lastPriceOf({ usual, purchases }: PurchaseHistory): string | undefined {
  const same = (purchases ?? []).filter(
    ({ product_id, merchant_id }) => product_id === usual?.product_id && merchant_id === usual?.merchant_id,
  );
  return same.sort((a, b) => Date.parse(b.purchased_at) - Date.parse(a.purchased_at))[0]?.unit_price;
}
