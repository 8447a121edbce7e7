import { Badge } from '../../../controls/cards/Badge';
import type { TableColumn } from '../../../controls/tables/tableColumn';
import { formatDate } from '../../../format/formatDate';
import { formatUgx } from '../../../format/formatUgx';
import { Section } from '../../../layout/Section';
import { owes } from '../owes';
import type { Recovery, RecoveryInvoice } from '../PayoutSummary';
import { invoiceBadge } from '../payoutLabels';
import { Cell } from './Cell';
import { Money } from './Money';
import { PayoutTable } from './PayoutTable';

const COLUMNS: TableColumn<RecoveryInvoice>[] = [
  {
    key: 'invoice',
    header: 'Invoice',
    primary: true,
    grow: 2,
    render: ({ invoiceNumber, reason, orderRef }) => (
      <Cell heading strong text={invoiceNumber} notes={[`${reason} · order ${orderRef}`]} />
    ),
  },
  { key: 'amount', header: 'Invoiced', align: 'right', render: ({ amount }) => <Money value={amount} muted /> },
  {
    key: 'outstanding',
    header: 'Still owed',
    align: 'right',
    render: ({ outstanding }) => <Money value={outstanding} strong />,
  },
  { key: 'due', header: 'Due', render: (invoice) => <Due {...invoice} /> },
  {
    key: 'status',
    header: 'Status',
    render: (invoice) => {
      const { text, tone } = invoiceBadge(invoice);
      return <Badge tone={tone}>{text}</Badge>;
    },
  },
];

function Due({ status, overdue, dueAt, settledAt }: RecoveryInvoice) {
  if (status === 'SETTLED') return <Cell text={settledAt ? `Settled ${formatDate(settledAt)}` : 'Settled'} />;
  const late = status === 'OPEN' && overdue;
  return <Cell strong={late} tone={late ? 'alert' : 'default'} text={formatDate(dueAt)} />;
}

export function RecoveryInvoices({ recovery, wide, testID }: { recovery: Recovery; wide: boolean; testID: string }) {
  const { note, owed, invoices } = recovery;
  return (
    <Section
      title="Invoices from Marevo"
      description={note}
      meta={owes(recovery) && <Badge tone="alert">{`${formatUgx(owed)} owed`}</Badge>}
      testID={testID}
    >
      <PayoutTable wide={wide} columns={COLUMNS} rows={invoices} rowKey={({ invoiceId }) => invoiceId} />
    </Section>
  );
}
