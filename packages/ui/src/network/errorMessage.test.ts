import { ApiError } from './ApiError';
import { errorMessage } from './errorMessage';

const FALLBACK = 'Something went wrong. Check your connection and try again.';
const PHONE_IS_FULL = 'This phone is full. Make room, then try again.';

it.each([
  ['its own message, trimmed', new Error('  The cart is closed. \n'), 'The cart is closed.'],
  ['a plain record with a message', { message: 'Sold out' }, 'Sold out'],
  ['more than a transport message', new Error('Load failed: 3 photos'), 'Load failed: 3 photos'],
  ['a transport message', new TypeError('Network request failed'), FALLBACK],
  ['a transport message in other letters and blanks', { message: ' FAILED to fetch ' }, FALLBACK],
  ['the third transport message', { message: 'load failed' }, FALLBACK],
  ['a fault of the server', new Error('Request failed with status 503'), 'Marevo could not answer. Try again.'],
  ['a refusal without a reason', new Error('Request failed with status 404'), 'Request failed with status 404'],
  [
    'a failure of a native module',
    Object.assign(new Error("Call to function 'ExponentImagePicker.launchCameraAsync' has been rejected."), {
      code: 'ERR_MISSING_ACTIVITY',
    }),
    FALLBACK,
  ],
  [
    'a full phone, as its secure store tells it',
    Object.assign(new Error("An error occurred when writing to key: 'k' under keychain: 'c'."), { code: 'ERR_WRITE' }),
    PHONE_IS_FULL,
  ],
  ['a full phone, as its plain store tells it', new Error('database or disk is full (code 13)'), PHONE_IS_FULL],
  ['a full server', new ApiError(507, 'No space left on device'), 'No space left on device'],
  ["a server's record with a code", { message: 'Sold out', code: 'SOLD_OUT' }, 'Sold out'],
  ['a message of blanks', new Error(' \t '), FALLBACK],
  ['a message that is no text', { message: 404 }, FALLBACK],
  ['a text', 'Sold out', FALLBACK],
  ['a function with a message', Object.assign(() => undefined, { message: 'Sold out' }), FALLBACK],
  ['null', null, FALLBACK],
  ['nothing', undefined, FALLBACK],
])('%s', (_, error, text) => {
  expect(errorMessage(error)).toBe(text);
});

it("takes the caller's own fallback", () => {
  const fallback = 'Could not send the report. Try again.';
  expect(errorMessage(new TypeError('Failed to fetch'), fallback)).toBe(fallback);
  expect(errorMessage(new Error('Too long'), fallback)).toBe('Too long');
});
