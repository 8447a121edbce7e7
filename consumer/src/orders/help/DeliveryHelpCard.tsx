import { Badge, Button, Card, formatDateTime, Row, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { getDeliveryHelp, requestDeliveryHelp } from '../../api/calls/deliveryHelp';
import { failureText } from '../../api/serverMessage';
import { type HelpRequest, type HelpType, helpLabel } from '../../records/orders/deliveryHelp';
import { useWriteThenRead } from '../../shared/useWriteThenRead';
import { DeliveryHelpForm } from './DeliveryHelpForm';

interface DeliveryHelpCardProps {
  orderId: string;
  /** Food has its own way to ask for help: here it shows only what was asked for already. */
  foodOrder: boolean;
}

/** What the customer asked for about the deliveries of an order, and a form to ask for more. */
export function DeliveryHelpCard({ orderId, foodOrder }: DeliveryHelpCardProps) {
  const { data, refetch } = useQuery({
    queryKey: ['assist', orderId],
    queryFn: () => getDeliveryHelp(orderId),
    retry: false,
  });
  const { busy, problem, write } = useWriteThenRead(refetch, failureText, `help ${orderId}`);
  const [isAsking, setAsking] = useState(false);
  const [type, setType] = useState<HelpType>('DELIVERY_COORDINATION');
  const [description, setDescription] = useState('');
  const requests = data?.requests ?? [];
  if (foodOrder && requests.length === 0) return null;

  const send = () => {
    const known = data && requests.map(({ request_id }) => request_id);
    write({
      once: type,
      send: () => requestDeliveryHelp(orderId, { type, description }),
      isDone: (news) =>
        known !== undefined &&
        known !== null &&
        Boolean(news?.requests?.some((one) => one.type === type && !known.includes(one.request_id))),
      onDone: () => {
        setDescription('');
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
          <DeliveryHelpForm
            type={type}
            onType={setType}
            description={description}
            onDescription={setDescription}
            problem={problem}
            busy={busy}
            onSend={send}
          />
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
      <Badge>{request.status.toLowerCase().replaceAll('_', ' ')}</Badge>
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
