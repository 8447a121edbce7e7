import type { MerchantMe } from '../../records/MerchantMe';
import { get, getLive } from '../call';

export const getMe = () => get<MerchantMe>('/merchants/me');

/** The same, never from the phone: for what may be done right now. */
export const getMeLive = () => getLive<MerchantMe>('/merchants/me');

/** The roots of the catalogue in which the business usually buys. */
export const getBusinessCategories = () => get<{ buyingCategoryIds: string[] }>('/merchants/me/business-categories');
