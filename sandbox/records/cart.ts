import { stateOf } from '../server/World';
import { newId } from './newId';

export interface CartLine {
  id: string;
  offerId: string;
  quantity: number;
  /** The price of one piece when it was added. */
  price: number;
  /** What its buyer chose, as the cart shows it. */
  choices?: { label: string; value: string }[];
  /** The same by the keys of the options, as it was sent: buying it again takes it from here. */
  customization?: Record<string, unknown>;
}

export interface Cart {
  id: string;
  /** Grows with every change. */
  version: number;
  lines: CartLine[];
  promoCodes: string[];
  /** Reward points that lower its price. */
  points: number;
}

/** By customer. */
export const cartsIn = stateOf(() => new Map<string, Cart>());

export function cart(fields: Partial<Cart> = {}): Cart {
  return { id: newId('cart'), version: 1, lines: [], promoCodes: [], points: 0, ...fields };
}

export function cartLine(fields: Pick<CartLine, 'offerId' | 'price'> & Partial<CartLine>): CartLine {
  return { id: newId('line'), quantity: 1, ...fields };
}
