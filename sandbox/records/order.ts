import { stateOf } from '../server/World';
import { idOf } from './idOf';

export interface OrderedItem {
  offerId: string;
  productId: string;
  name: string;
  /** Its size, colour and the like, and what its buyer chose. */
  variantOptions?: Record<string, string>;
  shop: { id: string; name: string };
  price: number;
  quantity: number;
  /** What its buyer chose for a dish, in words. */
  choices?: string[];
  /** What its buyer chose, by the keys of the options. */
  customization?: Record<string, unknown>;
}

/** A customer's order. States are upper-case words with "_", such as "OUT_FOR_DELIVERY". */
export interface Order {
  id: string;
  number: string;
  customerId: string;
  state: string;
  /** The state of a shop's part, by shop, if it differs from the order's. */
  partStates: Record<string, string>;
  /** The shops whose part was cancelled before the order was paid: it costs nothing. */
  neverPaid: string[];
  /** "PAID", or how far the payment is. */
  payment: string;
  /** The parcel waits at a collection point. */
  collectable: boolean;
  deliveryStates: string[];
  refundStates: string[];
  placedAt: string;
  fulfilment: 'DELIVERY' | 'PICKUP';
  /** The pickup point that the customer has chosen. Left out if they collect the order in the shop. */
  stationId?: string;
  /** The point of the door to which it is brought. Orders from before the start of a world name none. */
  door?: { latitude: number; longitude: number };
  deliveryFee: number;
  /** How much less than its fee the delivery costs without all of these shops together. */
  savedWithout: (shops: string[]) => number;
  /** How it is brought, as its customer chose at the checkout: "STANDARD", or another service. */
  service: string;
  /** The vehicle that was priced at the checkout; a motorcycle if left out. */
  vehicle?: string;
  /** Something of it comes from another town. */
  isInterCity?: boolean;
  /** When it is brought, if its customer has chosen a time. */
  deliverAt?: string;
  /** When it comes, as its customer read at the checkout. */
  estimate?: { earliest: string; latest: string };
  /** Somebody else who takes it at the door. */
  recipient?: { name: string; phone: string };
  /** Its shop brings it, and no delivery partner. */
  isBroughtByShop?: boolean;
  /** What promo codes and points took off. */
  discount: number;
  /** The tax on top of the prices. */
  taxAdded: number;
  /** What each promo code took off. */
  promotions: { code: string; off: number }[];
  /** The cart that became this order. */
  cartId?: string;
  /** The customer tells this PIN at the handover. */
  deliveryPin?: string;
  items: OrderedItem[];
  /** Reward points that were spent on it. */
  pointsUsed: number;
  /** What was written for somebody who gets it as a gift. */
  gift?: {
    recipientName?: string;
    recipientPhone?: string;
    message?: string;
    senderName?: string;
    instructions?: string;
  };
  prescriptionPhotos: number;
  /** The digital items that its customer has opened. */
  openedItems: string[];
  /** Bought from people, who bring it themselves. */
  isSecondHand?: boolean;
  /** The offers that the customer has reported as counterfeits. */
  reportedOffers: string[];
  /** When the order last changed. Left out if there was no news since it was placed. */
  changedAt?: string;
}

/** Newest first. */
export const ordersIn = stateOf<Order[]>(() => []);

/** What each way to the customer usually costs. */
const usualFee = ({ fulfilment, stationId }: Partial<Order>) => {
  if (stationId) return 2_000;
  return fulfilment === 'PICKUP' ? 0 : 5_000;
};

let placed = 105_000;

export function order({ number = `MRV-${++placed}`, ...fields }: Partial<Order> = {}): Order {
  return {
    id: idOf(number),
    number,
    customerId: 'customer',
    state: 'PREPARING',
    partStates: {},
    neverPaid: [],
    payment: 'PAID',
    collectable: false,
    deliveryStates: [],
    refundStates: [],
    placedAt: new Date().toISOString(),
    fulfilment: 'DELIVERY',
    deliveryFee: usualFee(fields),
    savedWithout: () => 0,
    service: 'STANDARD',
    discount: 0,
    taxAdded: 0,
    promotions: [],
    items: [],
    pointsUsed: 0,
    prescriptionPhotos: 0,
    openedItems: [],
    reportedOffers: [],
    ...fields,
  };
}
