import type { MerchantMe } from '../../records/MerchantMe';
import { get, getLive } from '../call';

export const getMe = () => get<MerchantMe>('/merchants/me');

/** The same, never from the phone: for what may be done right now. */
export const getMeLive = () => getLive<MerchantMe>('/merchants/me');
