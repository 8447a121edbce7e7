import { Button, countOf, InlineAlert, IntoView, ThemedText } from '@marevo/ui';
import { useMemo, useState } from 'react';
import { buyerOrderPriority, buyerTrackingGroup, withoutCount } from '../../purchaseOrder/tracking/buyerOrderStates';
import type { BuyerPurchaseOrderRow } from '../../records/BuyerOrders';
import { useMyPermissions } from '../../session/capabilities';
import { NothingBought } from '../../shared/NothingBought';
import { PoList } from './PoList';

interface BuyerOrderGroupsProps {
  rows: readonly BuyerPurchaseOrderRow[];
  /** Whether the order has ended without goods, and the buyer hasn't been told yet. */
  isNewEnding: (row: BuyerPurchaseOrderRow) => boolean;
  search: string;
  showPast: boolean;
  /** The buyer has come here to see past orders. */
  leadsToPast: boolean;
  togglePast: () => void;
}

/** The purchase orders by what the buyer has to do. */
export function BuyerOrderGroups({
  rows,
  isNewEnding,
  search,
  showPast,
  leadsToPast,
  togglePast,
}: BuyerOrderGroupsProps) {
  const words = search.trim().toLowerCase();
  // Scrolls to the past orders only on arrival: later, the search field would move away while the buyer types in it.
  const [isArriving, setArriving] = useState(leadsToPast);
  if (isArriving && words) setArriving(false);
  const mayCount = useMyPermissions()?.includes('purchasing.receive') ?? false;
  const { action, ongoing, past } = useMemo(
    () => buyerOrderGroups(mayCount ? rows : rows.map(withoutCount), words),
    [rows, words, mayCount],
  );
  const isPastOpen = showPast || words !== '';
  const newEndings = past.filter(isNewEnding);
  const shownPast = isPastOpen ? past : newEndings;
  if (action.length + ongoing.length + past.length === 0) {
    if (!words) return <NothingBought text="No stock orders yet." />;
    return <ThemedText tone="muted">No matching orders.</ThemedText>;
  }
  return (
    <>
      {newEndings.length > 0 && (
        <InlineAlert tone="warning">
          {`${countOf(newEndings.length, 'order')} ended without goods. See below.`}
        </InlineAlert>
      )}
      <OpenOrders title="Needs your attention" rows={action} />
      <OpenOrders title="Waiting for goods" rows={ongoing} />
      {past.length > 0 && (
        <Button variant="secondary" block icon="history" expanded={isPastOpen} onPress={togglePast}>
          {`${showPast ? 'Hide' : 'See'} past orders (${past.length})`}
        </Button>
      )}
      {shownPast.length > 0 && (
        <IntoView on={isArriving ? undefined : 0}>
          <PoList rows={shownPast} />
        </IntoView>
      )}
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
