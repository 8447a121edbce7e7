import {
  AnswerAlert,
  Button,
  Card,
  errorMessage,
  formatUgx,
  InlineAlert,
  Row,
  Stack,
  TapShield,
  TextInput,
  ThemedText,
  useReplacing,
} from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { applyPromoCode, removePromoCode } from '../../api/calls/cart';
import type { CartPricing } from '../../records/checkout/cartPricing';
import { appliedCodes, isApplied, mostCodes } from './discounts';
import { useCartPriceChange } from './useCartPriceChange';
import { useTypedDiscounts } from './useTypedDiscounts';

interface PromoCodeBoxProps {
  pricing?: CartPricing;
  /** The key of the cart that the pricing is for. */
  cartKey: string;
}

/** The promo codes of the cart: those in use, and a field for one more. */
export function PromoCodeBox({ pricing, cartKey }: PromoCodeBoxProps) {
  const { values, change: type } = useTypedDiscounts();
  const { running, busy, problem, change } = useCartPriceChange(cartKey);
  const applied = appliedCodes(pricing);
  const most = mostCodes(pricing);
  const code = values.code.trim();
  const [added, setAdded] = useState('');
  // Whether the code in the field was refused, or typed earlier: the next one then replaces it.
  const [isStanding, setStanding] = useState(true);
  const field = useReplacing({
    value: values.code,
    isStanding,
    onChangeText: (typed) => {
      setStanding(false);
      type({ code: typed });
    },
  });

  const apply = () => {
    setStanding(true);
    void change('apply', {
      send: () => applyPromoCode(code),
      isDone: (now) => isApplied(code, now),
      problemOf: (error) => errorMessage(error, 'This promo code could not be applied.'),
      onDone: () => {
        type({ code: '' });
        setAdded(code);
      },
    });
  };
  const remove = (dropped: string) =>
    void change('remove', {
      send: () => removePromoCode(dropped),
      isDone: (now) => !isApplied(dropped, now),
      problemOf: (error) => errorMessage(error, 'Could not remove the promo code.'),
    });

  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading">Promo code</ThemedText>
        {applied.map((promotion) => (
          <Row key={promotion.code}>
            <View style={styles.grow}>
              <ThemedText
                variant="subheading"
                accessibilityLiveRegion={isApplied(added, { promotions: [promotion] }) ? 'polite' : 'none'}
              >
                {`${promotion.code} · −${formatUgx(promotion.discount_amount)}`}
              </ThemedText>
              <ThemedText variant="caption" tone="muted">
                {`${promotion.name}. ${promotion.validity}. Discount given by the merchant.`}
              </ThemedText>
            </View>
            <Button
              size="sm"
              variant="secondary"
              accessibilityLabel={`Remove ${promotion.code}`}
              loading={running === 'remove'}
              disabled={busy}
              onPress={() => remove(promotion.code)}
            >
              Remove
            </Button>
          </Row>
        ))}
        {applied.length < most ? (
          <Row align="flex-end">
            <View style={styles.grow}>
              <TextInput
                label={applied.length > 0 ? 'Add another promo code' : 'Enter a promo code'}
                autoCapitalize="characters"
                autoCorrect={false}
                {...field}
              />
            </View>
            <Button variant="secondary" loading={running === 'apply'} disabled={!code || busy} onPress={apply}>
              Apply
            </Button>
          </Row>
        ) : (
          <ThemedText variant="caption" tone="muted">
            {limitText(most)}
          </ThemedText>
        )}
        {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
        {(pricing?.removed_promotions ?? []).map(({ code: gone, message }) => (
          <InlineAlert key={gone} tone="alert">
            {`${gone}: ${message} It was removed from your order.`}
          </InlineAlert>
        ))}
        <TapShield key={applied.length} />
      </Stack>
    </Card>
  );
}

const limitText = (most: number) =>
  most === 1
    ? 'One promo code can be used on this order. Remove it to use a different one.'
    : `${most} promo codes can be used on this order. Remove one to use a different one.`;

const styles = StyleSheet.create({ grow: { flex: 1 } });
