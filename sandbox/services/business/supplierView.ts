/*
 * Answers for the suppliers that a business has saved: finds them, shapes them for a client and
 * lists what they sell. supplierOf yields one record, which supplierView turns into its public
 * form and goodsOf into goods. The kind decides what listingId means: the id of a shop for a
 * wholesaler, otherwise the id of one thing that was found by a query. Agreed prices come from the
 * last quotes of accepted requests, so a request without quotes adds nothing.
 */
import type { BusinessMember } from '../../records/businessAccount';
import { type BusinessSupplier, businessSuppliersIn } from '../../records/businessSupplier';
import type { WholesaleOffer } from '../../records/wholesaleOffer';
import { SHOPS } from '../../samples/goods';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { ugx } from '../money/ugx';
import { shopTrust } from '../shopping/shopTrust';
import { money, offersFor, priceAt } from '../wholesale/offers';
import { requestsOf } from '../wholesale/priceRequests';
import { marketThings } from './marketThings';

export const suppliersOf = (world: World, businessId: string) =>
  businessSuppliersIn(world).filter((one) => one.businessId === businessId);

export function supplierOf(world: World, businessId: string, id: unknown): BusinessSupplier {
  // Looks only among the suppliers of this business, so the id of another business's supplier ends
  // in the same 404 as an unknown one.
  const supplier = suppliersOf(world, businessId).find((one) => one.id === id);
  if (!supplier) throw new Refusal(404, 'This supplier was removed.');
  return supplier;
}

/** The agreed prices of a wholesaler. */
export const acceptedPrices = (world: World, { kind, businessId, listingId }: BusinessSupplier) =>
  requestsOf(world, { businessId })
    .filter(({ status, shopId }) => kind === 'WHOLESALE' && status === 'ACCEPTED' && shopId === listingId)
    .flatMap(({ quotes }) => quotes.at(-1) ?? [])
    .map(({ id, prices }) => ({ id, label: `${prices.map(ugx).join(', ')} each` }));

/** Shops are checked and rated; people who sell their own things are not. */
export function supplierView(world: World, supplier: BusinessSupplier) {
  // The rest goes out as it is: a new field of the record reaches the client unless it is taken
  // out here.
  const { businessId: _, listingId: _listing, query: _query, ...shown } = supplier;
  const shop = SHOPS.find(({ name }) => name === supplier.name);
  // Undefined for a seller that is no shop. A shop with a count of 0 keeps its rating, but the
  // average in it becomes null.
  const rating = shop && shopTrust(world, shop).rating;
  return {
    ...shown,
    verification: shop ? 'VERIFIED' : 'NOT_CHECKED',
    rating: rating && { ...rating, average: rating.count > 0 ? rating.average : null },
    acceptedPrices: acceptedPrices(world, supplier),
  };
}

/**
 * The price is that at the minimum quantity. With a minimum of 10 and a stock of 8, available is
 * false although some are left.
 */
const wholesaleItem = (offer: WholesaleOffer) => ({
  id: offer.id,
  title: offer.name,
  seller: SHOPS.find(({ id }) => id === offer.shopId)?.name,
  price: money(priceAt(offer, offer.minimum)),
  currency: 'UGX',
  basis: offer.tradeUnit?.toLowerCase() ?? 'item',
  minimum: offer.minimum,
  available: offer.stock >= offer.minimum,
  supplierId: offer.shopId,
});

/** Goods in bulk, in the form in which other marketplaces answer. */
export const wholesaleItems = (world: World, businessId: string, search: Parameters<typeof offersFor>[2]) =>
  offersFor(world, businessId, search).map(wholesaleItem);

/** What a supplier sells now: all goods of a wholesaler, but of other sellers only the thing that was saved. */
export const goodsOf = (
  world: World,
  member: BusinessMember,
  { kind, businessId, listingId, query }: BusinessSupplier,
) =>
  kind === 'WHOLESALE'
    ? wholesaleItems(world, businessId, {}).filter(({ supplierId }) => supplierId === listingId)
    : query
      ? marketThings(world, member, query).filter(({ id }) => id === listingId)
      : [];
