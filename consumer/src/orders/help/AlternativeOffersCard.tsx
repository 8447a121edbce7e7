import { AnswerAlert, Button, Card, formatUgx, InlineAlert, Row, Stack, TapShield, ThemedText } from '@marevo/ui';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { type ConsumerCart, getCartLive } from '../../api/calls/cart';
import { decideAlternativeOffer, getAlternativeOffers } from '../../api/calls/deliveryHelp';
import { cartQuery } from '../../cart/cartQuery';
import { additionProblem } from '../../cart/changes/addOffer';
import { cartWork, surelyIn } from '../../cart/changes/CartWork';
import { useNoteAddition } from '../../cart/changes/missingGoods';
import { goodsAddedAt, type Price, unitsAt } from '../../cart/changes/unitsAt';
import { useGoneFromCart } from '../../cart/changes/useGoneFromCart';
import type { AlternativeOffer, OfferDecision } from '../../records/orders/deliveryHelp';
import type { OrderRecord } from '../../records/orders/orderRecord';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { boughtItemText } from '../boughtItem';
import { orderDetailQuery } from '../detail/orderDetailQuery';
import { useRefreshOrder } from '../lines/useRefreshOrder';
import { wasPaid } from '../lines/wasPaid';
import { Muted } from '../Muted';

const ACCEPTED = 'Accepted. The item is in your cart.';
const ENDED = 'This offer has ended. Check your cart before you go on.';

const NONE_LEFT = 'No offer is open now. To buy it elsewhere, place a new order.';

interface NextStep {
  text: string;
  /** The price of what was accepted. */
  added?: readonly Price[];
  /** The cart before the accepted item was in it. */
  before?: ConsumerCart | null;
  /** What was accepted. The offer doesn't name it, but the cart does, once it was read. */
  goods?: string;
}

interface AlternativeOffersCardProps {
  orderId: string;
  /** The order waits for its customer to choose. */
  isAwaited?: boolean;
}

/** Other shops that can supply what the order's own shop can't. */
export function AlternativeOffersCard({ orderId, isAwaited = false }: AlternativeOffersCardProps) {
  const queries = useQueryClient();
  const { data, refetch } = useQuery({
    queryKey: ['alt-offers', orderId],
    queryFn: () => getAlternativeOffers(orderId),
    retry: false,
  });
  const { data: order } = useQuery({ ...orderDetailQuery(orderId), enabled: false });
  const { running, busy, failureOf, write } = useCustomerWrites({
    record: `offers ${orderId}`,
    query: {
      // An accepted offer and one that has ended are both gone from the list: the cart tells them apart.
      refetch: async () => {
        const [offers, cart] = await Promise.all([refetch(), getCartLive()]);
        return { data: { offers: offers.data?.offers ?? [], cart }, error: offers.error };
      },
    },
    failureText: 'Something went wrong. Try again.',
  });
  const refreshOrder = useRefreshOrder(orderId);
  const noteAddition = useNoteAddition();
  const [nextStep, setNextStep] = useState<NextStep>();
  const { added, before, goods } = nextStep ?? {};
  useGoneFromCart(added, () => setNextStep(undefined));
  const { data: cart } = useQuery({ ...cartQuery, enabled: false });
  const [price] = added ?? [];
  const found = !goods && price !== undefined && goodsAddedAt(price, { before, now: cart });
  if (nextStep && found) setNextStep({ ...nextStep, goods: found });
  const offers = data?.offers ?? [];
  const problem = failureOf();
  // Stands there even after the last offer is gone: the customer still has to know what to do next.
  const outcome = (
    <>
      {nextStep && (
        <AnswerAlert tone={added ? 'success' : 'warning'} title={goods}>
          {nextStep.text}
        </AnswerAlert>
      )}
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </>
  );
  if (offers.length === 0) {
    return isAwaited && data && !nextStep && !problem ? <InlineAlert tone="warning">{NONE_LEFT}</InlineAlert> : outcome;
  }

  const decide = ({ offer_id: offerId, merchant, price }: AlternativeOffer, decision: OfferDecision) => {
    const isAccepted = decision === 'ACCEPT';
    const before = queries.getQueryData(cartQuery.queryKey);
    const isOpen = (now: readonly AlternativeOffer[]) => now.some(({ offer_id }) => offer_id === offerId);
    const send = async () => ({ text: (await decideAlternativeOffer(offerId, decision))?.next_step?.text });
    const goods = `the item from ${merchant}`;
    const tellMissing = (error: unknown): never => {
      noteAddition(goods, additionProblem(error, 'Something went wrong. Try again.'));
      throw error;
    };
    setNextStep(undefined);
    void write({
      name: decision + offerId,
      sends: decision,
      send: () => (isAccepted ? cartWork(queries).add(send, { isIn: surelyIn }).catch(tellMissing) : send()),
      isDone: (now) => !isOpen(now.offers) && (!isAccepted || unitsAt([price], now.cart) > unitsAt([price], before)),
      isAsSeen: (now) => isOpen(now.offers),
      changedText: ENDED,
      onDone: (answer) => {
        refreshOrder();
        void refetch();
        const text = answer?.text ?? (isAccepted && ACCEPTED);
        setNextStep(text ? { text, ...(isAccepted && { added: [price], before }) } : undefined);
        if (isAccepted) noteAddition(goods);
      },
    });
  };

  return (
    <Card>
      <Stack gap={4}>
        <ThemedText variant="heading">Another merchant can supply this</ThemedText>
        {order && <AwaitedGoods order={order} />}
        <Muted text="Your merchant is currently unable to complete this part. You decide: accepting adds the item to your cart for a new checkout. Your original order is not changed by this." />
        {order && wasPaid(order) && (
          <Muted text="If your merchant cancels this part, you get back what you paid for it." />
        )}
        {offers.map((offer) => (
          <Stack key={offer.offer_id} gap={2}>
            <ThemedText>{offerText(offer)}</ThemedText>
            <Row gap={2} evenButtons>
              <Button
                size="sm"
                loading={running === `ACCEPT${offer.offer_id}`}
                disabled={busy}
                onPress={() => decide(offer, 'ACCEPT')}
              >
                Accept
              </Button>
              <Button
                size="sm"
                variant="secondary"
                loading={running === `DECLINE${offer.offer_id}`}
                disabled={busy}
                onPress={() => decide(offer, 'DECLINE')}
              >
                No thanks
              </Button>
            </Row>
          </Stack>
        ))}
        <Muted text="You pay for it later, from the cart." />
        {outcome}
        <TapShield key={offers.length} />
      </Stack>
    </Card>
  );
}

/** Names the part of the order that waits for an answer, because the offers don't say what they are for. */
function AwaitedGoods({ order }: { order: OrderRecord }) {
  const waiting = order.lines.filter(({ line_state }) => line_state === 'SUBSTITUTION_OFFERED');
  return order.purchased_items
    ?.filter((item) => waiting.some(({ order_line_id }) => order_line_id === item.order_line_id))
    .map((item) => (
      <ThemedText key={item.order_line_item_id} variant="label">
        {boughtItemText(item)}
      </ThemedText>
    ));
}

const offerText = ({ merchant, price, from_your_city }: AlternativeOffer) =>
  `${merchant} · ${formatUgx(price)} · ${from_your_city ? 'in your city' : 'from another city'}`;
