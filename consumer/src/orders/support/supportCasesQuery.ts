import { queryOptions } from '@tanstack/react-query';
import { listSupportCases } from '../../api/calls/support';

/** What the support looks into for the customer. */
export const supportCasesQuery = queryOptions({ queryKey: ['support-cases'], queryFn: listSupportCases });
