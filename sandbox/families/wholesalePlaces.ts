import { deliveryLocationsIn } from '../records/deliveryLocation';
import { newId } from '../records/newId';
import { WARDS } from '../records/places';
import { PICKUP_POINTS } from '../samples/pickupPoints';
import { wardAt } from '../samples/wardPoints';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { buyerRoutes } from '../services/wholesale/buyerRoutes';
import { placesOf, registeredPlace } from '../services/wholesale/places';

/** Where wholesale goods can go. */
export const family: Family = {
  base: '',
  signedIn: buyerRoutes({
    'GET /delivery-locations': ({ world }, { businessId }) => ({
      locations: placesOf(world, businessId).map(({ id, label, address, latitude, longitude }) => ({
        delivery_location_id: id,
        label,
        address,
        ward: WARDS.find((ward) => ward.id === wardAt(latitude, longitude))?.name ?? 'Out of town',
      })),
      business_location: registeredPlace(world, businessId),
    }),

    'POST /delivery-locations': ({ world, body }, { businessId }) => {
      const [label, address] = [text(body.label), text(body.address)];
      const { latitude, longitude } = body;
      if (!label || !address) throw new Refusal(400, 'Name the place and say how to find it.');
      if (typeof latitude !== 'number' || typeof longitude !== 'number') throw new Refusal(400, 'Choose the place.');
      const place = { id: newId('place'), businessId, label, address, latitude, longitude };
      deliveryLocationsIn(world).push(place);
      return { delivery_location_id: place.id };
    },

    'POST /delivery-locations/:id/archive': ({ world, params }, { businessId }) => {
      const place = deliveryLocationsIn(world).find((one) => one.id === params.id && one.businessId === businessId);
      if (!place || place.isArchived) throw new Refusal(404, 'This place is no longer saved.');
      place.isArchived = true;
    },

    'GET /pudo-stations': () => ({
      stations: PICKUP_POINTS.map(({ id, name, address }) => ({ station_id: id, name, address })),
    }),
  }),
};
