import { Card, formatUgx, PriceSummary, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { itemsTotal } from '../../cart/line/cartTotal';
import { partCheckNotice } from '../../cart/line/partNotices';
import { Closable } from '../Closable';
import { merchantDeliveryPrice } from '../delivery/merchantDeliveryPrice';
import { isDelivery, isMerchantDelivery } from '../model/checkoutChoices';
import type { CheckoutFacts, OrderProgress } from '../model/checkoutFacts';
import { checkoutTotal, NO_AMOUNT } from '../model/checkoutTotal';
import { PricingRows } from '../pricing/PricingRows';
import { cheaperWay, isDear } from '../receiving/cheaperWay';
import type { Checkout } from '../useCheckout';
import { SummaryLine } from './SummaryLine';

interface SummaryCardProps {
  checkout: Checkout;
  progress: OrderProgress;
}

const TITLES = { food: 'Your food order', parts: 'Check what you are buying' };

/** What is bought, and what it costs with its delivery. */
export function SummaryCard({ checkout, progress }: SummaryCardProps) {
  const { kind, choices, quote, lastQuote } = checkout;
  const items = checkout.cart?.items ?? [];
  const policies = new Set(items.flatMap(({ returnPolicy }) => returnPolicy?.disclosure || []));
  // While the next price is read, the reasons for the last one stay. If there is no price, they go.
  const priced = checkout.quoteRead.isError ? quote : lastQuote;
  const factors = isDelivery(choices) && kind !== 'food' && kind !== 'health' && priced?.factors_line;
  const cheaper = useCheaperWay(checkout);
  return (
    <Card>
      <Stack gap={2}>
        <Stack gap={1}>
          <ThemedText variant="subheading" accessibilityRole="header">
            {kind === 'food' || kind === 'parts' ? TITLES[kind] : 'Order summary'}
          </ThemedText>
          {kind === 'food' && <ThemedText tone="muted">{items[0]?.merchantBusinessName}</ThemedText>}
        </Stack>
        {items.map((item) => (
          <SummaryLine
            key={item.cart_item_id}
            item={item}
            kind={kind}
            isElsewhere={items.some(
              (one) => one.productName === item.productName && one.merchantId !== item.merchantId,
            )}
          />
        ))}
        <PriceSummary lines={[{ label: 'Items', value: formatUgx(itemsTotal(items)) }]} />
        {[...policies].map((policy) => (
          <ThemedText key={policy} variant="caption" tone="muted">
            {policy}
          </ThemedText>
        ))}
        {kind === 'parts' && <ThemedText variant="bodySmall">{partCheckNotice()}</ThemedText>}
        <PricingRows pricing={checkout.pricing} />
        <PriceSummary
          lines={deliveryLines(checkout, cheaper)}
          note={
            factors && (
              <Closable isClosed={!quote}>
                <ThemedText variant="caption" tone="muted">
                  {factors}
                </ThemedText>
              </Closable>
            )
          }
          total={{ label: 'Total', value: checkoutTotal(checkout, progress), testID: 'checkout-total' }}
        />
      </Stack>
    </Card>
  );
}

/** As high as the words about a cheaper way are on a phone. */
const ROOM = '\u00a0\n\u00a0';

/**
 * While a new price is read, the words about a cheaper way stay as they were. Where they may still come, their room is
 * kept, also if they never do: the page would jump.
 */
function useCheaperWay(checkout: Checkout): string | undefined {
  const { choices, places, quoteRead, pickupQuote } = checkout;
  const now = cheaperWay(checkout);
  const [shown, show] = useState(now);
  const isReading = places.nearby === 'finding' || quoteRead.isFetching || pickupQuote.isFetching;
  if (!isReading && shown !== now) show(now);
  return choices.mode === 'DOOR' ? (shown ?? (isDear(checkout) ? ROOM : undefined)) : undefined;
}

function deliveryPrice({ choices, quote, reads }: CheckoutFacts): string {
  if (!quote) return reads.quote.isFetching ? 'Calculating…' : NO_AMOUNT;
  if (!isMerchantDelivery(choices)) return formatUgx(quote.delivery_total);
  const offer = quote.merchant_provided_delivery;
  return offer?.available ? merchantDeliveryPrice(offer.delivery_total) : 'Not available';
}

/** What the delivery adds to the price; nothing if the customer collects from the merchant. */
function deliveryLines({ lastQuote, ...facts }: Checkout, cheaper?: string) {
  const { choices, quote } = facts;
  if (!isDelivery(choices)) return [];
  const price = deliveryPrice(facts);
  const free = isMerchantDelivery(choices) ? 0 : (lastQuote?.merchant_free_delivery?.total ?? 0);
  const saved = quote ? { value: `-${formatUgx(free)}`, saving: true } : { value: price };
  return [
    { label: 'Delivery', hint: cheaper, value: price, testID: 'checkout-delivery' },
    ...(Number(free) > 0 ? [{ label: 'Free delivery from the merchant', ...saved }] : []),
  ];
}
