import { errorMessage, InlineAlert, IntoView, LoadingSkeleton, Stack, ThemedText } from '@marevo/ui';
import { checkSupplierSource } from '../../api/calls/businessSuppliers';
import { useBusinessQuery } from '../page/useBusinessQuery';
import { SupplyItemFacts } from './SupplyItemFacts';

/** What a supplier sells now. */
export function SupplierGoods({ supplierId }: { supplierId: string }) {
  const { data, error, isFetching, refetch } = useBusinessQuery({
    name: ['supplier-goods', supplierId],
    read: async (businessId) => {
      const goods = await checkSupplierSource(businessId, supplierId);
      if (goods.recordId !== supplierId) throw new Error('Supplier changed.');
      return goods;
    },
  });
  if (error && !isFetching) {
    return (
      <InlineAlert tone="alert" action={{ label: 'Try again', onPress: () => void refetch() }}>
        {errorMessage(error, 'Could not complete this action.')}
      </InlineAlert>
    );
  }
  if (!data) return <LoadingSkeleton rows={1} />;
  return (
    <IntoView>
      <Stack gap={3}>
        {data.items.length === 0 && (
          <ThemedText>The saved listing was not found. Search again to see current goods.</ThemedText>
        )}
        {data.items.map(({ id, title, price, currency, basis, minimum }) => (
          <SupplyItemFacts key={id} item={{ id, title, price, currency, basis, minimum }} />
        ))}
        {data.more && <ThemedText tone="muted">More goods may be available in Buy wholesale.</ThemedText>}
      </Stack>
    </IntoView>
  );
}
