/*
 * Shows one list of payouts as a table in different widths, with a fixed layout, and without rows.
 * Each column definition turns a row into what is displayed and, where sortValue is given, into
 * the value to sort by. The widths 640 and 639 are one pixel apart, so a layout change at that
 * boundary shows up between the first two samples.
 */
import { Badge, formatUgx, Table, type TableColumn } from '@marevo/ui';
import { View } from 'react-native';
import { Sample } from '../../frame/Sample';

interface Payout {
  id: string;
  day: string;
  account: string;
  amount: number;
  paid: boolean;
}

const PAYOUTS: Payout[] = [
  { id: 'p1', day: '2 Mar 2026', account: 'Mobile money 0772 …418', amount: 84500, paid: true },
  {
    id: 'p2',
    day: '9 Mar 2026',
    account: 'Nakato Wholesale Traders Limited, Kampala Road branch',
    amount: 1250000,
    paid: false,
  },
  { id: 'p3', day: '16 Mar 2026', account: 'Airtel 0701 …220', amount: 9000, paid: true },
];

/**
 * The order counts: two samples pick the account and amount columns by position with slice(1, 3),
 * so a column inserted before them would change what those samples show.
 */
const COLUMNS: TableColumn<Payout>[] = [
  { key: 'day', header: 'Day', render: ({ day }) => day, primary: true },
  {
    key: 'account',
    header: 'Account',
    render: ({ account }) => account,
    sortValue: ({ account }) => account,
    grow: 1.5,
  },
  {
    key: 'amount',
    header: 'Amount',
    render: ({ amount }) => formatUgx(amount),
    // Sorting uses the raw number. Compared as plain text, 84500 would come after 1250000, because
    // 8 follows 1.
    sortValue: ({ amount }) => amount,
    align: 'right',
  },
  {
    key: 'state',
    header: 'State',
    render: ({ paid }) => <Badge tone={paid ? 'success' : 'warning'}>{paid ? 'Paid' : 'On its way'}</Badge>,
  },
];

/**
 * Days and accounts may repeat between payouts, so the id identifies a row.
 */
const payoutKey = ({ id }: Payout) => id;

/**
 * No width is below 0, so a cardBelow of 0 keeps the columns at any size.
 */
export function Page() {
  return (
    <>
      {[640, 639].map((width) => (
        <Sample key={width} name={`${width} px wide, where the window has room`}>
          <View style={{ width, maxWidth: '100%' }}>
            <Table testID={`table-${width}`} columns={COLUMNS} rows={PAYOUTS} rowKey={payoutKey} />
          </View>
        </Sample>
      ))}
      <Sample name="Always columns">
        <Table columns={COLUMNS.slice(1, 3)} rows={PAYOUTS} rowKey={payoutKey} cardBelow={0} />
      </Sample>
      <Sample name="Empty">
        <Table columns={COLUMNS.slice(1, 3)} rows={[]} rowKey={payoutKey} cardBelow={0} />
        <Table columns={COLUMNS} rows={[]} rowKey={payoutKey} cardBelow={9999} emptyMessage="No payouts yet." />
      </Sample>
    </>
  );
}
