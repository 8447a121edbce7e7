import { isDefiniteRefusal } from '../writes/isDefiniteRefusal';

/** Whether a message will never go through. A lost sign-in (401) or a call that came too early (425) passes. */
export const isPermanentSendFailure = (error: unknown): boolean => isDefiniteRefusal(error, [401, 425]);
