/*
 * Lists the wholesalers that match the filters, page by page. Each card leads on to that
 * wholesaler's goods and holds the further actions for dealing with them. Both report through the
 * same `dispatch`, so nothing about the choice is kept here.
 */
import { Badge, Button, Card, countOf, Stack, ThemedText } from '@marevo/ui';
import { type Dispatch, memo } from 'react';
import { wholesaleSuppliers } from '../../../api/calls/businessWholesale';
import type { BusinessWholesaler } from '../../../records/business/wholesale';
import { joined } from '../../../texts/joined';
import { FoundRows } from '../../page/FoundRows';
import { useBusinessPages } from '../../page/useBusinessPages';
import { SupplierActions } from '../SupplierActions';
import type { WholesaleEvent, WholesaleSearch } from '../wholesaleState';

interface FoundWholesalersProps {
  filters: Extract<WholesaleSearch, { finds: 'wholesalers' }>['filters'];
  search: number;
  dispatch: Dispatch<WholesaleEvent>;
}

export function FoundWholesalers({ filters, search, dispatch }: FoundWholesalersProps) {
  // The name holds everything that tells one search from another. Without the count, a repeated
  // search with equal filters would share the name of the one before.
  const found = useBusinessPages({
    name: ['wholesale-wholesalers', filters, search],
    // Reads up to 30 at a time. The offset comes from `next_offset` of the page before.
    read: (businessId, offset?: number) => wholesaleSuppliers(businessId, { ...filters, limit: 30, offset }),
    next: ({ next_offset }) => next_offset,
  });
  return (
    <FoundRows
      found={found}
      rowsOf={wholesalersOf}
      keyOf={merchantId}
      renderRow={(wholesaler) => <WholesalerCard wholesaler={wholesaler} dispatch={dispatch} />}
      rowHeight={250}
      more="More results"
      none="No wholesaler found. Try another name or another town."
    />
  );
}

/**
 * Picks the rows out of one page of the answer. Like `merchantId`, it stays the same function
 * between renders.
 */
const wholesalersOf = ({ wholesalers }: { wholesalers: BusinessWholesaler[] }) => wholesalers;
const merchantId = ({ merchant_id }: BusinessWholesaler) => merchant_id;

interface WholesalerCardProps {
  wholesaler: BusinessWholesaler;
  dispatch: Dispatch<WholesaleEvent>;
}

/**
 * Renders again only when the wholesaler or `dispatch` changes. The event carries the whole
 * record, not just the id, and SupplierActions gets the same record.
 */
const WholesalerCard = memo(({ wholesaler, dispatch }: WholesalerCardProps) => (
  <Card>
    <Stack gap={3}>
      <Stack gap={1}>
        <ThemedText variant="subheading">{wholesaler.business_name}</ThemedText>
        <ThemedText tone="muted">{joined([wholesaler.city, countOf(wholesaler.products, 'offer')], ' · ')}</ThemedText>
        {wholesaler.sponsored && <Badge>Sponsored</Badge>}
      </Stack>
      <Button block about={wholesaler.business_name} onPress={() => dispatch({ type: 'wholesalerOpened', wholesaler })}>
        See goods
      </Button>
      <SupplierActions supplier={wholesaler} dispatch={dispatch} />
    </Stack>
  </Card>
));
