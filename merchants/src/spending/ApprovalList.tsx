/*
 * Splits the approvals into those still pending and those already decided, and draws both with the
 * same row. The pending ones are in view from the start; the others appear once the toggle is
 * pressed. A tap on a row pushes the order's screen from the buyer's side, and nothing is decided
 * in the list itself.
 */
import { ListRow, LongRows, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { WholesaleNavigation } from '../navigation/WholesaleScreen';
import { moneyText } from '../records/moneyText';
import type { ProcurementApproval } from '../records/Procurement';
import { PanelToggle } from '../shared/PanelToggle';

/**
 * A decided status without an entry here reads 'Needs changes', as CHANGES_REQUESTED does.
 */
const DECISIONS: Record<string, string> = { APPROVED: 'Agreed', REJECTED: 'Declined' };

/**
 * Any status but PENDING counts as past, so an unknown one lands behind the toggle and not among
 * the waiting.
 */
const isWaiting = ({ status }: ProcurementApproval) => status === 'PENDING';

/** Each approval leads to its order, where the user decides it. */
export function ApprovalList({ approvals }: { approvals: readonly ProcurementApproval[] }) {
  const navigation = useNavigation<WholesaleNavigation>();
  const [showsPast, setShowsPast] = useState(false);
  const waiting = approvals.filter(isWaiting);
  const past = approvals.filter((one) => !isWaiting(one));
  // Rows are keyed by order, so one list must not hold two approvals of the same order.
  const rows = (shown: readonly ProcurementApproval[]) => (
    <LongRows
      rows={shown}
      keyOf={({ purchase_order_id }) => purchase_order_id}
      rowHeight={72}
      renderRow={(approval) => (
        <ListRow
          title={approval.wholesaler}
          subtitle={approvalText(approval)}
          onPress={() => navigation.push('PurchaseOrder', { id: approval.purchase_order_id, side: 'BUYER' })}
        />
      )}
    />
  );
  return (
    <>
      <ThemedText variant="subheading">{`${waiting.length} waiting`}</ThemedText>
      {waiting.length > 0 ? rows(waiting) : <ThemedText tone="muted">No orders waiting for approval.</ThemedText>}
      <PanelToggle
        isOpen={showsPast}
        onToggle={() => setShowsPast(!showsPast)}
        labels={['Past requests', 'Hide past requests']}
      />
      {showsPast && past.length > 0 && rows(past)}
    </>
  );
}

/**
 * Parts that are false or empty drop out before joining. A pending 4000.00 of the user's own gives
 * 'UGX 4,000 · PO-2 · Your request'; a decided one ends with its decision.
 */
const approvalText = (approval: ProcurementApproval) =>
  [
    moneyText(approval.total),
    approval.po_number,
    approval.mine && 'Your request',
    !isWaiting(approval) && (DECISIONS[approval.status] ?? 'Needs changes'),
  ]
    .filter(Boolean)
    .join(' · ');
