import { NotSentError } from '../../network/networkErrors';
import { isDefiniteRefusal } from './isDefiniteRefusal';

/**
 * Whether a write that failed may have been done all the same: read the state first, and send it again only under the
 * same request key. Otherwise the server has refused it, or it was never sent, which says nothing of an earlier try.
 */
export const isOutcomeUnclear = (error: unknown): boolean =>
  !isDefiniteRefusal(error) && !(error instanceof NotSentError);
