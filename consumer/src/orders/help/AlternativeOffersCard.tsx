import { AnswerAlert, Button, Card, InlineAlert, Row, Stack, ThemedText } from '@marevo/ui';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { decideAlternativeOffer, getAlternativeOffers } from '../../api/calls/deliveryHelp';
import { failureText } from '../../api/serverMessage';
import { cartQuery } from '../../cart/cartQuery';
import type { AlternativeOffer, OfferDecision } from '../../records/orders/deliveryHelp';
import { useWriteThenRead } from '../../shared/useWriteThenRead';
import { useRefreshOrder } from '../lines/useRefreshOrder';
import { Muted } from '../Muted';

/** Other shops that can supply what the order's own shop can't. */
export function AlternativeOffersCard({ orderId }: { orderId: string }) {
  const queries = useQueryClient();
  const { data, refetch } = useQuery({
    queryKey: ['alt-offers', orderId],
    queryFn: () => getAlternativeOffers(orderId),
    retry: false,
  });
  const { running, busy, problem, write } = useWriteThenRead(refetch, failureText);
  const refreshOrder = useRefreshOrder(orderId);
  const [nextStep, setNextStep] = useState<string>();
  const offers = data?.offers ?? [];
  // The last offer is gone once it is decided on, but not what to do next.
  const next = nextStep ? <InlineAlert>{nextStep}</InlineAlert> : null;
  if (offers.length === 0) return next;

  const decide = (offerId: string, decision: OfferDecision) =>
    write({
      name: decision + offerId,
      send: () => decideAlternativeOffer(offerId, decision),
      isDone: (news) => !news?.offers?.some(({ offer_id }) => offer_id === offerId),
      onDone: (answer) => {
        refreshOrder();
        const isAccepted = decision === 'ACCEPT';
        // Without an answer, the list alone has shown that the decision arrived.
        setNextStep(answer || !isAccepted ? answer?.next_step?.text : 'Accepted. The item is in your cart.');
        if (isAccepted) void queries.invalidateQueries({ queryKey: cartQuery.queryKey });
      },
    });

  return (
    <Card>
      <Stack gap={4}>
        <ThemedText variant="subheading" accessibilityRole="header">
          Another merchant can supply this
        </ThemedText>
        <Muted text="Your merchant is currently unable to complete this part. You decide: accepting adds the item to your cart for a new checkout. Your original order is not changed by this." />
        {offers.map((offer) => (
          <Stack key={offer.offer_id} gap={2}>
            <ThemedText>{offerText(offer)}</ThemedText>
            <Row gap={2} wrap>
              <Button
                size="sm"
                loading={running === `ACCEPT${offer.offer_id}`}
                disabled={busy}
                onPress={() => decide(offer.offer_id, 'ACCEPT')}
              >
                Accept
              </Button>
              <Button
                size="sm"
                variant="secondary"
                loading={running === `DECLINE${offer.offer_id}`}
                disabled={busy}
                onPress={() => decide(offer.offer_id, 'DECLINE')}
              >
                No thanks
              </Button>
            </Row>
          </Stack>
        ))}
        {next}
        {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      </Stack>
    </Card>
  );
}

const offerText = ({ merchant, price, from_your_city }: AlternativeOffer) =>
  `${merchant} · UGX ${price} · ${from_your_city ? 'in your city' : 'from another city'}`;
