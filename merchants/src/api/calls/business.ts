import { cachedRead } from '@marevo/ui';
import type { MerchantMe } from '../../records/MerchantMe';
import { get, getLive, post } from '../call';

/**
 * Kept on the phone for the whole sign-in: the app asks on every start what the member may do, also without a network.
 */
export const getMe = () => cachedRead('me', () => get<MerchantMe>('/merchants/me'));

/** Like `getMe`, but always from the server: for what the member may do right now. */
export const getMeLive = () => getLive<MerchantMe>('/merchants/me');

/**
 * Signs in by a phone number alone. Only development builds have it; it is absent from what people install.
 * @public
 */
export const devLogin = __DEV__
  ? (actorType: string, phone: string) => post('/auth/dev-login', { actorType, phone })
  : undefined;
