import { queryOptions } from '@tanstack/react-query';
import { getOwnProfiles, getReceivedEnquiries } from '../api/calls/professionalProfiles';
import { getOwnEnquiries, getProfessionalTaxonomy } from '../api/calls/professionals';
import type { AssetVertical } from '../records/assets/AssetListing';

const HOUR_MS = 3_600_000;

export const taxonomyQuery = (vertical: AssetVertical) =>
  queryOptions({
    queryKey: ['pro-taxonomy', vertical],
    queryFn: () => getProfessionalTaxonomy(vertical),
    staleTime: HOUR_MS,
  });

/** What the customer asked professionals. */
export const ownEnquiriesQuery = queryOptions({ queryKey: ['pro-history'], queryFn: getOwnEnquiries });

/** The profiles to which the customer belongs as a professional. */
export const ownProfilesQuery = queryOptions({ queryKey: ['pro-mine'], queryFn: getOwnProfiles });

/** What customers asked these profiles. */
export const receivedEnquiriesQuery = queryOptions({ queryKey: ['pro-enquiries'], queryFn: getReceivedEnquiries });
