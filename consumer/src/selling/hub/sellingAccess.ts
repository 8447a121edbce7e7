/*
 * Reads what the seller may do under one shared key, and turns the answer into yes or no for the
 * pages.
 */
import { queryOptions } from '@tanstack/react-query';
import { getSellingAvailability, type SellingAvailability } from '../../api/calls/sellerHub';

export const sellingAvailabilityQuery = queryOptions({
  queryKey: ['c2c-avail'],
  queryFn: getSellingAvailability,
  retry: false,
});

/** Whether the customer may start a new listing. */
export const canList = (availability: SellingAvailability): boolean =>
  availability.selling_open === true &&
  !availability.new_listings_paused &&
  !isRestricted(availability) &&
  availability.terms?.accepted === true;

/**
 * Either sign is enough. A missing field does not restrict, whereas `canList` refuses if
 * `selling_open` or the acceptance is missing.
 */
export const isRestricted = ({ profile_status, account_selling_restricted }: SellingAvailability): boolean =>
  profile_status === 'RESTRICTED' || account_selling_restricted === true;
