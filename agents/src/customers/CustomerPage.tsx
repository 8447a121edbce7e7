import { Stack } from '@marevo/ui';
import type { Dispatch } from 'react';
import type { AssistedOverlay } from '../assisted/AssistedOverlay';
import { CustomerHead } from './CustomerHead';
import { DeleteCustomer } from './DeleteCustomer';
import type { DirectoryMove, OpenCustomer } from './directoryState';
import { EditCustomer } from './EditCustomer';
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
  const { view, tab, move } = page;
  const orders = useRecentOrders({ ...page, visible });
  if (view.show === 'edit') return <EditCustomer customer={view.customer} move={move} />;
  return (
    <Stack gap={5}>
      <CustomerHead customer={view.customer} />
      {view.show === 'delete' ? (
        <DeleteCustomer tab={tab} customer={view.customer} move={move} />
      ) : (
        <ServeCustomer {...page} orders={orders} onLeave={onLeave} onShop={onShop} />
      )}
    </Stack>
  );
}
