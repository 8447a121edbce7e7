import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { ConsumerRouteParams } from '../navigation/routes';

/** For `IntoView`: changes once for whoever has opened the order's page to pay, as soon as there is a way to. */
export function usePayAt(takesPayment: boolean): number {
  const params = useRoute().params as Partial<ConsumerRouteParams['OrderDetail']> | undefined;
  const payAt = params?.payAt;
  const [soughtAt, seek] = useState(0);
  useEffect(() => {
    if (takesPayment && payAt) seek(payAt);
  }, [takesPayment, payAt]);
  return soughtAt;
}
