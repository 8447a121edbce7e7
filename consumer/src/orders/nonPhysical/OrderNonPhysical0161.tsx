import { AnswerAlert, Button, errorMessage, paymentStatusKind, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useWhileShown } from '../../navigation/useWhileShown';
import { PAYMENT_POLL_MS } from '../../payments/orderPaymentQuery';
import { READ_AHEAD_MS } from '../../shared/readAhead';
import { orderDetailQuery } from '../detail/orderDetailQuery';
import { nonPhysicalLine, nonPhysicalQuery } from './nonPhysicalItems';
import { useOpenDigitalItem } from './useOpenDigitalItem';

/** The digital items and services of an order; nothing for an order without any. */
export function OrderNonPhysical0161({ orderId }: { orderId: string }) {
  const { data: order } = useQuery({ ...orderDetailQuery(orderId), enabled: false });
  const isPaid = paymentStatusKind(order?.payment?.state) === 'PAID';
  const { data } = useQuery({
    ...nonPhysicalQuery(orderId),
    staleTime: READ_AHEAD_MS,
    enabled: useWhileShown(),
    // This read may lag behind the payment, and the buyer waits for the code.
    refetchInterval: ({ state }) => isPaid && state.data?.paid === false && PAYMENT_POLL_MS,
  });
  const { open, opening, instructions, failure } = useOpenDigitalItem(orderId);
  if (!data?.items?.length) return null;
  return (
    <Stack gap={3}>
      <ThemedText variant="subheading" accessibilityRole="header">
        Digital items and services
      </ThemedText>
      {!data.paid && <ThemedText tone="muted">Available once your payment is confirmed.</ThemedText>}
      {data.items.map((item) => (
        <Stack key={item.id} gap={2}>
          <ThemedText>{nonPhysicalLine(item)}</ThemedText>
          {item.can_open && (
            <Button
              variant="secondary"
              about={nonPhysicalLine(item)}
              loading={opening === item.id}
              disabled={opening !== undefined}
              onPress={() => void open(item.id)}
            >
              Open
            </Button>
          )}
          {instructions[item.id] && (
            <AnswerAlert tone="success" selectable>
              {instructions[item.id]}
            </AnswerAlert>
          )}
          {failure?.itemId === item.id && (
            <AnswerAlert tone="alert">{errorMessage(failure.error, 'Could not open')}</AnswerAlert>
          )}
        </Stack>
      ))}
    </Stack>
  );
}
