import { useEffect, useState } from 'react';
import { useOrderParams } from '../navigation/useOrderParams';

/** For `IntoView`: changes once for whoever has opened the order's page to pay, as soon as there is a way to. */
export function usePayAt(takesPayment: boolean): number {
  const { payAt } = useOrderParams();
  const [soughtAt, seek] = useState(0);
  useEffect(() => {
    if (takesPayment && payAt) seek(payAt);
  }, [takesPayment, payAt]);
  return soughtAt;
}
