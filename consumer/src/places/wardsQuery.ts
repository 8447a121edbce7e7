/*
 * Reads the wards into one cache entry, without retries.
 */
import { queryOptions } from '@tanstack/react-query';
import { listWards } from '../api/calls/areas';

export const wardsQuery = queryOptions({ queryKey: ['wards'], queryFn: listWards, retry: false });
