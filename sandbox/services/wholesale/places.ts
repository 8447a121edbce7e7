/*
 * Turns the ids that orders and requests carry into names and addresses that people can read. Each
 * call looks its answer up afresh in the world's records or in the list of pickup points, so
 * nothing is kept between calls. A missing name or address falls back to a default, but a
 * destination that can't be found is refused with 404.
 */
import { agentCustomersIn } from '../../records/agentCustomer';
import { businessAccountsIn } from '../../records/businessAccount';
import { type DeliveryLocation, deliveryLocationsIn } from '../../records/deliveryLocation';
import type { WholesaleOrder } from '../../records/wholesaleOrder';
import { PICKUP_POINTS } from '../../samples/pickupPoints';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';

/** A customer's business account has a name of its own; others are named after their keeper: "Nansubuga Traders". */
export const businessName = (world: World, businessId: string): string => {
  // The account's name wins. Otherwise the last word of the keeper's name is used, and a business
  // with neither becomes "Kampala Traders".
  const account = businessAccountsIn(world).find(({ id }) => id === businessId);
  if (account) return account.name;
  const owner = agentCustomersIn(world).find(({ customerId }) => customerId === businessId);
  return `${owner?.name.split(' ').at(-1) ?? 'Kampala'} Traders`;
};

/** Where a business is registered. */
export const registeredPlace = (world: World, businessId: string) => ({
  id: `business-${businessId}`,
  label: 'My business',
  address: agentCustomersIn(world).find(({ customerId }) => customerId === businessId)?.address ?? 'Bombo Road',
  latitude: 0.3326,
  longitude: 32.5686,
});

/**
 * Archived places stay in this list because an order may still point to one; only placesOf hides
 * them.
 */
const allPlacesOf = (world: World, businessId: string): DeliveryLocation[] => [
  { ...registeredPlace(world, businessId), businessId },
  ...deliveryLocationsIn(world).filter((one) => one.businessId === businessId),
];

/** Where the next orders of a business can go. */
export const placesOf = (world: World, businessId: string) =>
  allPlacesOf(world, businessId).filter(({ isArchived }) => !isArchived);

/** Where an order goes. */
export function destinationOf(world: World, { destination, businessId }: WholesaleOrder) {
  // An order without a destination gives null, which is different from a destination that has
  // gone.
  if (!destination) return null;
  if (destination.type === 'PUDO_STATION') {
    const point = PICKUP_POINTS.find(({ id }) => id === destination.id);
    if (!point) throw new Refusal(404, 'This pickup point is closed.');
    return { label: point.name, address: point.address };
  }
  const place = allPlacesOf(world, businessId).find(({ id }) => id === destination.id);
  if (!place) throw new Refusal(404, 'This place is no longer saved.');
  return { label: place.label, address: place.address };
}
