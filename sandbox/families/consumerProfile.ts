import { WARDS } from '../records/places';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { customerRoutes } from '../services/shopping/customerRoutes';

const texts = (value: unknown) => (Array.isArray(value) ? value.map(text).filter(Boolean) : []);
const money = (value: unknown) => (value === undefined ? null : String(value));

/** What the customer tells about themselves, and likes. */
export const family: Family = {
  base: '/consumer',
  signedIn: customerRoutes({
    'GET /profile': (_, { name, phone, wardId }) => ({ display_name: name, phone_number: phone, ward_id: wardId }),
    'PUT /profile': ({ body }, customer) => {
      const [name, wardId] = [text(body.displayName), text(body.wardId)];
      if (!name) throw new Refusal(400, 'Enter a name.', { field: 'displayName' });
      if (wardId && !WARDS.some(({ id }) => id === wardId)) throw new Refusal(400, 'Choose an area from the list.');
      Object.assign(customer, { name, wardId: wardId || customer.wardId });
    },

    'GET /preferences': (_, { preferences }) => preferences,
    'PUT /preferences': ({ body }, customer) => {
      customer.preferences = {
        preferred_brands: texts(body.preferredBrands),
        preferred_sizes: texts(body.preferredSizes),
        budget_min: money(body.budgetMin),
        budget_max: money(body.budgetMax),
        fulfillment_preference: text(body.fulfillmentPreference) || null,
      };
    },
    'GET /notification-preferences': (_, { alerts }) => alerts,
    'PUT /notification-preferences': ({ body }, { alerts }) => {
      for (const kind of Object.keys(alerts)) if (kind in body) alerts[kind] = body[kind] === true;
      return alerts;
    },
    'POST /push-token': ({ body }) => {
      if (!text(body.token)) throw new Refusal(400, 'This phone sent no token.');
    },
  }),
};
