/*
 * Lists what a shop has sold to other shops. One query reads the sales with the token of the
 * current session, QueryState covers the time without data, and a press on a row opens that order
 * from the seller's side through the merchants' navigation context. The surrounding session thus
 * decides whose orders appear.
 */
import { getBaseUrl, MerchantNavigationContext, useAuth } from '@marevo/merchants/parts';
import { formatMoneyText, ListGroup, ListRow, QueryState, Section, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useContext } from 'react';
import { requestAs } from './openSandboxWorld';

interface Sale {
  purchase_order_id: string;
  po_number: string;
  buyer: string;
  lifecycle_label: string;
  goods_total: string;
}

/** The wholesale orders that a shop got. In the merchants' own app they stand on a screen of their own. */
export function ShopOrders() {
  const token = useAuth().session?.token ?? '';
  const { open } = useContext(MerchantNavigationContext);
  // The token is part of the key, so two sessions never share cached rows. The first word,
  // "sales", is also one that useWatchedOrders looks for when it refetches.
  const query = useQuery({
    queryKey: ['sales', token],
    // An answer without `sales` becomes an empty list, which ends in "No orders yet."
    queryFn: async () =>
      ((await requestAs(getBaseUrl(), token)('/merchants/wholesale/sales')) as { sales?: Sale[] }).sales ?? [],
    refetchOnMount: 'always',
  });
  return (
    <Section title="Orders from other shops">
      <QueryState compact query={query} errorTitle="Couldn't load the orders" skeleton={null}>
        {(sales) =>
          sales.length === 0 ? (
            <ThemedText tone="muted">No orders yet.</ThemedText>
          ) : (
            <ListGroup>
              {sales.map(({ purchase_order_id: id, po_number, buyer, lifecycle_label, goods_total }) => (
                <ListRow
                  key={id}
                  icon="receipt"
                  title={`${buyer} · ${lifecycle_label}`}
                  subtitle={`${po_number} · ${formatMoneyText(goods_total)}`}
                  onPress={() => open('PurchaseOrder', { id, side: 'SELLER' })}
                />
              ))}
            </ListGroup>
          )
        }
      </QueryState>
    </Section>
  );
}
