/*
 * Reads the current goods of one supplier and lists them, or says that the saved listing was not
 * found. The card mounts this only while its goods are open.
 */
import { IntoView, QueryState, Stack, ThemedText } from '@marevo/ui';
import { checkSupplierSource } from '../../api/calls/businessSuppliers';
import { useBusinessQuery } from '../page/useBusinessQuery';
import { SupplyItemFacts } from './SupplyItemFacts';

/** What a supplier sells now. */
export function SupplierGoods({ supplierId }: { supplierId: string }) {
  // The supplier's id is part of the name, so that one supplier's answer is not taken for
  // another's.
  const goods = useBusinessQuery({
    name: ['supplier-goods', supplierId],
    // An answer about another record fails the query, so its goods never reach the list and
    // QueryState shows the error instead.
    read: async (businessId) => {
      const answer = await checkSupplierSource(businessId, supplierId);
      if (answer.recordId !== supplierId) throw new Error('Supplier changed.');
      return answer;
    },
  });
  return (
    <QueryState query={goods} compact skeletonRows={1}>
      {({ items, more }) => (
        <IntoView>
          <Stack gap={3}>
            {items.length === 0 && (
              <ThemedText>The saved listing was not found. Search again to see current goods.</ThemedText>
            )}
            {items.map(({ id, title, price, currency, basis, minimum }) => (
              <SupplyItemFacts key={id} item={{ id, title, price, currency, basis, minimum }} />
            ))}
            {more && <ThemedText tone="muted">More goods may be available in Buy wholesale.</ThemedText>}
          </Stack>
        </IntoView>
      )}
    </QueryState>
  );
}
