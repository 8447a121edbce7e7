import { CITIES } from '../records/places';
import { type WholesaleProfile, wholesaleProfile, wholesaleProfilesIn } from '../records/wholesaleProfile';
import { PICKUP_POINTS } from '../samples/pickupPoints';
import type { Family } from '../server/Family';
import { record, text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { shopRoutes } from '../services/wholesale/buyerRoutes';
import { money, shopView } from '../services/wholesale/offers';
import { priceIn } from '../services/wholesale/sellerOffers';

const amountIn = (value: unknown) => (value === null ? null : money(priceIn(value)));

const idsIn = (value: unknown, known: { id: string }[]) => {
  const ids = Array.isArray(value) ? value.map(String) : [];
  if (!ids.every((id) => known.some((one) => one.id === id))) throw new Refusal(422, 'Choose a place from the list.');
  return ids;
};

function sectionChange(body: Record<string, unknown>): Partial<WholesaleProfile> {
  if (body.section === 'shop') return { business_description: text(body.business_description) || null };
  if (body.section === 'orders') {
    return { selling_terms: text(body.selling_terms) || null, min_order_value: amountIn(body.min_order_value) };
  }
  if (body.section !== 'delivery') throw new Refusal(400, 'There is no such section.');
  const free = record(body.free_delivery);
  const [cities, stations] = [idsIn(free.city_ids, CITIES), idsIn(free.pudo_station_ids, PICKUP_POINTS)];
  if (free.offered === true && cities.length + stations.length === 0) {
    throw new Refusal(422, 'Choose where you deliver free.');
  }
  return {
    free_delivery: {
      offered: free.offered === true,
      min_order_value: amountIn(free.min_order_value),
      city_ids: cities,
      pudo_station_ids: stations,
      relationship_only: free.relationship_only === true,
      terms: text(free.terms) || null,
    },
    pays_marevo_delivery: body.pays_marevo_delivery === true,
  };
}

/** How a shop sells wholesale, and whether it may. */
export const family: Family = {
  base: '',
  signedIn: shopRoutes({
    'GET /seller/profile': ({ world }, { shopId }) => {
      const { business_name, logo_url, banner_url, area, city } = shopView(shopId);
      const profile = wholesaleProfilesIn(world).get(shopId) ?? null;
      return { profile, business: { business_name, logo_url, banner_url, area, city } };
    },
    'GET /seller/profile/destinations': () => ({
      cities: CITIES.map(({ id, name }) => ({ city_id: id, name })),
      stations: PICKUP_POINTS.map(({ id, name, address }) => ({ station_id: id, operator_name: name, address })),
    }),
    'PUT /profile': ({ world, body }, { shopId }) => {
      const profiles = wholesaleProfilesIn(world);
      const known = profiles.get(shopId);
      if (body.request_only === true) {
        if (known && ['PENDING', 'ACTIVE'].includes(known.status)) throw new Refusal(409, 'You have asked already.');
        const asked = wholesaleProfile({ status: 'PENDING', version: (known?.version ?? 0) + 1 });
        profiles.set(shopId, asked);
        return { profile: asked };
      }
      if (known?.status !== 'ACTIVE') throw new Refusal(403, 'Wholesale selling is not approved right now.');
      if (known.version !== body.expected_version) {
        throw new Refusal(409, 'Somebody else has changed these settings. Check them again.');
      }
      return { profile: Object.assign(known, sectionChange(body), { version: known.version + 1 }) };
    },
    'GET /seller/readiness': ({ world }, { shopId }) => {
      const status = wholesaleProfilesIn(world).get(shopId)?.status;
      const isActive = status === 'ACTIVE';
      return {
        state: isActive ? 'READY_TO_TRADE' : 'PENDING_REVIEW',
        checks: [
          {
            key: 'approval',
            ok: isActive,
            required: true,
            label: 'Approved to sell wholesale',
            action: status === 'PENDING' ? 'Marevo is checking your request.' : 'Ask Marevo for approval.',
          },
          { key: 'payout', ok: true, required: true, label: 'Account for your money', action: 'Add a payout account.' },
          { key: 'photo', ok: false, required: false, label: 'Photo of your shop', action: 'Add one in My Store.' },
        ],
      };
    },
  }),
};
