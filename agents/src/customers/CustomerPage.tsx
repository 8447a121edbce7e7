/*
 * Shows one opened customer and picks between serving, editing and deleting them by `view.show`.
 * The customer in the view may be older than a correction saved since, so the newest known details
 * are laid over it before anything is drawn. A changed phone number is also passed to the orders,
 * which depend on whom the number leads to.
 */
import { Stack } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { Dispatch } from 'react';
import type { AssistedOverlay } from '../assisted/AssistedOverlay';
import { CustomerHead } from './CustomerHead';
import { detailsOf, isLike } from './customerCalls';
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
  // Without a saved correction under this reference, the customer the page was opened with is
  // used.
  const { data: customer = page.view.customer } = useQuery(justSavedQuery(page.view.customer.reference));
  const view = { ...page.view, customer };
  // A correction has arrived after its form was left: the page is being opened anew.
  const isCorrected = view.show === 'customer' && !isLike(customer, { phone: detailsOf(page.view.customer).phone });
  const orders = useRecentOrders({ ...page, corrected: isCorrected ? customer : undefined, visible });
  useNamesakes(customer);
  // This return must stay below the hooks: React needs the same hooks in each render, whichever
  // part is shown.
  if (view.show === 'edit') return <EditCustomer tab={tab} customer={customer} move={move} />;
  return (
    <Stack gap={4}>
      <CustomerHead customer={customer} />
      {view.show === 'delete' ? (
        <DeleteCustomer tab={tab} customer={customer} move={move} />
      ) : (
        <ServeCustomer
          {...page}
          view={view}
          visible={visible}
          orders={orders}
          isCorrected={isCorrected}
          onLeave={onLeave}
          onShop={onShop}
        />
      )}
    </Stack>
  );
}
