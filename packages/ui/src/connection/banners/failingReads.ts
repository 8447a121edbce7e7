import type { Query, QueryClient } from '@tanstack/react-query';

/** Refusals such as 403 or 404 are an answer: trying again would not change it. */
const isRefusal = (error: unknown) =>
  typeof error === 'object' &&
  error !== null &&
  'status' in error &&
  typeof error.status === 'number' &&
  error.status < 500;

/** Whether a shown screen lacks or shows old data because this read failed. */
export const isFailingRead = (query: Query) =>
  query.state.status === 'error' && query.isActive() && !isRefusal(query.state.error);

export const countFailingReads = (client: QueryClient): number =>
  client.getQueryCache().findAll({ predicate: isFailingRead }).length;
