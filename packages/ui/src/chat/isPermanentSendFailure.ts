import { isDefiniteRefusal } from '../writes/answers/isDefiniteRefusal';

/** Whether a message will never go through. A lost sign-in (401) and a call that came too early (425) are temporary. */
export const isPermanentSendFailure = (error: unknown): boolean => isDefiniteRefusal(error, [401, 425]);
