import { CITIES, WARDS } from '../../records/places';
import { regularShopsIn } from '../../records/regularShop';
import { shopOwnersIn } from '../../records/shopOwner';
import { type WholesaleOffer, wholesaleOffersIn } from '../../records/wholesaleOffer';
import { wholesaleProfilesIn } from '../../records/wholesaleProfile';
import { goodsPhoto } from '../../samples/categoryPicture';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { logoOf, shopById } from '../shopping/marketplace';
import { shopperOf } from '../shopping/shopperOf';

export const money = (amount: number) => amount.toFixed(2);

export const photoOf = ({ productId, categoryId }: WholesaleOffer) => goodsPhoto(productId, categoryId);

export function offerById(world: World, id: unknown): WholesaleOffer {
  const offer = wholesaleOffersIn(world).find((one) => one.id === id);
  if (!offer) throw new Refusal(404, 'This shop no longer sells these goods.');
  return offer;
}

/** What one trade unit costs everybody at this quantity. */
export const priceAt = ({ price, tiers }: WholesaleOffer, quantity: number): number =>
  tiers.filter(({ from }) => quantity >= from).at(-1)?.price ?? price;

/** The relationship in which a business gets a regular buyer's prices and goods. */
export const relationshipOf = (world: World, businessId: string, shopId: string) =>
  regularShopsIn(world).find(
    (one) => one.businessId === businessId && one.shopId === shopId && one.status === 'ACTIVE',
  );

/** The special price of a regular buyer, which goes before all others. */
export const specialPrice = (world: World, businessId: string, { id, shopId }: WholesaleOffer) =>
  relationshipOf(world, businessId, shopId)?.prices.find(
    ({ offerId, until }) => offerId === id && (until === null || Date.parse(until) > world.now()),
  );

/** What a business pays for one trade unit at this quantity. */
export const priceFor = (world: World, businessId: string, offer: WholesaleOffer, quantity: number): number =>
  specialPrice(world, businessId, offer)?.price ?? priceAt(offer, quantity);

/** Why the shop never sells such a quantity, whatever it has in stock. */
export function quantityRule({ minimum, multiple }: WholesaleOffer, quantity: number): string | null {
  if (quantity < minimum) return `Buy at least ${minimum}.`;
  return multiple && quantity % multiple !== 0 ? `Buy in groups of ${multiple}.` : null;
}

/** Why the shop does not sell so many now. */
export const quantityProblem = (offer: WholesaleOffer, quantity: number): string | null =>
  quantityRule(offer, quantity) ?? (quantity > offer.stock ? `Only ${offer.stock} available now.` : null);

const cityOfWard = (wardId: string | null) => {
  const ward = WARDS.find(({ id }) => id === wardId);
  return CITIES.find(({ id }) => id === ward?.cityId)?.name ?? null;
};

/** The city in which a business buys. */
export const buyerCity = (world: World, businessId: string) =>
  cityOfWard(shopperOf(world, businessId).wardId) ?? 'Kampala';

/** The smallest orders of shops whose rules nobody has changed. */
const USUAL_MINIMUM: Partial<Record<string, number>> = { kasozi: 150_000 };

/** The smallest order that a shop takes; 0 if it takes any. */
export function shopMinimum(world: World, shopId: string): number {
  const profile = wholesaleProfilesIn(world).get(shopId);
  // The rules with which a sample shop begins don't count: its own first order is smaller than they allow.
  return (profile && profile.version > 1 ? Number(profile.min_order_value) : USUAL_MINIMUM[shopId]) || 0;
}

export function shopView(shopId: string) {
  const shop = shopById(shopId);
  const { id, name, wardId, description } = shop;
  return {
    merchant_id: id,
    business_name: name,
    logo_url: logoOf(shop),
    banner_url: null,
    area: WARDS.find((ward) => ward.id === wardId)?.name ?? null,
    city: cityOfWard(wardId),
    description,
  };
}

/** A shop as its buyers read it. */
export function wholesalerView(world: World, shopId: string) {
  const minimum = shopMinimum(world, shopId);
  return { ...shopView(shopId), min_order_value: minimum ? money(minimum) : null };
}

interface Search {
  words?: string;
  /** "local": only shops in the buyer's city. */
  scope?: string;
  /** Only shops in this city. */
  city?: string;
}

/** The offers that a business sees. A search looks through the names of the goods and of their shops. */
export function offersFor(
  world: World,
  businessId: string,
  { words = '', scope, city: wantedCity }: Search,
): WholesaleOffer[] {
  const wanted = words.toLowerCase().split(/\s+/).filter(Boolean);
  const city = wantedCity ?? (scope === 'local' ? buyerCity(world, businessId) : undefined);
  const ownShop = shopOwnersIn(world).get(businessId);
  return wholesaleOffersIn(world).filter(({ name, shopId, enabled, isPrivate }) => {
    if (!enabled || shopId === ownShop || (isPrivate && !relationshipOf(world, businessId, shopId))) return false;
    const shop = shopView(shopId);
    const text = `${name} ${shop.business_name}`.toLowerCase();
    return (!city || shop.city === city) && wanted.every((word) => text.includes(word));
  });
}

/** One page of a list by offset, as these clients ask for it. */
export function pageAt<Item>(items: Item[], { offset, limit }: Record<string, string | undefined>) {
  const start = Number(offset ?? 0) || 0;
  const end = start + (Number(limit ?? 30) || 30);
  return { page: items.slice(start, end), next_offset: end < items.length ? end : null };
}
