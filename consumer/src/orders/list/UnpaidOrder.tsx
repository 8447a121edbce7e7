import { InlineAlert } from '@marevo/ui';
import { paymentWork } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { type ComponentProps, useSyncExternalStore } from 'react';
import { orderPaymentQuery } from '../../payments/orderPaymentQuery';
import { checkingOrderPayment } from '../../payments/orderPaymentStates';
import { useMayBePaidYet } from '../../payments/useMayBePaidYet';
import { useBoughtAgain } from '../extras/boughtAgain';
import { usePinState } from '../lost/usePinState';
import { payingDoubt } from '../payingDoubt';
import { useSupportDoubt } from '../support/useSupportDoubt';
import { useCancelDoubt } from '../useCancelDoubt';

interface UnpaidOrderProps {
  orderId: string;
  /** Leads to the order. */
  link: Pick<ComponentProps<typeof InlineAlert>, 'title' | 'action'>;
  /** The text while no payment is on its way. */
  toPay?: string;
}

/**
 * Leads to an unpaid order. While its payment may still go through, which `useUnpaidOrders` reads, nobody is asked to
 * pay.
 */
export function UnpaidOrder({ orderId, link, toPay = 'It is not paid yet. Open it to pay.' }: UnpaidOrderProps) {
  const { data, isFetching } = useQuery({ ...orderPaymentQuery(orderId), enabled: false });
  const work = paymentWork(orderId);
  const { running, isUnclear } = useSyncExternalStore(work.subscribe, work.getView);
  const isChecked = running !== undefined || isFetching || checkingOrderPayment(data?.status);
  const doubt = useCancelDoubt(orderId);
  const supportDoubt = useSupportDoubt(orderId);
  const asked =
    (doubt && `${doubt} It is not paid.`) || (supportDoubt && `It is not paid yet. ${supportDoubt}`) || toPay;
  const again = useBoughtAgain(orderId);
  const pin = usePinState(orderId, { isWanted: again.isBoughtAgain }) === 'lost' ? 'lost' : 'here';
  const mayBePaidYet = useMayBePaidYet(orderId);
  const toDo = again.isBoughtAgain ? payingDoubt({ cancelled: doubt, pin, ...again, mayBePaidYet }) : asked;
  const text = isUnclear ? 'Its payment may have gone through. Open it to check.' : toDo;
  return (
    <InlineAlert tone="warning" {...link}>
      {isChecked ? 'Its payment is being checked.' : text}
    </InlineAlert>
  );
}
