import { Button, ThemedText } from '@marevo/ui';
import { useMemo } from 'react';
import { buyerOrderPriority, buyerTrackingGroup } from '../../purchaseOrder/tracking/buyerOrderStates';
import type { BuyerPurchaseOrderRow } from '../../records/BuyerOrders';
import { PoList } from './PoList';

interface BuyerOrderGroupsProps {
  rows: readonly BuyerPurchaseOrderRow[];
  search: string;
  showPast: boolean;
  togglePast: () => void;
}

/** The purchase orders by what the buyer has to do. */
export function BuyerOrderGroups({ rows, search, showPast, togglePast }: BuyerOrderGroupsProps) {
  const words = search.trim().toLowerCase();
  const { action, ongoing, past } = useMemo(() => buyerOrderGroups(rows, words), [rows, words]);
  if (action.length + ongoing.length + past.length === 0) {
    return (
      <ThemedText tone="muted">{words ? 'No matching orders.' : 'No stock orders yet. Find goods to buy.'}</ThemedText>
    );
  }
  return (
    <>
      <OpenOrders title="Needs your attention" rows={action} />
      <OpenOrders title="Waiting for goods" rows={ongoing} />
      {past.length > 0 && (
        <Button variant="secondary" block icon="history" expanded={showPast || words !== ''} onPress={togglePast}>
          {`${showPast ? 'Hide' : 'See'} past orders (${past.length})`}
        </Button>
      )}
      {past.length > 0 && (showPast || words !== '') && <PoList rows={past} />}
    </>
  );
}

const OpenOrders = ({ title, rows }: { title: string; rows: BuyerPurchaseOrderRow[] }) =>
  rows.length > 0 && (
    <>
      <ThemedText variant="subheading" accessibilityRole="header">{`${title} (${rows.length})`}</ThemedText>
      <PoList rows={rows} />
    </>
  );

/** The orders that hold the words, by what the buyer has to do; the most urgent ones first. */
export function buyerOrderGroups(rows: readonly BuyerPurchaseOrderRow[], words: string) {
  const found = rows
    .filter(({ wholesaler, po_number, item_names }) =>
      [wholesaler, po_number, ...(item_names ?? [])].some((text) => text?.toLowerCase().includes(words)),
    )
    .sort((one, other) => buyerOrderPriority(one.lifecycle) - buyerOrderPriority(other.lifecycle));
  const inGroup = (group: string) => found.filter((row) => buyerTrackingGroup(row) === group);
  return { action: inGroup('action'), ongoing: inGroup('ongoing'), past: inGroup('past') };
}
