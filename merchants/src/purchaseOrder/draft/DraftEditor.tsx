import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { DraftApproval } from './DraftApproval';
import { DraftGoods } from './DraftGoods';
import { DraftPlace } from './DraftPlace';
import { DraftTotal } from './DraftTotal';
import { SendDraft } from './SendDraft';
import { useDraft } from './useDraft';

export interface DraftEditorProps {
  order: WholesalePurchaseOrder;
  /** Reads the order and the lists of orders again. */
  onRefresh: () => unknown;
  disabled: boolean;
}

/** Where the buyer checks goods, price and delivery, and sends the order. */
export function DraftEditor(props: DraftEditorProps) {
  const draft = useDraft(props);
  return (
    <>
      <DraftGoods draft={draft} />
      <DraftPlace draft={draft} />
      <DraftTotal draft={draft} />
      <DraftApproval draft={draft} onDone={props.onRefresh} />
      <SendDraft draft={draft} />
    </>
  );
}
