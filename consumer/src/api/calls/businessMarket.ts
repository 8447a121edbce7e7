/*
 * Searches the marketplaces for one business and keeps its favourites. A search is described by
 * one query object, and the same object is stored with a favourite, so a caller has to hold on to
 * the query behind its results.
 */
import { formQuery, path } from '@marevo/ui/client';
import type {
  BusinessFavourite,
  BusinessMarketOptions,
  BusinessMarketQuery,
  BusinessMarketSearch,
  OfBusiness,
} from '../../records/business/marketplace';
import { getLive, post, remove } from '../call';

// What a business finds in the marketplaces, and keeps for later.

export const marketOptions = async (businessId: string) =>
  getLive<BusinessMarketOptions>(path`/consumer/businesses/${businessId}/marketplace/options`);

/**
 * Taking `kind` out and putting it back makes it the first key, whatever the order in the caller's
 * object.
 */
export const browseBusiness = async (businessId: string, { kind, ...rest }: BusinessMarketQuery) =>
  getLive<BusinessMarketSearch>(
    path`/consumer/businesses/${businessId}/marketplace/search` + formQuery({ kind, ...rest }, ['kind']),
  );

export const businessFavourites = async (businessId: string) =>
  getLive<OfBusiness & { items: BusinessFavourite[] }>(path`/consumer/businesses/${businessId}/marketplace/favourites`);

/** Saves a listing together with the query that found it. */
export const saveFavourite = async (businessId: string, listing: { query: BusinessMarketQuery; listingId: string }) =>
  post(path`/consumer/businesses/${businessId}/marketplace/favourites`, listing);

/**
 * Wants the id of the favourite, whereas saveFavourite was given the id of a listing.
 */
export const removeFavourite = async (businessId: string, favouriteId: string) =>
  remove(path`/consumer/businesses/${businessId}/marketplace/favourites/${favouriteId}`);
