import { Button, Section, SectionBoundary } from '@marevo/ui';
import { memo } from 'react';
import { OrderReviews } from '../../product/reviews/OrderReviews';
import type { OrderLine } from '../../records/orders/orderRecord';
import { OrderHelp0157 } from '../help/OrderHelp0157';
import { OrderPricingSection } from '../pricing/OrderPricingSection';
import { OrderPrivacy0155 } from '../privacy/OrderPrivacy0155';
import { OrderReturnsSection } from '../returns/OrderReturnsSection';
import { OrderTrust0154 } from '../trust/OrderTrust0154';
import { BelowTheFold } from './BelowTheFold';
import type { NextStep } from './nextStep';
import { isPartDone, type OrderView } from './orderView';
import { useMoreDetails } from './useMoreDetails';

/** The deliveries of an order by their group. */
const deliveriesOf = (lines: readonly OrderLine[]) =>
  lines.flatMap(({ fulfillment_group_id: id, fulfillmentGroup, merchant }) =>
    id && fulfillmentGroup?.type === 'DELIVERY' ? [{ id, label: merchant?.business_name ?? 'Delivery' }] : [],
  );

interface MoreOrderDetailsProps {
  view: OrderView;
  /** The next step: its part stands at the top of the page, and is left out here. */
  step: NextStep | undefined;
}

/** Returns, and what is seldom needed behind a button. */
export const MoreOrderDetails = memo(({ view, step }: MoreOrderDetailsProps) => {
  const { orderId, record, isHealthOnly, partItemIds } = view;
  const { open, toggle } = useMoreDetails(orderId);
  const lines = record.lines.map((line) => ({
    order_line_id: line.order_line_id,
    merchant_name: line.merchant?.business_name,
    line_subtotal: line.line_subtotal,
    isToCome: !isPartDone(line),
  }));
  return (
    <>
      <SectionBoundary>
        <OrderReturnsSection orderId={orderId} healthOnly={isHealthOnly} partItemIds={partItemIds} />
      </SectionBoundary>
      <Button block variant="secondary" expanded={open} onPress={toggle}>
        {open ? 'Hide more details' : 'More order details'}
      </Button>
      {open && (
        <Section
          title="Details, returns and help"
          description="Prices and tax recorded, returns, privacy, delivery help and reviews for this order."
        >
          <BelowTheFold>
            <SectionBoundary>
              <OrderPricingSection orderId={orderId} />
            </SectionBoundary>
            <SectionBoundary>
              <OrderPrivacy0155 orderId={orderId} withoutCancellations />
            </SectionBoundary>
            <SectionBoundary>
              <OrderHelp0157
                orderId={orderId}
                deliveries={deliveriesOf(record.lines)}
                withoutOffers={step === 'decide'}
              />
            </SectionBoundary>
            <SectionBoundary>
              <OrderTrust0154 orderId={orderId} lines={lines} withoutNotices />
            </SectionBoundary>
            {!isHealthOnly && (
              <SectionBoundary>
                <OrderReviews orderId={orderId} />
              </SectionBoundary>
            )}
          </BelowTheFold>
        </Section>
      )}
    </>
  );
});
