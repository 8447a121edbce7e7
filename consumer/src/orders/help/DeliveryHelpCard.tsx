import { Badge, Button, Card, codeWords, formatDateTime, Row, Stack, ThemedText } from '@marevo/ui';
import { addedSince, withoutRecord } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { getDeliveryHelp, requestDeliveryHelp } from '../../api/calls/deliveryHelp';
import { type HelpRequest, helpLabel, type NewHelpRequest } from '../../records/orders/deliveryHelp';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { DeliveryHelpForm } from './DeliveryHelpForm';

const EMPTY: NewHelpRequest = { type: 'DELIVERY_COORDINATION', description: '' };

interface DeliveryHelpCardProps {
  orderId: string;
  /** Food has its own way to ask for help: here it shows only what was asked for already. */
  foodOrder: boolean;
}

/** What the customer asked for about the deliveries of an order, and a form to ask for more. */
export function DeliveryHelpCard({ orderId, foodOrder }: DeliveryHelpCardProps) {
  const query = useQuery({
    queryKey: ['assist', orderId],
    queryFn: () => getDeliveryHelp(orderId),
    retry: false,
  });
  const { busy, failureOf, write } = useCustomerWrites({
    record: `help ${orderId}`,
    query,
    failureText: 'Something went wrong. Try again.',
  });
  const [isOpened, setAsking] = useState(false);
  const { values, change, clearSent } = useCustomerForm(`help ${orderId}`, EMPTY);
  const { data } = query;
  const requests = data?.requests ?? [];
  const problem = failureOf();
  // Whoever comes back sees why a request has failed, and its words.
  const isAsking = isOpened || busy || problem !== undefined;
  if (foodOrder && requests.length === 0) return null;

  const send = () => {
    const isAdded = addedSince(data && requests, ({ request_id }) => request_id);
    void write({
      name: 'help',
      sends: values,
      send: () => withoutRecord(requestDeliveryHelp(orderId, values)),
      isDone: (now) => isAdded(now?.requests, ({ type }) => type === values.type),
      isFinal: true,
      onDone: () => {
        clearSent(values);
        setAsking(false);
      },
    });
  };

  return (
    <Card>
      <Stack gap={4}>
        <ThemedText variant="subheading" accessibilityRole="header">
          Get help with delivery
        </ThemedText>
        {requests.map((request) => (
          <Request key={request.request_id} request={request} />
        ))}
        {!foodOrder && !isAsking && (
          <Button variant="secondary" onPress={() => setAsking(true)}>
            Ask for help with this delivery
          </Button>
        )}
        {isAsking && (
          <DeliveryHelpForm request={values} onChange={change} problem={problem} busy={busy} onSend={send} />
        )}
        <ThemedText variant="caption" tone="muted">
          {data?.note || 'Asking for help does not change your address, route, order or refund.'}
        </ThemedText>
      </Stack>
    </Card>
  );
}

const Request = ({ request }: { request: HelpRequest }) => (
  <Stack gap={1}>
    <Row gap={2} wrap>
      <ThemedText variant="label">{helpLabel(request.type)}</ThemedText>
      <Badge>{codeWords(request.status)}</Badge>
    </Row>
    <ThemedText variant="caption" tone="muted">
      {`${request.handled_by} · ${formatDateTime(request.created_at)}`}
    </ThemedText>
    {request.message ? <ThemedText>{request.message}</ThemedText> : null}
    {request.resolution ? <ThemedText>{`Resolution: ${request.resolution}`}</ThemedText> : null}
    {request.eta_change && (
      <ThemedText variant="caption" tone="muted">
        {`New estimate: by ${formatDateTime(request.eta_change.latest)}`}
      </ThemedText>
    )}
  </Stack>
);
