/*
 * Shows the matches for one search term, each with its price and, where possible, a button to save
 * its seller. That button needs both the member's permission and enough data to name the seller to
 * the server, which `sellerOf` decides for each item. Items without it are still shown.
 */
import { Card, Divider, Stack, ThemedText } from '@marevo/ui';
import { Fragment } from 'react';
import type { SupplyItem, SupplyMatch } from '../../records/business/suppliers';
import { canSaveSuppliers } from '../businessPermissions';
import { SaveSupplier } from '../market/SaveSupplier';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { SupplyItemFacts } from './SupplyItemFacts';

/** What was found for one line of the list. */
export function SupplyMatchCard({ match }: { match: SupplyMatch }) {
  const canSave = canSaveSuppliers(useOpenBusiness().permissions);
  const { term, items, more } = match;
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="heading">{term}</ThemedText>
        {items.length === 0 && <ThemedText tone="muted">No matches. Try a shorter item name.</ThemedText>}
        {items.map((item) => {
          // False without the permission and undefined if the seller cannot be named; either way
          // no save button is drawn.
          const seller = canSave && sellerOf(match, item);
          return (
            <Fragment key={item.id}>
              <Divider />
              <SupplyItemFacts item={item} />
              {seller && (
                <SaveSupplier
                  seller={seller}
                  name={item.seller || item.title}
                  thing={item.seller ? item.title : undefined}
                />
              )}
            </Fragment>
          );
        })}
        {more && <ThemedText tone="muted">More matches may be available in Find things or Buy wholesale.</ThemedText>}
      </Stack>
    </Card>
  );
}

/** How the server finds the seller again: a wholesaler by its id, others by the thing and the search that found it. */
function sellerOf({ kind, query }: SupplyMatch, { id, supplierId }: SupplyItem) {
  // An item 'x1' from supplier 's9' gives the listing id 's9'. Without a supplier id there is
  // nothing to save, and the item's own id is not used instead.
  if (kind === 'WHOLESALE') return supplierId ? { kind, listingId: supplierId } : undefined;
  // Here the item's own id is sent, together with the query of the match. A match without a query
  // offers no saving.
  return query ? { kind, listingId: id, query } : undefined;
}
