import { useEffect, useState } from 'react';
import { useOrderParams } from '../navigation/useOrderParams';

/** For `IntoView`: changes once if the user has opened the order's page to pay, and there is a way to. */
export function usePayAt(takesPayment: boolean): number {
  const { payAt } = useOrderParams();
  const [soughtAt, seek] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: Where a payment fails later, nothing moves under the finger.
  useEffect(() => {
    if (takesPayment && payAt) seek(payAt);
  }, [payAt]);
  return soughtAt;
}
