/*
 * Pins which failures leave it open whether a write took effect: a 422 and an action kept back
 * offline settle it, while a lost answer, a timeout, a 502 and a plain Error do not.
 */
import { NetworkUnavailableError, OfflineAuthoritativeActionError, RequestTimeoutError } from '@marevo/ui';
import { ApiError } from './ApiError';
import { isOutcomeOpen } from './isOutcomeOpen';

it.each([
  ['refused', new ApiError(422, 'Sold out.'), false],
  ['kept back while offline', new OfflineAuthoritativeActionError('do this'), false],
  ['without an answer', new NetworkUnavailableError(), true],
  ['out of time', new RequestTimeoutError(true), true],
  ['met by a fault of the server', new ApiError(502, 'Bad gateway'), true],
  ['answered for another customer', new Error('Account changed. Open the page again.'), true],
])('a write %s', (_, error, isOpen) => expect(isOutcomeOpen(error)).toBe(isOpen));
