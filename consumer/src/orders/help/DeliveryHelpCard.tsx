import {
  Badge,
  Button,
  Card,
  codeWords,
  formatDateTime,
  Row,
  Stack,
  TapShield,
  ThemedText,
  useNewRows,
} from '@marevo/ui';
import { addedSince } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { requestDeliveryHelp } from '../../api/calls/deliveryHelp';
import { type HelpRequest, type HelpType, helpLabel, type NewHelpRequest } from '../../records/orders/deliveryHelp';
import { seenEntries } from '../../shared/beforeSending';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { SoughtDetail } from '../SoughtDetail';
import { DeliveryHelpForm } from './DeliveryHelpForm';
import { deliveryHelpQuery } from './deliveryHelpQuery';

interface DeliveryHelpCardProps {
  orderId: string;
  /** Food has its own way to ask for help: here it shows only what was asked for already. */
  foodOrder: boolean;
}

/** What the customer asked for about the deliveries of an order, and a form to ask for more. */
export function DeliveryHelpCard({ orderId, foodOrder }: DeliveryHelpCardProps) {
  const query = useQuery(deliveryHelpQuery(orderId));
  const { busy, failureOf, write } = useCustomerWrites({
    record: `help ${orderId}`,
    query,
    failureText: 'Something went wrong. Try again.',
  });
  /** The kind that was chosen last stays for the next request. */
  const [kind, setKind] = useState<HelpType>('DELIVERY_COORDINATION');
  const form = useCustomerForm(`help ${orderId}`, { type: kind, description: '' }, { outlivesApp: true });
  const { data } = query;
  const requests = data?.requests ?? [];
  const rows = useNewRows(requests.map(({ request_id }) => request_id));
  if (foodOrder && requests.length === 0) return null;

  const chooseKind = (type: HelpType) => {
    setKind(type);
    form.change({ type });
  };
  const readAgain = async () => (await query.refetch({ throwOnError: true })).data?.requests ?? [];
  const send = () => {
    const { values } = form;
    let seen = data && requests;
    void write({
      name: 'help',
      sends: values,
      form,
      prepare: async () => {
        seen = await seenEntries(seen, readAgain);
      },
      send: () => requestDeliveryHelp(orderId, values),
      isDone: (now) =>
        addedSince(seen, ({ request_id }) => request_id)(now?.requests, (request) => isAskedBy(request, values)),
      isFinal: true,
      onDone: rows.noteAdded,
    });
  };

  return (
    <Card>
      <Stack gap={4}>
        <ThemedText variant="subheading" accessibilityRole="header">
          Get help with delivery
        </ThemedText>
        {requests.map((request) => {
          const Place = rows.placeOf(request.request_id);
          return (
            <Place key={request.request_id}>
              <SoughtDetail id={request.request_id}>
                <Request request={request} />
              </SoughtDetail>
            </Place>
          );
        })}
        {!foodOrder && !form.isOpen && (
          <Button variant="secondary" onPress={form.open}>
            Ask for help with this delivery
          </Button>
        )}
        {form.isOpen && (
          <DeliveryHelpForm form={form} onChooseKind={chooseKind} problem={failureOf()} busy={busy} onSend={send} />
        )}
        <ThemedText variant="caption" tone="muted">
          {data?.note || 'Asking for help does not change your address, route, order or refund.'}
        </ThemedText>
        <TapShield key={requests.length} />
      </Stack>
    </Card>
  );
}

/** The server may leave the words of a request out: then its type is enough. */
const isAskedBy = ({ type, message }: HelpRequest, sent: NewHelpRequest) =>
  type === sent.type && (!message || message.trim() === sent.description.trim());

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
