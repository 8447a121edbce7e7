import { QueryClient } from '@tanstack/react-query';

/** Answers of the signed-in agent; emptied at each sign-in and sign-out. Assisted feature sets have their own. */
export const queryCache = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: 0 } } });
