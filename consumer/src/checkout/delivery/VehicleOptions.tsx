import { ChoiceCard, formatUgx, ThemedText } from '@marevo/ui';
import { isPartsOrBuild } from '../../cart/cartKind';
import { customerPays } from '../model/customerPays';
import type { Checkout } from '../useCheckout';
import { OptionGroup } from './OptionGroup';

/** The vehicles that can carry the order, each with its price. */
export function VehicleOptions({
  checkout: { kind, optionsQuote, areOptionsOld, choices, choose, missed },
}: {
  checkout: Checkout;
}) {
  if (!optionsQuote?.vehicle_options?.length) return null;
  return (
    <OptionGroup
      title={isPartsOrBuild(kind) ? 'Choose a delivery price' : 'Delivery option'}
      taps={missed.vehicle}
      isClosed={areOptionsOld}
    >
      {isPartsOrBuild(kind) && (
        <ThemedText variant="bodySmall" tone="muted">
          These vehicles can carry your order within the configured limits.
        </ThemedText>
      )}
      {optionsQuote.vehicle_options.map(({ preference, label, delivery_total }) => (
        <ChoiceCard
          key={preference}
          icon="truck"
          label={label}
          trailing={formatUgx(customerPays(delivery_total, optionsQuote))}
          selected={preference === choices.vehicle}
          onPress={() => choose({ type: 'set', change: { vehicle: preference, isForLoad: true } })}
        />
      ))}
    </OptionGroup>
  );
}
