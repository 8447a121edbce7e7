/*
 * Offers collection from a PUDO and, only where `offersDirect` allows it, delivery to the
 * customer's location. The selection isn't kept here: a press calls `choose` on the checkout
 * passed in, and the mark follows its `choices.method`, so the two cards are never selected
 * together.
 */
import { Card, ChoiceCard, Stack, ThemedText } from '@marevo/ui';
import type { UsedCheckout } from './useUsedCheckout';

interface DeliveryMethodProps {
  checkout: UsedCheckout;
  disabled: boolean;
}

/** How the things reach the customer. */
export function DeliveryMethod({ checkout: { choices, choose, offersDirect }, disabled }: DeliveryMethodProps) {
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="heading">Delivery method</ThemedText>
        <ChoiceCard
          icon="warehouse"
          label="Collect from PUDO"
          selected={choices.method === 'PUDO'}
          disabled={disabled}
          onPress={() => choose({ method: 'PUDO' })}
        />
        {offersDirect && (
          <ChoiceCard
            icon="home"
            label="Deliver to my location (same city)"
            selected={choices.method === 'DIRECT'}
            disabled={disabled}
            onPress={() => choose({ method: 'DIRECT' })}
          />
        )}
      </Stack>
    </Card>
  );
}
