import { NetworkUnavailableError, RequestTimeoutError } from '@marevo/ui';
import type { UseQueryResult } from '@tanstack/react-query';

/** No answer came: what is on screen may still be true. */
export const isTransportFailure = (error: unknown): boolean =>
  error instanceof NetworkUnavailableError || error instanceof RequestTimeoutError;

/** What a screen may show. Earlier data stays when no answer came, and goes when the server has refused it. */
export function readableDiscoveryData<Data>({ data, error }: Pick<UseQueryResult<Data>, 'data' | 'error'>) {
  return error && !isTransportFailure(error) ? undefined : data;
}

/** Whether an empty list is what the server says now. Until then a screen must not say that there is nothing. */
export const canConfirmDiscoveryEmpty = (
  online: boolean,
  { isSuccess, fetchStatus }: Pick<UseQueryResult, 'isSuccess' | 'fetchStatus'>,
): boolean => online && isSuccess && fetchStatus === 'idle';
