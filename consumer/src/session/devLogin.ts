import { settings } from '@marevo/device';
import { apiFetch } from '../api/apiFetch';

/**
 * Signs in the customer of a phone number, without any proof: for development builds that ask for it. Null elsewhere.
 * The bundler leaves the call out of release builds, and `npm run build` proves that it did.
 */
export const devLogin = __DEV__
  ? () => {
      const { devLoginEnabled, devAutoLoginPhone: phone } = settings;
      if (!devLoginEnabled || !phone) return null;
      return apiFetch('/auth/dev-login', { method: 'POST', body: { actorType: 'CUSTOMER', phone } });
    }
  : () => null;
