import { WARDS } from '../records/places';
import { type SavedPlace, type Shopper, savedPlace } from '../records/shopper';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { checkVersion } from '../services/version';

/** The name under which a client sends each detail, and the one under which it reads it. */
const DETAILS: Record<string, keyof SavedPlace> = {
  reverseGeocodedText: 'reverse_geocoded_text',
  building: 'building',
  unit: 'unit',
  entrance: 'entrance',
  landmarks: 'landmarks',
  deliveryInstructions: 'delivery_instructions',
  wardId: 'ward_id',
};

/** Everything that a client may send. */
const FIELDS = ['label', 'latitude', 'longitude', ...Object.keys(DETAILS), 'captureMethod', 'expectedVersion'];

function typed(body: Record<string, unknown>): Partial<SavedPlace> {
  const unknown = Object.keys(body).find((field) => !FIELDS.includes(field));
  if (unknown) throw new Refusal(400, `A saved place has no field "${unknown}".`, { field: unknown });
  const [label, latitude, longitude] = [text(body.label), Number(body.latitude), Number(body.longitude)];
  if (!label) throw new Refusal(400, 'Name this place.', { field: 'label' });
  if (!Number.isFinite(latitude) || !Number.isFinite(longitude)) throw new Refusal(400, 'Choose the place on the map.');
  if (text(body.wardId) && !WARDS.some(({ id }) => id === body.wardId)) throw new Refusal(400, 'Choose an area.');
  const details = Object.entries(DETAILS).flatMap(([sent, read]) =>
    sent in body ? [[read, text(body[sent]) || null]] : [],
  );
  return { label, latitude, longitude, ...Object.fromEntries(details) };
}

function find({ places }: Shopper, id: unknown): SavedPlace {
  const found = places.find(({ saved_location_id }) => saved_location_id === id);
  if (!found) throw new Refusal(404, 'This place is no longer saved.');
  return found;
}

/** A customer without an area gets that of their home. Any other place may be a relative's house. */
function takeArea(customer: Shopper, { label, ward_id }: SavedPlace): void {
  if (label === 'Home') customer.wardId ??= ward_id;
}

function deliveryPlace({ places, deliverTo, wardId }: Shopper) {
  const active = places.find(({ saved_location_id }) => saved_location_id === deliverTo) ?? null;
  return { active, basis: active ? 'SAVED_LOCATION' : wardId ? 'WARD' : 'NONE' };
}

/** The customer's saved places, and the one to which orders go. */
export const family: Family = {
  base: '/consumer',
  signedIn: customerRoutes({
    'GET /saved-locations': (_, { places }) => places,
    'POST /saved-locations': ({ body }, customer) => {
      const added = savedPlace(typed(body));
      customer.places.push(added);
      takeArea(customer, added);
      return added;
    },
    'PUT /saved-locations/:place': ({ body, params }, customer) => {
      const place = find(customer, params.place);
      const change = typed(body);
      checkVersion(place, body.expectedVersion);
      Object.assign(place, change, { version: place.version + 1, confidence: null });
      takeArea(customer, place);
      return place;
    },
    'DELETE /saved-locations/:place': ({ params }, customer) => {
      const { places, deliverTo } = customer;
      const place = find(customer, params.place);
      places.splice(places.indexOf(place), 1);
      if (deliverTo === place.saved_location_id) customer.deliverTo = null;
    },

    'GET /delivery-location': (_, customer) => deliveryPlace(customer),
    'PUT /delivery-location': ({ body }, customer) => {
      customer.deliverTo = find(customer, body.saved_location_id).saved_location_id;
      return deliveryPlace(customer);
    },
  }),
};
