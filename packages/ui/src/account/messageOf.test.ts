import {
  NetworkUnavailableError,
  OfflineAuthoritativeActionError,
  RequestTimeoutError,
} from '../network/networkErrors';
import { messageOf } from './messageOf';

const answer = (status: unknown, message: string) => Object.assign(new Error(message), { status });
const OFFLINE = 'You seem to be offline. Check your connection and try again.';
const UNKNOWN = 'Something went wrong. Please try again.';
const TOO_MANY = 'Too many attempts. Please wait a few minutes and try again.';

it.each([
  ['a refusal', answer(400, 'That code is not right.'), 'That code is not right.'],
  ['a refusal that mentions the network', answer(503, 'Mobile network is down'), 'Mobile network is down'],
  ['a limit', answer(429, 'Slow down'), TOO_MANY],
  ['a limit that says how long', answer(429, 'Please WAIT 20 seconds.'), 'Please WAIT 20 seconds.'],
  ['no connection', new NetworkUnavailableError(), OFFLINE],
  [
    'a write that lost its connection',
    new NetworkUnavailableError(undefined, true),
    new RequestTimeoutError(true).message,
  ],
  ["a platform's words for it", new TypeError('Network request failed'), OFFLINE],
  ['no answer in time', new RequestTimeoutError(true), new RequestTimeoutError(true).message],
  ['a refusal on the phone', new OfflineAuthoritativeActionError(), new OfflineAuthoritativeActionError().message],
  ['a status that is no number', answer('400', 'undefined is not a function'), UNKNOWN],
  ['a record that is no error', { status: 400, message: 'Bad' }, UNKNOWN],
  ['a text', 'network', UNKNOWN],
])('%s', (_, error, text) => expect(messageOf(error)).toBe(text));
