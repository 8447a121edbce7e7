import { WARDS } from '../../records/places';
import type { Shopper } from '../../records/shopper';
import { pointOf } from '../../samples/mapPlaces';
import { WARD_PLACES } from '../../samples/wardPoints';
import type { World } from '../../server/World';
import { loadOf } from '../shopping/cartLoad';
import { heavyVehicles } from '../shopping/deliveryPrices';
import { cityOfWard } from '../shopping/destinationCity';
import { customersPrice } from '../shopping/loadPrice';
import type { Sale } from '../shopping/marketplace';
import { nightExtra } from '../shopping/nightDelivery';
import { cityOf } from '../shopping/pickupPoints';
import type { Door } from '../shopping/priceFactors';

/** Where a customer has orders brought, as far as that is known: else somewhere in the named ward. */
function doorIn({ places, deliverTo }: Shopper, wardId: string): Door {
  const [latitude, longitude] = WARD_PLACES[WARDS.find(({ id }) => id === wardId)?.name ?? ''] ?? pointOf('Kampala');
  return places.find(({ saved_location_id }) => saved_location_id === deliverTo) ?? { latitude, longitude };
}

/**
 * What it costs at the checkout to bring so many pieces to a customer. Where nobody knows their town, no way between
 * towns counts.
 */
export function deliveryFee(
  world: World,
  customer: Shopper,
  { sale, quantity = 1 }: { sale: Sale; quantity?: number },
) {
  const { shop, offer } = sale;
  const load = loadOf([{ ...sale, quantity, price: offer.price }], cityOf(customer) ?? cityOfWard(shop.wardId));
  return customersPrice(world, load, {
    request: load.needsVehicle ? { deliveryVehiclePreference: heavyVehicles(load)[0]?.preference } : {},
    door: doorIn(customer, customer.wardId ?? shop.wardId),
    night: nightExtra(world),
  });
}
