import { Stack } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { Dispatch } from 'react';
import type { AssistedOverlay } from '../assisted/AssistedOverlay';
import { CustomerHead } from './CustomerHead';
import { DeleteCustomer } from './DeleteCustomer';
import type { DirectoryMove, OpenCustomer } from './directoryState';
import { EditCustomer } from './EditCustomer';
import { justSavedQuery } from './justSaved';
import { useNamesakes } from './nameOverShop';
import { ServeCustomer } from './ServeCustomer';
import { useRecentOrders } from './useRecentOrders';

interface CustomerPageProps {
  tab: string;
  view: OpenCustomer;
  /** False while an assisted session hides the directory. */
  visible: boolean;
  move: Dispatch<DirectoryMove>;
  onLeave: () => void;
  onShop: (session: AssistedOverlay) => void;
}

export function CustomerPage({ visible, onLeave, onShop, ...page }: CustomerPageProps) {
  const { tab, move } = page;
  const { data: customer = page.view.customer } = useQuery(justSavedQuery(page.view.customer.reference));
  const view = { ...page.view, customer };
  const orders = useRecentOrders({ ...page, saved: customer, visible });
  useNamesakes(customer);
  if (view.show === 'edit') return <EditCustomer tab={tab} customer={customer} move={move} />;
  return (
    <Stack gap={4}>
      <CustomerHead customer={customer} />
      {view.show === 'delete' ? (
        <DeleteCustomer tab={tab} customer={customer} move={move} />
      ) : (
        <ServeCustomer {...page} view={view} orders={orders} onLeave={onLeave} onShop={onShop} />
      )}
    </Stack>
  );
}
