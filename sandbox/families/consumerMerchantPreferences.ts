import { merchantPreferencesIn } from '../records/merchantPreference';
import type { Family } from '../server/Family';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { shopById } from '../services/shopping/marketplace';

/** What customers let shops know and send. */
export const family: Family = {
  base: '/consumer/merchant-preferences',
  signedIn: customerRoutes({
    'GET /': ({ world }, { customerId }) => merchantPreferencesIn(world).get(customerId) ?? [],
    'PUT /:shop': ({ world, params, body: { phoneShared, marketingConsent } }, { customerId }) => {
      const { id } = shopById(params.shop);
      const all = merchantPreferencesIn(world).get(customerId) ?? [];
      const now = all.find((one) => one.merchant_id === id);
      const next = {
        merchant_id: id,
        phone_shared: typeof phoneShared === 'boolean' ? phoneShared : now?.phone_shared === true,
        marketing_consent: typeof marketingConsent === 'boolean' ? marketingConsent : now?.marketing_consent === true,
      };
      merchantPreferencesIn(world).set(customerId, [...all.filter((one) => one !== now), next]);
      return next;
    },
  }),
};
