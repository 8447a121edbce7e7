import { cachedRead } from '@marevo/ui';
import type { MerchantMe } from '../../records/MerchantMe';
import { get, getLive, post } from '../call';

/** Stays on the phone for as long as the sign-in: what may be done is asked on every start. */
export const getMe = () => cachedRead('me', () => get<MerchantMe>('/merchants/me'));

/** The same, never from the phone: for what may be done right now. */
export const getMeLive = () => getLive<MerchantMe>('/merchants/me');

/**
 * Signs in by a phone number alone. Only development builds have it; it is absent from what people install.
 * @public
 */
export const devLogin = __DEV__
  ? (actorType: string, phone: string) => post('/auth/dev-login', { actorType, phone })
  : undefined;
