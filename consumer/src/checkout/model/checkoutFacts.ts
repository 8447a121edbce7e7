import type { ConsumerCart } from '../../api/calls/cart';
import type { CartKind } from '../../cart/cartKind';
import type { CartPricing } from '../../records/checkout/cartPricing';
import type { DeliveryQuote } from '../../records/checkout/deliveryQuote';
import type { CheckoutChoices } from './checkoutChoices';
import type { DeliveryRequest } from './deliveryRequest';

/** How a read stands; the result of `useQuery` is one. */
export interface Reading {
  isSuccess: boolean;
  isError: boolean;
  isFetching: boolean;
  isPaused: boolean;
}

/** All that decides whether the cart can be ordered, and for how much. */
export interface CheckoutFacts {
  online: boolean;
  cart?: ConsumerCart;
  kind: CartKind;
  cartKey: string;
  choices: CheckoutChoices;
  /** What was tapped on "My places" is still on its way: the order may go elsewhere after it. */
  isPlaceChanging?: boolean;
  /** The places, or the pickup points to choose from, are still being read. */
  isFindingPlaces?: boolean;
  /** There is no pickup point to choose. */
  isFarFromStations?: boolean;
  /** What to do about a promo code or points that are typed, but not in the price. */
  unappliedDiscount?: string;
  /** A new place is marked on the map, but the user has not taken the mark: the order would go to the place before. */
  isMarkLoose?: boolean;
  /** Left out if the customer collects from the merchant, and as long as it is not known where to deliver. */
  request?: DeliveryRequest;
  pricing?: CartPricing;
  quote?: DeliveryQuote;
  reads: { cart: Reading; pricing: Reading; quote: Reading };
}

/** Where the order itself stands. */
export interface OrderProgress {
  isRunning: boolean;
  /** The phone has told whether an earlier order of food may be on its way. */
  knowsFoodInFlight: boolean;
  /** The food cart that may have become an order already. */
  foodCartInFlight?: string;
  /** An order of other things was sent, and it is not known whether the server has it. */
  isUnclear: boolean;
}

export const isRead = ({ isSuccess, isError, isFetching, isPaused }: Reading): boolean =>
  isSuccess && !isError && !isFetching && !isPaused;
