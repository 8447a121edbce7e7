/*
 * Keeps second-hand things that a customer may buy, as a map from the listing's id to the price
 * last seen. State and price are read anew from the listing each time, and the stored price serves
 * to show that something has changed since. A checkout gets its listings through the same map.
 */
import type { PersonalListing } from '../../records/personalListing';
import { savedThingsOf } from '../../records/savedThings';
import type { Shopper } from '../../records/shopper';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { listingCard } from './market';
import { partFacts } from './partFacts';
import { listingForBuyers } from './personalListings';

/** The prices at which the customer put things into the basket, by listing. */
export const basketOf = (world: World, { customerId }: Shopper) => savedThingsOf(world, customerId).basket;

export function basketView(world: World, customer: Shopper) {
  const items = [...basketOf(world, customer)].map(([id, priceThen]) => {
    const listing = listingForBuyers(world, id);
    const compatibility = partFacts(listing);
    // A thing put in at 50,000 that now costs 45,000 is marked as changed. The mark goes once a
    // new quote stores 45,000 here.
    return {
      ...listingCard(world, listing),
      quantity: 1,
      available: listing.state === 'ACTIVE',
      price_changed: listing.price !== priceThen,
      ...(compatibility && { motors_purchase: { compatibility } }),
    };
  });
  return { items };
}

export function putInBasket(world: World, customer: Shopper, id: unknown): void {
  const listing = listingForBuyers(world, id);
  if (listing.sellerId === customer.customerId) throw new Refusal(409, 'This is your own item.');
  if (listing.state !== 'ACTIVE') throw new Refusal(409, 'This item is no longer available.');
  // Putting the same thing in again adds no second one but replaces the price seen.
  basketOf(world, customer).set(listing.id, listing.price);
}

/** The listings that a checkout names. Refuses any that has left the basket or can't be bought any more. */
export function chosenFromBasket(world: World, customer: Shopper, ids: unknown): PersonalListing[] {
  const basket = basketOf(world, customer);
  // The Set drops repeated ids, so a thing named twice is bought once. Anything but a list counts
  // as an empty choice and is refused below.
  const chosen = Array.isArray(ids) ? [...new Set(ids.map(String))] : [];
  if (chosen.length === 0) throw new Refusal(400, 'Choose what to buy.');
  return chosen.map((id) => {
    if (!basket.has(id)) throw new Refusal(409, 'This item is no longer in your basket.');
    const listing = listingForBuyers(world, id);
    if (listing.state !== 'ACTIVE') throw new Refusal(409, `“${listing.title}” is no longer available.`);
    return listing;
  });
}
