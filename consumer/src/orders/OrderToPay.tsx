import { type ReactNode, useMemo } from 'react';
import { PayingContext } from '../payments/PayingContext';
import { BeforePaying } from './BeforePaying';
import { isCancelledElsewhere } from './isCancelledElsewhere';
import { useDeliveryPin } from './lost/useDeliveryPin';
import { usePinState } from './lost/usePinState';
import { isAgainstPaying } from './payingDoubt';
import { useCancelDoubt } from './useCancelDoubt';

interface OrderToPayProps {
  orderId: string;
  isFood: boolean;
  children: ReactNode;
}

/** Gives the part that takes the payment of an order all that the order has to say about paying. */
export function OrderToPay({ orderId, isFood, children }: OrderToPayProps) {
  const cancelled = useCancelDoubt(orderId);
  const pin = usePinState(orderId, { isFood });
  const variant = isAgainstPaying({ cancelled, pin }) ? 'secondary' : 'primary';
  // Paying waits, at most a minute, until it is known whether the PIN comes: nobody can collect without it.
  const isHeld = useDeliveryPin(orderId) === undefined;
  const paying = useMemo(
    () =>
      ({ doubt: <BeforePaying orderId={orderId} isFood={isFood} />, variant, isHeld, isCancelledElsewhere }) as const,
    [orderId, isFood, variant, isHeld],
  );
  return <PayingContext value={paying}>{children}</PayingContext>;
}
