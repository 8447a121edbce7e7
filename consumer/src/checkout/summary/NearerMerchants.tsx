import { AnswerAlert, Button, Card, formatUgx, Stack, ThemedText, TOKENS } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { isPartsOrBuild } from '../../cart/cartKind';
import { canOfferCheckoutAlternative } from '../../cart/line/healthLines';
import { lineName } from '../../cart/line/lineName';
import type { NearerAlternative } from '../../records/checkout/deliveryQuote';
import { Closable } from '../Closable';
import { isDelivery } from '../model/checkoutChoices';
import type { Checkout } from '../useCheckout';
import type { NearerMerchant } from './useNearerMerchant';

interface NearerMerchantsProps {
  checkout: Checkout;
  change: NearerMerchant;
  disabled: boolean;
}

/** The same items from merchants that are nearer to the others: one delivery fewer. */
export function NearerMerchants({ checkout, change, disabled }: NearerMerchantsProps) {
  const { kind, choices, quote, lastQuote, cart } = checkout;
  const { busy, problem, switchTo } = change;
  const items = cart?.items ?? [];
  const isOffered = kind !== 'food' && !isPartsOrBuild(kind) && isDelivery(choices);
  const nearer = (isOffered && lastQuote ? lastQuote.nearer_alternatives : []).filter((one) =>
    canOfferCheckoutAlternative(items, one.current_merchant_product_id),
  );
  if (nearer.length === 0 && !problem) return null;

  const nameOf = (one: Pick<NearerAlternative, 'current_merchant_product_id'>) => {
    const item = items.find(({ merchant_product_id }) => merchant_product_id === one.current_merchant_product_id);
    return item ? lineName(item) : 'This item';
  };
  const text = ({ why, ...one }: NearerAlternative) => {
    const place = why === 'IN_CART' ? 'at a merchant already in your order' : 'at a merchant near the others';
    return `${nameOf(one)}: ${formatUgx(one.alternative_price)} ${place} (now ${formatUgx(one.current_price)})`;
  };

  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading">Same item from a nearer merchant</ThemedText>
        {nearer.length > 0 && (
          <ThemedText variant="bodySmall" tone="muted">
            Delivery may cost less from there, even where the item costs more.
          </ThemedText>
        )}
        {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
        {nearer.map((one) => (
          <Closable key={one.current_merchant_product_id} isClosed={!quote} style={styles.item}>
            <ThemedText>{text(one)}</ThemedText>
            <Button
              variant="secondary"
              size="sm"
              disabled={busy || disabled}
              onPress={() => void switchTo(one, nameOf(one))}
            >
              Switch to the nearer merchant
            </Button>
          </Closable>
        ))}
      </Stack>
    </Card>
  );
}

const styles = StyleSheet.create({ item: { gap: TOKENS.space[2] } });
