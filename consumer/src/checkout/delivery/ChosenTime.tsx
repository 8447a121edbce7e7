import { formatUgx, ThemedText } from '@marevo/ui';
import { joined } from '../../texts/joined';
import { customerPays } from '../model/customerPays';
import type { Checkout } from '../useCheckout';
import { serviceHint } from './ServiceOptions';
import { AFTER_HOURS } from './TimingOptions';

/**
 * While the delivery options are folded away, says in their words when the order comes, and why that costs more. If the
 * merchant could bring it, too, it also names the price of Marevo's delivery.
 */
export function ChosenTime({ checkout: { quote, choices, isRefused } }: { checkout: Checkout }) {
  if (!quote || isRefused || choices.byMerchant) return null;
  const timing = quote.timing_options?.find((one) => one.timing === choices.timing);
  const service = quote.service_options?.find((one) => one.service === choices.service);
  const isEstimated = Boolean(service?.estimate?.earliest);
  const price =
    quote.merchant_provided_delivery?.available &&
    service &&
    `${service.label}: ${formatUgx(customerPays(service.delivery_total, quote))}`;
  const text = joined(
    [timing?.after_hours && AFTER_HOURS, isEstimated && service && serviceHint(service), price],
    '\n',
  );
  return (
    text !== '' && (
      <ThemedText variant="bodySmall" tone="muted">
        {text}
      </ThemedText>
    )
  );
}
