import { ApiError } from '@marevo/ui/client';
import { isOutcomeUnclear } from '@marevo/ui/writes';

/**
 * Whether something may be in the cart although adding it has failed. Unlike elsewhere, "too many calls" (429) means that
 * it was not added.
 */
export const isAdditionUnclear = (error: unknown): boolean =>
  isOutcomeUnclear(error) && !(error instanceof ApiError && error.status === 429);
