/*
 * Draws one card with the moves a shop can still make on an order, or nothing when there are none.
 * saleSteps derives from the order which moves are open, and useSaleWrites turns a press into a
 * request judged against the version on screen. Answers go through RapidOrderDecision, while
 * dispatch and delivery have their own buttons here. These writes share one busy state, so a
 * running one locks the others.
 */
import {
  AnswerAlert,
  Button,
  Card,
  formatDeadline,
  formatUgx,
  InlineAlert,
  PinInput,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { useState } from 'react';
import { useMerchantNavigation } from '../../navigation/MerchantNavigation';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { RapidOrderDecision } from './RapidOrderDecision';
import { saleSteps } from './saleSteps';
import { type SaleQuery, useSaleWrites } from './useSaleWrites';

interface SellerActionsProps {
  order: WholesalePurchaseOrder;
  /**
   * Must be the read that `order` came from: useSaleWrites compares the version of `order` with
   * the one in later answers of this query.
   */
  query: SaleQuery;
  /**
   * Locks the whole card, including the PIN field and the button to the order's page. Those two
   * stay usable while a write runs, because they look at `disabled` alone and not at isClosed.
   */
  disabled: boolean;
}

/** A shop answers an order, and says that its goods were sent and handed over. */
export function SellerActions({ order: po, query, disabled }: SellerActionsProps) {
  const sale = useSaleWrites(po, query);
  const menus = useMerchantNavigation();
  // The confirm button opens at exactly four characters. forgetPin compares the field with the PIN
  // of the render in which the button was pressed, so digits typed since then survive a refusal.
  const [pin, setPin] = useState('');
  const steps = saleSteps(po);
  // maySend and mayDeliver are never both true, since they need the lifecycles READY_FOR_DISPATCH
  // and DISPATCHED. Either one turns the handover button into the secondary one.
  const { decision, handover, maySend, mayDeliver } = steps;
  // An open decision is an object and a handover label is text, so both count as true here. A
  // DELIVERED order that the shop did not carry and that has neither of the can_ flags gives only
  // false and undefined, hence no card. The hooks stay above this return because React needs the
  // same hooks on each render.
  if (!Object.values(steps).some(Boolean)) return null;

  const isClosed = disabled || sale.busy;
  /** Empties the field after a wrong PIN: the second of two quick taps would count as one more wrong try. */
  const forgetPin = () => setPin((now) => (now === pin ? '' : now));
  // A dispatch failure goes before a delivery failure. A failed answer is missing here because it
  // is handed to RapidOrderDecision as its own `failure`.
  const failure = sale.failureOf('dispatch') ?? sale.failureOf('deliver');
  // Not the locked fee: that is the buyer's, and 0 where the shop pays.
  const fee = Number(po.delivery.quoted_fee);
  // Both texts that name the amount test fee > 0, which 0 and NaN fail. The cost line is then left
  // out and the question reads "Pay the delivery fee?", while the answers stay on offer.
  return (
    <Card>
      <Stack gap={3}>
        {steps.isOver && (
          <InlineAlert>
            This order cannot be accepted again. Ask the buyer to use "Buy these goods again". The old invoice and any
            payment or refund stay in the order history.
          </InlineAlert>
        )}
        {decision && (
          <>
            {decision.mayAccept && (
              <Note text={`${reviewText(po)}Accepting reserves the stock and asks the buyer to pay in full.`} />
            )}
            {decision.mayAccept && decision.paysDelivery && fee > 0 && (
              <ThemedText>{`Accepting costs you the delivery fee of ${formatUgx(fee)}.`}</ThemedText>
            )}
            <RapidOrderDecision
              testPrefix="po"
              disabled={isClosed}
              failure={sale.failureOf('decide')}
              forgetFailure={sale.forgetOutcome}
              accept={decision.mayAccept ? sale.accept : undefined}
              alternativeAccept={
                decision.mayPayDelivery
                  ? {
                      label: 'Accept and pay the delivery fee for the buyer',
                      question: {
                        title: `Pay the delivery fee${fee > 0 ? ` of ${formatUgx(fee)}` : ''}?`,
                        text: 'It is taken from your proceeds of this order.',
                        yes: 'Accept and pay',
                      },
                      action: sale.acceptAndPayDelivery,
                    }
                  : undefined
              }
              reject={decision.mayReject ? sale.reject : undefined}
            />
            {decision.paysDelivery && (
              <Note text="You pay the Marevo delivery fee for this buyer: it is taken from your proceeds of this order." />
            )}
          </>
        )}
        {handover && (
          <Button
            block
            variant={maySend || mayDeliver ? 'secondary' : 'primary'}
            disabled={disabled}
            onPress={() => menus.open('OrderDetail', { orderId: po.order?.order_id ?? '' })}
          >
            {handover}
          </Button>
        )}
        {maySend && (
          <Button
            block
            icon="truck"
            testID="dispatch-po"
            disabled={isClosed}
            loading={sale.running === 'dispatch'}
            onPress={() => void sale.noteSent()}
          >
            Goods sent
          </Button>
        )}
        {mayDeliver && (
          <>
            <PinInput
              label="Buyer's delivery PIN"
              testID="deliver-pin"
              editable={!disabled}
              value={pin}
              onChange={setPin}
            />
            <Button
              block
              testID="deliver-po"
              disabled={isClosed || pin.length !== 4}
              loading={sale.running === 'deliver'}
              onPress={() => void sale.deliver(pin, forgetPin)}
            >
              Confirm delivery with the PIN
            </Button>
          </>
        )}
        {steps.dropsOff && <Note text={dropOffText(po)} />}
        {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      </Stack>
    </Card>
  );
}

const Note = ({ text }: { text: string }) => (
  <ThemedText variant="bodySmall" tone="muted">
    {text}
  </ThemedText>
);

/**
 * Ends in a space because it is put straight in front of "Accepting reserves the stock".
 */
const reviewText = ({ review_expires_at: end }: WholesalePurchaseOrder) =>
  end ? `Review by ${formatDeadline(end)}. ` : '';

/**
 * A missing drop-off and a drop-off without a status both read "not started".
 */
const dropOffText = ({ delivery: { pudo_drop_off } }: WholesalePurchaseOrder) =>
  `Drop-off at the PUDO: ${pudo_drop_off?.status?.toLowerCase() ?? 'not started'}. The PUDO receives it with its PIN (Orders > the order > Drop-off at PUDO).`;
