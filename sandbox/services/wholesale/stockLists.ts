/*
 * Keeps the lists of wholesale goods of each business, one of them its cart, in the collection
 * that `stockListsIn` gives for the world. Changes come in through `setItem`, for one offer in a
 * list, or `copyToCart`, for several goods at once; both look up the offer and check the quantity
 * before they store anything. An item holds only an offer and a quantity, so `listView` works out
 * prices and totals from the offers at each call.
 */
import { type StockList, stockList, stockListItem, stockListsIn } from '../../records/stockList';
import { record } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { money, offerById, photoOf, priceFor, quantityProblem, quantityRule, wholesalerView } from './offers';

export const listsOf = (world: World, businessId: string) =>
  stockListsIn(world).filter((one) => one.businessId === businessId);

/**
 * Searches only the lists of this business, so the id of another business's list gets the same 404
 * as one that does not exist.
 */
export function listFor(world: World, businessId: string, id: unknown): StockList {
  const list = listsOf(world, businessId).find((one) => one.id === id);
  if (!list) throw new Refusal(404, 'This list does not exist any more.');
  return list;
}

/** The one cart of a business. */
export function cartFor(world: World, businessId: string): StockList {
  // Makes the cart when it is first asked for, so even a caller who only wants to read can add a
  // list. Later calls find it by `isCart`, which keeps it to one.
  const known = listsOf(world, businessId).find(({ isCart }) => isCart);
  if (known) return known;
  const cart = stockList({ businessId, name: 'Cart', isCart: true });
  stockListsIn(world).push(cart);
  return cart;
}

/**
 * Changes how much a list holds of an offer. The caller must know how much it held, or another person's change would be
 * lost.
 */
export function setItem(world: World, { items }: StockList, body: Record<string, unknown>): void {
  const offer = offerById(world, body.wholesale_offer_id);
  const held = items.find(({ offerId }) => offerId === offer.id);
  // Missing counts as null on both sides: who adds a new offer expects null, who saw 4 expects 4.
  // The comparison is strict, so the string '4' is refused too.
  if ((held?.quantity ?? null) !== (body.expected_quantity ?? null)) {
    throw new Refusal(409, 'This list has changed. Check it again.');
  }
  // Comes before the quantity check, so a removal needs no quantity. Removing what is not held
  // changes nothing.
  if (body.remove === true) {
    if (held) items.splice(items.indexOf(held), 1);
    return;
  }
  const quantity = Number(body.quantity);
  const problem = quantityProblem(offer, quantity);
  if (problem) throw new Refusal(422, problem);
  if (held) held.quantity = quantity;
  else items.push(stockListItem(offer.id, quantity));
}

/** Adds goods to the cart at the terms that the buyer saw. */
export function copyToCart(world: World, businessId: string, items: unknown) {
  const cart = cartFor(world, businessId);
  // Anything but an array counts as no goods and gives empty results.
  const wanted = Array.isArray(items) ? items.map(record) : [];
  return {
    results: wanted.map(({ wholesale_offer_id, quantity, offer_version }) => {
      const offer = offerById(world, wholesale_offer_id);
      const answer = (status: string, reason: string | null = null) => ({ wholesale_offer_id, status, reason });
      // A refusal here is the answer for one line and no exception, so the other lines can still
      // be added.
      if (offer.version !== offer_version) return answer('REFUSED', 'The price or the stock has changed.');
      const problem = quantityProblem(offer, Number(quantity));
      if (problem) return answer('REFUSED', problem);
      // Also catches an offer that comes twice in one request, as the first is in the cart by
      // then. The quantity held stays as it was.
      if (cart.items.some(({ offerId }) => offerId === offer.id)) return answer('ALREADY_IN_CART');
      cart.items.push(stockListItem(offer.id, Number(quantity)));
      return answer('ADDED');
    }),
  };
}

export function listView(world: World, { id, businessId, name, isCart, items }: StockList) {
  const totals = new Map<string, number>();
  const shown = items.map((item) => {
    const offer = offerById(world, item.offerId);
    const price = priceFor(world, businessId, offer, item.quantity);
    // Adds up plain numbers and leaves `money` for the end. For one shop, 3 at 1,000 and 2 at
    // 5,000 give 13,000.
    totals.set(offer.shopId, (totals.get(offer.shopId) ?? 0) + price * item.quantity);
    return {
      item_id: item.id,
      wholesale_offer_id: offer.id,
      name: offer.name,
      photo_url: photoOf(offer),
      quantity: item.quantity,
      trade_unit: offer.tradeUnit,
      units_per_trade_unit: offer.pieces,
      buyer_unit_price: money(price),
      line_total: money(price * item.quantity),
      available: offer.stock > 0,
      // Too little stock is no problem here: clients see it by the number below.
      quantity_problem: quantityRule(offer, item.quantity),
      available_trade_units: offer.stock,
      minimum_valid_quantity: offer.minimum,
      order_multiple: offer.multiple,
      offer_version: offer.version,
      wholesaler: wholesalerView(world, offer.shopId),
    };
  });
  return {
    list_id: id,
    name,
    is_cart: isCart,
    items: shown,
    estimated_goods_totals: Object.fromEntries([...totals].map(([shopId, total]) => [shopId, money(total)])),
  };
}
