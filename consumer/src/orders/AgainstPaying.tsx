import type { ReactNode } from 'react';
import { PayVariantContext } from '../payments/PayVariantContext';
import { usePinState } from './lost/usePinState';
import { isAgainstPaying } from './payingDoubt';
import { useCancelDoubt } from './useCancelDoubt';

interface AgainstPayingProps {
  orderId: string;
  isFood: boolean;
  children: ReactNode;
}

/** Around the ways to pay: no colour calls to pay an order where `BeforePaying` advises against it. */
export function AgainstPaying({ orderId, isFood, children }: AgainstPayingProps) {
  const cancelled = useCancelDoubt(orderId);
  const pin = usePinState(orderId, { isFood });
  return (
    <PayVariantContext value={isAgainstPaying({ cancelled, pin }) ? 'secondary' : 'primary'}>
      {children}
    </PayVariantContext>
  );
}
