import { Card, formatUgx, ORDER_EXCEPTION_STATES, Stack, ThemedText } from '@marevo/ui';
import type { RefundDecision, RefundStatus } from '../../api/calls/refunds';
import { CLOSED_LINE_STATES, type OrderRecord } from '../../records/orders/orderRecord';
import { joined } from '../../texts/joined';
import { refundStatusText } from '../../texts/refundTexts';
import { isPartDone, type OrderView } from '../detail/orderView';
import { partlyApproved } from './partlyApproved';
import { refundedPart } from './refundedPart';
import { isUndecided } from './requestedCancellations';
import { wasPaid } from './wasPaid';

interface RefundsCardProps {
  view: OrderView;
  /** Without a status until that was read. */
  refunds: readonly { id: string; status?: RefundStatus; decided?: RefundDecision }[];
}

/** Whether a refund tells of the money that is due now. A request that was refused says nothing of it. */
export const isRefundKnown = ({ status }: RefundsCardProps['refunds'][number]): boolean =>
  status !== undefined && status.status !== 'REJECTED';

/** Refunds don't say what they are for. If nothing came, and no goods cost as much, it is the delivery. */
const isForDelivery = ({ delivery, lines }: OrderRecord, amount: string): boolean =>
  Number(delivery?.total) === Number(amount) &&
  lines.every(
    ({ line_state, line_subtotal }) =>
      CLOSED_LINE_STATES.has(line_state) &&
      // These goods came, and something was wrong with them.
      line_state !== 'RESOLVED_REFUND' &&
      Number(line_subtotal) !== Number(amount),
  );

export function RefundsCard({ view, refunds: opened }: RefundsCardProps) {
  const parts = view.record.lines.map((line) => ({ ...line, isToCome: !isPartDone(line) }));
  const isPaid = wasPaid(view.record) || opened.some(({ status }) => status?.payout_status);
  // To cancel what nobody has paid opens a refund, too. Nothing comes back for it, unless Marevo has decided so.
  const refunds = opened.filter(({ status }) => isPaid || (status && !isUndecided({ refund_status: status.status })));
  /** The order as a whole ended in a refund. */
  const isDecided = view.state === 'RESOLVED_REFUND';
  /** It was paid, and nothing of it will come. */
  const isDue = view.mayBeRefunded && view.isClosed && ORDER_EXCEPTION_STATES.has(view.state);
  if (refunds.length === 0 && !isDecided && !isDue) return null;
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="heading">{isDecided ? 'Refund decision recorded' : 'Refunds'}</ThemedText>
        {(isDecided || (isDue && !refunds.some(isRefundKnown))) && (
          <ThemedText>Check with Marevo if the money has not arrived.</ThemedText>
        )}
        {refunds.map(
          ({ id, status, decided }) =>
            status && (
              <ThemedText key={id}>
                {joined(
                  [
                    refundStatusText(status.status, status.payout_status),
                    formatUgx((decided && partlyApproved(decided)) ?? status.amount),
                    refundedPart({ amount: status.amount, refund_status: status.status }, parts)?.merchant
                      ?.business_name,
                    isForDelivery(view.record, status.amount) && 'Delivery',
                  ],
                  ' · ',
                )}
              </ThemedText>
            ),
        )}
      </Stack>
    </Card>
  );
}
