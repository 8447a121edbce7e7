import {
  NetworkUnavailableError,
  NotSentError,
  OfflineAuthoritativeActionError,
  RequestTimeoutError,
  SessionChangedError,
} from '../../network/networkErrors';
import { isOutcomeUnclear } from './isOutcomeUnclear';

const refusal = (status: number) => Object.assign(new Error('No.'), { status });

it.each([
  ['refused', refusal(422), false],
  ['kept back while offline', new OfflineAuthoritativeActionError('do this'), false],
  ['kept back by a last look', new NotSentError('The price has changed.'), false],
  ['without an answer', new NetworkUnavailableError(), true],
  ['out of time', new RequestTimeoutError(true), true],
  ['met by a fault of the server', refusal(502), true],
  ['answered for another customer', new SessionChangedError('Account changed. Open the page again.'), true],
])('a write %s', (_, error, isOpen) => expect(isOutcomeUnclear(error)).toBe(isOpen));
