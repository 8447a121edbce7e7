import { memo } from 'react';
import { Badge } from '../../../controls/cards/Badge';
import type { TableColumn } from '../../../controls/tables/tableColumn';
import { formatDateTime } from '../../../format/formatDate';
import { formatUgx } from '../../../format/formatUgx';
import { NewestRows } from '../../../layout/NewestRows';
import { Section } from '../../../layout/Section';
import { EmptyState } from '../../../states/EmptyState';
import type { PayoutRequest } from '../PayoutSummary';
import { PAYOUT_STATUS_BADGE, railLabel, statusBadge } from '../payoutLabels';
import { Cell } from './Cell';
import { PayoutTable } from './PayoutTable';

const COLUMNS: TableColumn<PayoutRequest>[] = [
  { key: 'amount', header: 'Amount', primary: true, render: ({ amount }) => formatUgx(amount) },
  {
    key: 'to',
    header: 'Paid to',
    grow: 2,
    render: ({ rail, account }) => [rail ? railLabel(rail) : 'Payout', account].filter(Boolean).join(' · '),
  },
  {
    key: 'requested',
    header: 'Requested',
    grow: 2,
    render: ({ requestedAt, completedAt, providerReference }) => (
      <Cell
        text={formatDateTime(requestedAt)}
        notes={[
          completedAt && `Completed ${formatDateTime(completedAt)}`,
          providerReference && `Reference ${providerReference}`,
        ]}
      />
    ),
  },
  {
    key: 'status',
    header: 'Status',
    grow: 2,
    render: ({ status, failureReason }) => {
      const { text, tone } = statusBadge(PAYOUT_STATUS_BADGE, status);
      return (
        <Cell tone="alert" notes={[failureReason]}>
          <Badge tone={tone}>{text}</Badge>
        </Cell>
      );
    },
  },
];

/** A payout without a day may have been asked for just now, and counts as the newest. */
const dayOf = ({ requestedAt }: PayoutRequest) => requestedAt || '9999';

interface PayoutHistoryProps {
  history: PayoutRequest[];
  wide: boolean;
  testID: string;
}

/** Memoised, so that typing the amount to withdraw above it does not draw it again. */
export const PayoutHistory = memo(({ history, wide, testID }: PayoutHistoryProps) => (
  <Section title="Payout history" testID={testID}>
    {history.length === 0 ? (
      <EmptyState
        compact
        icon="history"
        title="No payouts yet"
        description="Each payout you request appears here with its status."
      />
    ) : (
      <NewestRows
        rows={[...history].sort((one, other) => dayOf(other).localeCompare(dayOf(one)))}
        noun="payouts"
        draw={(rows) => <PayoutTable wide={wide} columns={COLUMNS} rows={rows} rowKey={({ id }) => id} />}
      />
    )}
  </Section>
));
