/*
 * Gives a customer a cart, two saved places and two chats, and provides the helpers with which
 * other samples turn offer ids and quantities into ordered items. Both helpers look up each offer
 * through saleOf, so the keys must be ids of offers in this world.
 */
import type { AgentCustomer } from '../records/agentCustomer';
import { cart, cartLine, cartsIn } from '../records/cart';
import { idOf } from '../records/idOf';
import type { OrderedItem } from '../records/order';
import { savedPlace } from '../records/shopper';
import type { World } from '../server/World';
import { customerParty, shopChat } from '../services/chat/shopChat';
import { SUPPORT, startChat } from '../services/chat/startChat';
import { saleOf, shopById } from '../services/shopping/marketplace';
import { orderedItem } from '../services/shopping/orderedItem';
import { shopperOf } from '../services/shopping/shopperOf';
import { talk } from './talk';

/** How many of each offer. */
export type Goods = Record<string, number>;

/**
 * The items keep the order in which the offers are written. addDecidedCases relies on this when it
 * changes the price of the first one.
 */
export function ordered(world: World, goods: Goods): OrderedItem[] {
  return Object.entries(goods).map(([offerId, quantity]) => orderedItem(saleOf(world, offerId), { quantity }));
}

/**
 * Replaces the customer's cart, so a second call does not add to the first. Each line gets the
 * price that the offer has at the time of the call.
 */
export function fillCart(world: World, customerId: string, goods: Goods): void {
  const lines = Object.entries(goods).map(([offerId, quantity]) =>
    cartLine({ offerId, quantity, price: saleOf(world, offerId).offer.price }),
  );
  cartsIn(world).set(customerId, cart({ lines }));
}

/** A customer who shops often: a cart, two places, and chats with a shop and the support. */
export function addShopping(world: World, { customerId }: AgentCustomer): void {
  fillCart(world, customerId, { 'sugar-1-kg--kasozi': 2, 'fresh-milk-1-litre--nakasero-fresh': 3 });

  const customer = shopperOf(world, customerId);
  const home = savedPlace({ reverse_geocoded_text: 'Bombo Road, Wandegeya', ward_id: idOf('wandegeya') });
  const work = { label: 'Work', latitude: 0.3163, longitude: 32.5822, ward_id: idOf('nakasero') };
  customer.places.push(home, savedPlace({ ...work, reverse_geocoded_text: 'Nakasero Market' }));
  customer.deliverTo = home.saved_location_id;

  const shop = shopById('kasozi');
  // Sets the whole list of messages, so what the chat held before is not kept.
  shopChat(world, customer, shop).messages = talk(world, [
    [customerId, 130, 'Do you have the rice in bags of 10 kg too?'],
    [shop.id, 118, 'From Monday on. Shall I keep one for you?'],
  ]);
  startChat(world, [customerParty(customer), SUPPORT], {
    messages: talk(world, [
      [customerId, 3000, 'Can I pay when the parcel arrives?'],
      ['assistant', 2999, 'You pay when you order, with mobile money or by card.'],
    ]),
  });
}
