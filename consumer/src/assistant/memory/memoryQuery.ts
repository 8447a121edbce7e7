import { queryOptions } from '@tanstack/react-query';
import { getMemory } from '../../api/calls/memory';

/** What the assistant knows; also for the count of what is new. */
export const memoryQuery = queryOptions({ queryKey: ['memory'], queryFn: getMemory, retry: false });
