import { queryOptions } from '@tanstack/react-query';
import { getAccountStatus } from '../../api/calls/account';

/** One answer for the status screen and the notices that it shows. */
export const accountStatusQuery = queryOptions({
  queryKey: ['account-status'],
  queryFn: getAccountStatus,
  retry: false,
});
