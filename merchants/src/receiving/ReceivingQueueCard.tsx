/*
 * Lists the buyer's orders that need work after delivery, and opens the chosen one at its
 * receiving part. The queue arrives as three lists, which rowsOf joins without repeating an order
 * from the issues, and taskOf names the next step for each row. Reading waits until the buyer is
 * ready, and until then a hint to connect is shown.
 */
import { ListGroup, ListRow, QueryState, Section, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { receivingQueue } from '../api/calls/receiving';
import type { WholesaleNavigation } from '../navigation/WholesaleScreen';
import type { ReceivingQueue, ReceivingRow } from '../records/Procurement';
import { useBuyer } from '../session/useBuyer';
import { Finding } from '../shared/Finding';

/** The orders whose goods have arrived and still want counting, booking or sorting out. */
export function ReceivingQueueCard() {
  const { key, isReady } = useBuyer();
  // The buyer's key is part of the query key, so the queue of one buyer is not shown to another.
  // With 'always', coming back to the card reads again even if the cached queue still counts as
  // fresh, as orders change on other screens.
  const query = useQuery({
    queryKey: ['receiving-queue', ...key],
    queryFn: receivingQueue,
    enabled: isReady,
    refetchOnMount: 'always',
  });
  return (
    <Section
      title="Count received goods"
      description="Open an order after its goods arrive. Only good goods go into your stock."
    >
      <Stack gap={3}>
        {!isReady && <ThemedText tone="muted">Connect to see your orders.</ThemedText>}
        <QueryState
          compact
          query={query}
          errorTitle="Couldn't load receiving"
          skeleton={<Finding text="Finding your orders…" />}
        >
          {(queue) => <Rows rows={rowsOf(queue)} />}
        </QueryState>
      </Stack>
    </Section>
  );
}

function Rows({ rows }: { rows: readonly ReceivingRow[] }) {
  // Must stay above the early return: React needs the same hooks on each render, and the list can
  // go from empty to filled.
  const { navigate } = useNavigation<WholesaleNavigation>();
  if (rows.length === 0) return <ThemedText tone="muted">Nothing to check right now.</ThemedText>;
  return (
    <ListGroup>
      {rows.map((row) => (
        <ListRow
          key={row.purchase_order_id}
          title={row.wholesaler}
          subtitle={[row.po_number, taskOf(row)].filter(Boolean).join(' · ')}
          onPress={() => navigate('PurchaseOrder', { id: row.purchase_order_id, side: 'BUYER', receiving: true })}
        />
      ))}
    </ListGroup>
  );
}

/** Lists each order once. If it still has goods to count, that comes before its problems. */
function rowsOf({ awaiting, partial, issues }: ReceivingQueue): ReceivingRow[] {
  // Counting comes first, so an order that is also among the issues keeps this earlier place and
  // its row from here.
  const counting = [...awaiting, ...partial];
  const ids = counting.map(({ purchase_order_id }) => purchase_order_id);
  return [...counting, ...issues.filter(({ purchase_order_id }) => !ids.includes(purchase_order_id))];
}

function taskOf({ unbooked_lines, open_claims }: ReceivingRow): string {
  // Goods not yet in stock outrank a claim: 2 unbooked lines and 1 open claim give 'Stock not
  // added'. A 0 or an absent number counts as none.
  if (unbooked_lines) return 'Stock not added';
  return open_claims ? 'Goods problem' : 'Check goods';
}
