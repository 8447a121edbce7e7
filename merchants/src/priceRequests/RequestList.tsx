/*
 * Lists one side's requests as rows that open a request by its id. requestGroups splits and orders
 * them, requestLabel words each row for that side, and past requests stay hidden until asked for.
 */
import { ListRow, LongRows, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import type { MerchantPriceRequest } from '../records/PriceRequest';
import { PanelToggle } from '../shared/PanelToggle';
import { type RequestSide, requestGroups, requestLabel } from './requestState';

interface RequestListProps {
  requests: readonly MerchantPriceRequest[];
  side: RequestSide;
  onOpen: (id: string) => void;
}

/** All requests of one side: those under way, and the past ones on demand. */
export function RequestList({ requests, side, onOpen }: RequestListProps) {
  // Local to this list, so past requests are hidden again after a request was opened and left,
  // because the list is unmounted meanwhile.
  const [showsPast, setShowsPast] = useState(false);
  const { current, past } = requestGroups(requests, side);
  // Both groups share these rows; only the current ones name their goods before the label.
  const rows = (shown: readonly MerchantPriceRequest[], withGoods = false) => (
    <LongRows
      rows={shown}
      keyOf={({ rfq_id }) => rfq_id}
      rowHeight={72}
      renderRow={(request) => {
        const label = requestLabel(request, side);
        return (
          <ListRow
            title={request.other_party}
            subtitle={withGoods ? `${goodsText(request)} · ${label}` : label}
            role="button"
            onPress={() => onOpen(request.rfq_id)}
          />
        );
      }}
    />
  );
  return (
    <>
      <ThemedText variant="subheading">{side === 'BUYER' ? 'Your requests' : 'Requests from buyers'}</ThemedText>
      {current.length > 0 ? rows(current, true) : <ThemedText tone="muted">No requests waiting.</ThemedText>}
      <PanelToggle
        isOpen={showsPast}
        onToggle={() => setShowsPast(!showsPast)}
        labels={['Past requests', 'Hide past requests']}
      />
      {showsPast && past.length > 0 && rows(past)}
    </>
  );
}

function goodsText({ lines }: MerchantPriceRequest): string {
  // Uses || so that an empty product name gives 'Goods', just as a request without lines does.
  const first = lines[0]?.product_name || 'Goods';
  // Three lines starting with rice read 'Rice 25 kg + 2 more'.
  return lines.length > 1 ? `${first} + ${lines.length - 1} more` : first;
}
