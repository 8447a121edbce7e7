import { typedCount } from '@marevo/ui';
import type { PackSize } from '../../records/goods/packSize';
import type { FarmDetailScope } from '../farmParams';
import type { FarmListingPreview } from '../product/farmListing';

/** A line of the cart as the server is asked about it. */
export interface FarmCartRequestLine extends FarmDetailScope {
  quantity: number;
}

/** A farm product as its preview showed it when it was added. */
export interface FarmCartLine {
  request: FarmCartRequestLine;
  name: string;
  merchant: string;
  merchantCity: string | null;
  photo: string | null;
  pack: PackSize | null;
  /** Shillings for one selling unit. */
  price: number;
}

export interface FarmCartState {
  lines: readonly FarmCartLine[];
  /** Grows with every change of the lines. */
  revision: number;
}

export const FARM_CART_MAX_LINES = 12;
export const FARM_CART_MAX_QUANTITY = 10_000;

export const emptyFarmCart: FarmCartState = { lines: [], revision: 0 };

export const farmCartQuantity = (value: unknown): value is number =>
  typeof value === 'number' && Number.isInteger(value) && value >= 1 && value <= FARM_CART_MAX_QUANTITY;

/** The quantity that somebody typed, or null. */
export function parseFarmQuantityInput(text: string): number | null {
  const quantity = Number(typedCount(text));
  return farmCartQuantity(quantity) ? quantity : null;
}

const quantityOf = ({ lines }: FarmCartState, id: string): number | undefined =>
  lines.find(({ request }) => request.listingId === id)?.request.quantity;

/** Sets how many of a product are wanted; 0 takes it out. A change that can't be made gives back the same cart. */
export function changeFarmCart(cart: FarmCartState, listingId: string, quantity: number): FarmCartState {
  const now = quantityOf(cart, listingId);
  if (now === undefined || now === quantity || !(quantity === 0 || farmCartQuantity(quantity))) return cart;
  const lines = cart.lines.flatMap((line) => {
    if (line.request.listingId !== listingId) return line;
    return quantity === 0 ? [] : { ...line, request: { ...line.request, quantity } };
  });
  return { lines, revision: cart.revision + 1 };
}

/** One more or one less than the cart holds now, so that each of two quick taps counts. It never goes below one. */
export function stepFarmCart(cart: FarmCartState, listingId: string, step: number): FarmCartState {
  const next = (quantityOf(cart, listingId) ?? 0) + step;
  return next < 1 ? cart : changeFarmCart(cart, listingId, next);
}

export function canAddFarmCart(cart: FarmCartState, listingId: string): boolean {
  const quantity = quantityOf(cart, listingId);
  return quantity === undefined ? cart.lines.length < FARM_CART_MAX_LINES : quantity < FARM_CART_MAX_QUANTITY;
}

/** Adds one. A product that is in the cart already keeps what was noted when it was first added. */
export function addFarmCart(cart: FarmCartState, scope: FarmDetailScope, product: FarmListingPreview): FarmCartState {
  const { listingId, groupId, cityId } = scope;
  const isOfScope =
    product.merchant_product_id === listingId &&
    product.group_id === (groupId ?? null) &&
    product.city_id === (cityId ?? null);
  if (!isOfScope || !canAddFarmCart(cart, listingId)) return cart;
  if (quantityOf(cart, listingId) !== undefined) return stepFarmCart(cart, listingId, 1);
  const line: FarmCartLine = {
    request: { listingId, quantity: 1, ...(groupId && { groupId }), ...(cityId && { cityId }) },
    name: product.name,
    merchant: product.merchant_name,
    merchantCity: product.merchant_city,
    photo: product.photos[0] ?? null,
    pack: product.pack,
    price: product.price,
  };
  return { lines: [...cart.lines, line], revision: cart.revision + 1 };
}
