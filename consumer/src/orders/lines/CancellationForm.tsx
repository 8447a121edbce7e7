import { AnswerAlert, Button, formatUgx, InlineAlert, Row, Select, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { orderPaymentQuery } from '../../payments/orderPaymentQuery';
import type { OrderLine, OrderRecord } from '../../records/orders/orderRecord';
import { ClosingButton } from '../../shared/ClosingButton';
import { joined } from '../../texts/joined';
import { Muted } from '../Muted';
import { CancelledGoods } from './CancelledGoods';
import { deliveryMoneyText } from './deliveryMoneyText';
import { paidForPart } from './paidForPart';
import { CANCELLATION_REASONS, type CancellationReason } from './useCancellations';
import type { OrderActions } from './useOrderActions';
import { wasPaid } from './wasPaid';

interface CancellationFormProps {
  record: OrderRecord;
  line: OrderLine;
  /** Why nothing can be sent now. */
  closedText?: string;
  cancellations: OrderActions['cancellations'];
}

export function CancellationForm({ record, line, closedText, cancellations }: CancellationFormProps) {
  const { reason, setReason, problemOf, sending, send, close } = cancellations;
  // Not read here: the part of the page that takes the payment reads it.
  const { data: payment } = useQuery({ ...orderPaymentQuery(record.order.order_id), enabled: false });
  const paid = paidForPart(record, line, payment?.order_total);
  const isSending = sending === line.order_line_id;
  const problem = problemOf(line.order_line_id);
  return (
    <Stack gap={3}>
      <CancelledGoods record={record} lineId={line.order_line_id} />
      {cancellations.unassigned().map(({ refund_id, amount }) => (
        <InlineAlert key={refund_id} tone="warning">
          {`A refund of ${formatUgx(amount)} is already requested. If it is for this item, wait for Marevo's answer.`}
        </InlineAlert>
      ))}
      <Select
        label="Why are you cancelling?"
        options={CANCELLATION_REASONS}
        value={reason}
        onValueChange={(chosen) => setReason(chosen as CancellationReason)}
      />
      <ThemedText variant="caption" tone="muted">
        Marevo will check this part of your order with the merchant. It is not cancelled until approved.
      </ThemedText>
      {wasPaid(record) && (
        <ThemedText variant="caption" tone="muted">
          {joined(
            [
              `This asks for ${paid === undefined ? 'the money' : formatUgx(paid)} back.`,
              deliveryMoneyText(record, line.order_line_id),
            ],
            ' ',
          )}
        </ThemedText>
      )}
      <Row gap={2} evenButtons>
        <Button
          variant="danger"
          loading={isSending}
          disabled={closedText !== undefined || !!sending}
          onPress={() => send(line)}
        >
          {isSending ? 'Requesting…' : 'Request cancellation'}
        </Button>
        <ClosingButton disabled={isSending} onPress={close}>
          Back
        </ClosingButton>
      </Row>
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      <Muted text={closedText} />
    </Stack>
  );
}
