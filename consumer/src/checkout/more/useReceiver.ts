import type { ConsumerCart } from '../../api/calls/cart';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { NO_RECEIVER } from './receiverForm';

/** Belongs to the cart, which goes with its order: it outlives a look at the goods, and the next order starts without it. */
export const useReceiver = (cart: ConsumerCart | undefined) =>
  useCustomerForm(`receiver ${cart?.cart?.cart_id}`, NO_RECEIVER);
