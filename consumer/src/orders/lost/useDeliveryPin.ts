import { useQuery } from '@tanstack/react-query';
import { useWhileShown } from '../../navigation/useWhileShown';
import { getDeliveryPin } from '../../session/savedDeliveryPins';
import { DELIVERY_PINS } from '../ordersQuery';
import { useFindLostOrders } from './useLostOrders';

/** The PIN of an order. Null: this phone has none, also after a look for lost answers. Undefined while it is being read. */
export function useDeliveryPin(orderId: string): string | null | undefined {
  const findLostOrders = useFindLostOrders();
  const { data } = useQuery({
    queryKey: [...DELIVERY_PINS, orderId],
    queryFn: async () => {
      const pin = await getDeliveryPin(orderId);
      if (pin) return pin;
      await findLostOrders();
      return getDeliveryPin(orderId);
    },
    retry: false,
    enabled: useWhileShown(),
  });
  return data;
}
