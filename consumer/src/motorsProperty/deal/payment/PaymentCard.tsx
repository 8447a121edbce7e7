import { Button, Card, InlineAlert, IntoView, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { getDealPayment } from '../../../api/calls/assetDeals';
import { PayBitByBitPreview } from '../../../payments/instalments/PayBitByBitPreview';
import type { AssetDealPayment } from '../../../records/assets/AssetDeal';
import { usePolledQuery } from '../../../shared/usePolledQuery';
import { motorPaymentLabel } from '../../dealWords/dealPayment';
import type { DealProps } from '../useDeal';
import { ChecksBeforePaying } from './ChecksBeforePaying';
import { PayPanel } from './PayPanel';
import { SentPaymentNotice } from './SentPaymentNotice';
import { UnreadablePayment } from './UnreadablePayment';
import { useDealPayment } from './useDealPayment';
import { useDealPaymentChoice } from './useDealPaymentChoice';

const isOpen = ({ state }: AssetDealPayment) => ['CREATED', 'PENDING', 'REQUIRES_ACTION'].includes(state);

/** Where the buyer's payment stands, and the ways to make it. */
export function PaymentCard({ deal }: DealProps) {
  const { dealId, kind, isBuyer, isOver, isCalledOff, hasPayment, record, offer, ready, panel, toggle } = deal;
  const payment = useDealPayment(deal);
  const choice = useDealPaymentChoice(deal);
  // Only here: the hooks above forget what the phone has kept of a payment.
  if (isCalledOff && !hasPayment) return null;
  const { latestPayment, canPay, version } = record;
  const open = latestPayment && isOpen(latestPayment) ? latestPayment : undefined;
  const isUnreadable = payment.memory.isError && !payment.sent;
  const isClosedToAll = !isOver && !record.dispute && !open && offer.paymentState === 'CREATED';
  const isUnpaid = !isOver && offer.settlementState === 'NOT_ELIGIBLE' && offer.paymentState !== 'CAPTURED';
  return (
    <>
      <Card style={styles.card}>
        <ThemedText variant="heading">{motorPaymentLabel(open?.state ?? offer.paymentState)}</ThemedText>
        {!isBuyer && isUnpaid && (
          <ThemedText>{`Keep the ${kind.noun} and its papers until "Payment confirmed" stands here.`}</ThemedText>
        )}
        {open && (
          <ThemedText>
            Do not start another payment. Marevo checks the payment provider before confirming payment.
          </ThemedText>
        )}
        {open && open.state !== 'CREATED' && <PaymentNews dealId={dealId} payment={open} />}
        {isBuyer && open?.rail === 'CARD' && open.state !== 'CREATED' && (
          <Button block disabled={!ready} loading={deal.running === 'card'} onPress={payment.reopen}>
            Open secure card page
          </Button>
        )}
        {isBuyer && isClosedToAll && !offer.payInApp && (
          <InlineAlert tone="warning">
            Payment is not available through Marevo at present. Do not send money directly to the seller.
          </InlineAlert>
        )}
        {isBuyer && canPay && payment.sent && <SentPaymentNotice deal={deal} payment={payment} sent={payment.sent} />}
        {isBuyer && canPay && isUnreadable && <UnreadablePayment {...payment.memory} />}
        {isBuyer && canPay && !payment.sent && !isUnreadable && (
          <>
            <ThemedText>Available payment methods depend on the amount. Never pay the seller directly.</ThemedText>
            {choice.methods.length > 0 ? (
              panel !== 'PAY' && (
                <>
                  <ChecksBeforePaying deal={deal} />
                  <Button
                    block
                    disabled={!ready || payment.memory.isPending}
                    onPress={() => {
                      choice.forgetReview();
                      toggle('PAY');
                    }}
                  >
                    Choose how to pay
                  </Button>
                </>
              )
            ) : (
              <ThemedText>No payment method is currently available for this amount. Ask Marevo for help.</ThemedText>
            )}
            {panel === 'PAY' && (
              <IntoView>
                <PayPanel deal={deal} payment={payment} choice={choice} />
              </IntoView>
            )}
          </>
        )}
      </Card>
      {isBuyer && canPay && !open && (
        <PayBitByBitPreview
          path="asset-deal"
          source={dealId}
          revision={[version, offer.agreedPrice, offer.currency].join(' ')}
          ready={deal.isCurrent}
        />
      )}
    </>
  );
}

/** The provider may know more of a payment than the deal shows. */
function PaymentNews({ dealId, payment }: { dealId: string; payment: AssetDealPayment }) {
  const { data } = usePolledQuery({
    queryKey: ['motor-payment', dealId, payment.id],
    queryFn: () => getDealPayment(dealId, payment.id),
  });
  if (!data || data.state === payment.state) return null;
  return <InlineAlert tone="warning">Payment update received. Refresh status.</InlineAlert>;
}

const styles = StyleSheet.create({ card: { gap: 12 } });
