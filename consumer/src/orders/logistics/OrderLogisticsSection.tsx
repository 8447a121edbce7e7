import { AnswerAlert, Button, Card, failureOf, LoadError, Row, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { confirmSplitLegReceipt, respondToReroute } from '../../api/calls/logistics';
import type { IntercityTrip, RerouteUpdate } from '../../records/orders/orderLogistics';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { windowText } from '../../texts/windowText';
import { orderDetailQuery } from '../detail/orderDetailQuery';
import { useRefreshOrder } from '../lines/useRefreshOrder';
import { Muted } from '../Muted';
import { useIsBrought } from '../useIsBrought';
import { orderLogisticsQuery } from './orderLogisticsQuery';
import { SplitParts } from './SplitParts';
import { destinationKey } from './useDestinationOptions';

/** News of an order's delivery that need an answer. */
export const OrderLogisticsSection = ({ orderId }: { orderId: string }) => <Updates key={orderId} orderId={orderId} />;

function Updates({ orderId }: { orderId: string }) {
  const read = useQuery(orderLogisticsQuery(orderId));
  const writes = useCustomerWrites({
    record: `logistics ${orderId}`,
    query: read,
    // After an answer, a parcel that was to come to a door may wait at a pickup point.
    alsoChanges: [
      destinationKey(orderId),
      ...['order-pickup', 'order-packages', 'order-structure'].map((part) => [part, orderId]),
    ],
    failureText: 'That did not work. Try again.',
  });
  const refreshOrder = useRefreshOrder(orderId);
  // Not read here: the page of the order reads it.
  const isBrought = useIsBrought(useQuery({ ...orderDetailQuery(orderId), enabled: false }).data);
  /** By part of a delivery: whether the customer has said that it came. */
  const [receipts, setReceipts] = useState<Record<string, boolean>>({});
  const { data } = read;
  if (data === undefined && read.isError) {
    return <LoadError compact {...failureOf(read)} title="Could not load your delivery updates" />;
  }
  if (!Array.isArray(data?.updates)) return null;
  const { updates } = data;
  const splits = (data.split_deliveries ?? []).filter(({ split }) => split);
  const trips = data.intercity ?? [];
  if (updates.length + splits.length + trips.length === 0) return null;

  const answerReroute = (caseId: string, accept: boolean) =>
    void writes.write({
      name: caseId,
      sends: accept,
      send: () => respondToReroute(caseId, accept),
      // Done once the update takes no more answers: its message then says what was decided.
      isDone: (now) => !now?.updates.some((one) => one.case_id === caseId && one.can_respond),
      isFinal: true,
      // The order may go to a pickup point now.
      onDone: refreshOrder,
    });
  const answerReceipt = (legId: string, received: boolean) => {
    // The second tap of a double tap says nothing new.
    if (receipts[legId] === received) return;
    void writes.write({
      name: legId,
      sends: received,
      send: () => confirmSplitLegReceipt(legId, { received }),
      // The next read may not show what the customer has said. Saying it again does no harm.
      isDone: () => false,
      onDone: () => setReceipts((now) => ({ ...now, [legId]: received })),
    });
  };
  const problem = writes.failureOf();

  return (
    <Card>
      <Stack gap={4}>
        <ThemedText variant="heading">Delivery updates</ThemedText>
        {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
        {updates.map((update) => (
          <Reroute
            key={update.case_id}
            update={update}
            busy={writes.busy}
            onAnswer={(accept) => answerReroute(update.case_id, accept)}
          />
        ))}
        {splits.map((delivery) => (
          <SplitParts
            key={delivery.fulfillment_group_id}
            delivery={delivery}
            isBrought={isBrought}
            receipts={receipts}
            busy={writes.busy}
            onReceipt={answerReceipt}
          />
        ))}
        {trips.map((trip) => (
          <Muted key={trip.fulfillment_group_id} text={tripText(trip)} />
        ))}
      </Stack>
    </Card>
  );
}

interface RerouteProps {
  update: RerouteUpdate;
  busy: boolean;
  onAnswer: (accept: boolean) => void;
}

const Reroute = ({ update: { message, pickup_point, can_respond }, busy, onAnswer }: RerouteProps) => (
  <Stack gap={2}>
    <ThemedText>{message}</ThemedText>
    {pickup_point ? <Muted text={`Pickup point: ${pickup_point}`} /> : null}
    {can_respond && (
      <Row gap={2} evenButtons>
        <Button size="sm" disabled={busy} onPress={() => onAnswer(true)}>
          Accept pickup point
        </Button>
        <Button size="sm" variant="secondary" disabled={busy} onPress={() => onAnswer(false)}>
          Decline
        </Button>
      </Row>
    )}
  </Stack>
);

function tripText({ status, estimated_arrival: arrival }: IntercityTrip): string {
  const window = windowText(arrival, ' – ');
  if (status === 'BEING_REPLANNED' || !window) {
    return 'Your parcel’s trip between cities is being replanned. We will update you in your order chat.';
  }
  return `Travelling between cities. Estimated arrival ${window} (an estimate, not a guarantee).`;
}
