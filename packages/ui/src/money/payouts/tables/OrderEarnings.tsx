import { memo } from 'react';
import { Badge } from '../../../controls/cards/Badge';
import type { TableColumn } from '../../../controls/tables/tableColumn';
import { formatDate, formatDateTime } from '../../../format/formatDate';
import { formatUgx } from '../../../format/formatUgx';
import { hundredths } from '../../../format/hundredths';
import { NewestRows } from '../../../layout/NewestRows';
import { Section } from '../../../layout/Section';
import { EmptyState } from '../../../states/EmptyState';
import type { OrderEarning } from '../PayoutSummary';
import { STATEMENT_STATUS_BADGE, statusBadge } from '../payoutLabels';
import { Cell } from './Cell';
import { Money } from './Money';
import { PayoutTable } from './PayoutTable';

const COLUMNS: TableColumn<OrderEarning>[] = [
  {
    key: 'order',
    header: 'Order',
    primary: true,
    grow: 2,
    render: ({ orderRef, deliveredAt }) => (
      <Cell heading strong text={`Order ${orderRef}`} notes={[`Delivered ${formatDate(deliveredAt)}`]} />
    ),
  },
  { key: 'earning', header: 'Earning', align: 'right', render: ({ earning }) => <Money value={earning} strong /> },
  {
    key: 'payable',
    header: 'Payable at delivery',
    align: 'right',
    render: ({ payableAtDelivery }) => <Money value={payableAtDelivery} />,
  },
  { key: 'held', header: 'Held', align: 'right', render: ({ held }) => <Money value={held} /> },
  { key: 'release', header: 'Release date', grow: 2, render: (row) => <Release {...row} /> },
  {
    key: 'status',
    header: 'Status',
    grow: 1.5,
    render: ({ status }) => {
      const { text, tone } = statusBadge(STATEMENT_STATUS_BADGE, status);
      return <Badge tone={tone}>{text}</Badge>;
    },
  },
];

function Release({ allocations, releaseAt, releasedAt, usedForRefund }: OrderEarning) {
  const parts = allocations?.map(
    ({ remaining, releaseAt: at }) =>
      `${formatUgx(remaining)} · ${at ? formatDateTime(at) : 'Awaiting equipment acceptance'}`,
  );
  const whole = releasedAt ? `Released ${formatDate(releasedAt)}` : formatDate(releaseAt);
  const refund = usedForRefund && hundredths(usedForRefund) > 0 && `${formatUgx(usedForRefund)} used for a refund`;
  return <Cell text={parts?.length ? parts.join('\n') : whole} notes={[refund]} />;
}

interface OrderEarningsProps {
  statement: OrderEarning[];
  wide: boolean;
  testID: string;
}

/** Memoised, so that typing the amount to withdraw above it does not draw it again. */
export const OrderEarnings = memo(({ statement, wide, testID }: OrderEarningsProps) => (
  <Section
    title="Earnings by order"
    description="Each delivered order: what could be withdrawn at delivery, what is held, and when the held part is released."
    testID={testID}
  >
    {statement.length === 0 ? (
      <EmptyState
        compact
        icon="receipt"
        title="No delivered orders yet"
        description="When an order is delivered, its earning appears here with the part that is held and its release date."
      />
    ) : (
      <NewestRows
        rows={[...statement].sort((one, other) => other.deliveredAt.localeCompare(one.deliveredAt))}
        noun="earnings"
        draw={(rows) => (
          <PayoutTable
            wide={wide}
            columns={COLUMNS}
            rows={rows}
            rowKey={({ orderRef, deliveredAt }) => `${orderRef}-${deliveredAt}`}
          />
        )}
      />
    )}
  </Section>
));
