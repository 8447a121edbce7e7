/*
 * Reads a shop's catalogue, profile and trust details, and reads or changes what the customer
 * permits that shop. The reads about one shop are separate requests, so one can fail while the
 * others succeed.
 */
import { formQuery, orEmpty, path } from '@marevo/ui/client';
import type {
  MerchantCatalogPage,
  MerchantPreference,
  MerchantProfile,
  MerchantTrust,
} from '../../records/goods/shops';
import { get, put } from '../call';

/** @public */
export const getMerchantCatalog = async (merchantId: string) => get(path`/consumer/merchants/${merchantId}/catalog`);

/**
 * Differs from `getMerchantCatalog` by `paged: 1` at the same address. A call without a cursor or
 * search text is allowed.
 */
export const getMerchantCatalogPage = async (merchantId: string, { cursor, q }: { cursor?: string; q?: string } = {}) =>
  get<MerchantCatalogPage>(path`/consumer/merchants/${merchantId}/catalog` + formQuery({ paged: 1, cursor, q }));

export const getMerchantProfile = async (merchantId: string) =>
  get<MerchantProfile>(path`/consumer/merchants/${merchantId}/profile`);

export const getMerchantTrust = async (merchantId: string) =>
  get<MerchantTrust>(path`/consumer/merchants/${merchantId}/trust`);

/** What the customer lets each shop know and send. */
export const getMerchantPreferences = () => orEmpty<MerchantPreference>(get('/consumer/merchant-preferences'));

/**
 * The type demands at least one of the two choices, so a switch can be changed without stating the
 * other.
 */
export const setMerchantPreference = async (
  merchantId: string,
  choice: { phoneShared: boolean } | { marketingConsent: boolean },
) => put(path`/consumer/merchant-preferences/${merchantId}`, choice);
