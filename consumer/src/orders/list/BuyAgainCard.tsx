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
  TOKENS,
  useHasChanged,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { getPurchaseHistory, type PurchaseHistory } from '../../api/calls/orders';
import { listingVariantsQuery } from '../../product/offerDetails/listingVariants';
import { productDetailQuery } from '../../product/productDetailQuery';
import { withVariant } from '../../texts/withVariant';
import { useBuyUsual, usualOffer } from './useBuyUsual';

/** What the customer usually buys, with one tap into the cart. */
export function BuyAgainCard() {
  const { data } = useQuery({ queryKey: ['purchase-history'], queryFn: () => getPurchaseHistory(), retry: false });
  const { busy, outcome, buy } = useBuyUsual();
  const usual = data?.usual;
  const { data: detail } = useQuery({ ...productDetailQuery(usual?.product_id ?? ''), enabled: Boolean(usual) });
  const offerId = usual ? (usualOffer(detail, usual) ?? usual).merchant_product_id : undefined;
  const variants = useQuery({ ...listingVariantsQuery(offerId ?? ''), enabled: Boolean(detail && offerId) });
  // Not shown without a name, size and colour: nobody buys what they can't tell apart.
  const isShown = usual !== undefined && detail !== undefined && !variants.isLoading;
  const hasComeLate = useHasChanged(isShown);
  if (!usual || !detail || !isShown) return null;
  const variant = Object.values(variants.data?.current.options ?? {}).join(' · ');
  // People beside the phone read the list, too: it names no medicine.
  const name = detail.health_detail ? 'Health product' : withVariant(detail.product?.name ?? '', variant);
  const { purchase_count: count, currently_available: isAvailable } = usual;
  const lastPrice = lastPriceOf(data);
  const lastPaid = lastPrice ? ` · Last paid ${formatUgx(lastPrice)} (may have changed)` : '';
  const isAdded = outcome.state === 'added';
  return (
    <>
      <Card>
        <Stack gap={3}>
          <Row align="flex-start">
            <View style={styles.name}>
              <ThemedText variant="label">{name}</ThemedText>
            </View>
            <Button
              size="sm"
              variant="secondary"
              icon="rotate"
              loading={busy}
              disabled={!isAvailable || isAdded}
              onPress={() => buy(usual, offerId)}
              style={styles.button}
            >
              {isAdded ? 'Added to cart' : busy ? 'Checking current price…' : 'Buy again'}
            </Button>
          </Row>
          <ThemedText variant="bodySmall" tone="muted">
            {`Your usual — bought ${countOf(count, 'time')}${lastPaid}`}
          </ThemedText>
          {!isAvailable && <InlineAlert tone="alert">This seller is no longer available for this item.</InlineAlert>}
          {outcome.state === 'failed' && <AnswerAlert tone="alert">{outcome.problem}</AnswerAlert>}
        </Stack>
      </Card>
      {/* May come after the list of orders and push it away: a tap would open another order than the one aimed at. */}
      <TapShield forNewcomer={hasComeLate} />
    </>
  );
}

/** What the usual thing cost the last time. */
function lastPriceOf({ usual, purchases }: PurchaseHistory): string | undefined {
  const same = (purchases ?? []).filter(
    ({ product_id, merchant_id }) => product_id === usual?.product_id && merchant_id === usual?.merchant_id,
  );
  return same.sort((a, b) => Date.parse(b.purchased_at) - Date.parse(a.purchased_at))[0]?.unit_price;
}

const styles = StyleSheet.create({
  // Keeps the name level with its button, even while that says "Checking current price…" on two lines.
  name: { flex: 1, minHeight: TOKENS.touchTarget, justifyContent: 'center' },
  button: { maxWidth: '50%' },
});
