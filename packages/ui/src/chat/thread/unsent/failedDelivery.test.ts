import { NetworkUnavailableError, RequestTimeoutError } from '../../../network/networkErrors';
import { failedDelivery } from './failedDelivery';

const answer = (status: number, body?: object) => Object.assign(new Error('Sorry.'), { status, body });
const refusal = (reason: string) => answer(403, { reason, error: 'Not like this.' });

it.each([
  [
    'a lost answer',
    new NetworkUnavailableError(undefined, true),
    { state: 'failed', reason: 'No connection', lost: true },
  ],
  ['no connection', new NetworkUnavailableError(), { state: 'failed', reason: 'No connection', lost: true }],
  [
    'a time-out',
    new RequestTimeoutError(true),
    { state: 'failed', reason: expect.stringMatching(/may have gone/), lost: true },
  ],
  ['a lost sign-in', answer(401), { state: 'failed', reason: 'Sorry.', lost: false }],
  ['a busy server', answer(503), { state: 'failed', reason: 'Sorry.', lost: true }],
  [
    'no photo check',
    answer(503, { error_code: 'CHAT_PHOTO_SCAN_UNAVAILABLE' }),
    { state: 'failed', reason: 'Photo check unavailable. Try again later.', lost: true },
  ],
  ['a closed chat', answer(409), { state: 'refused', reason: 'Sorry.', editable: false }],
  ['a forbidden text', refusal('MESSAGE_NOT_SENT'), { state: 'refused', reason: 'Not like this.', editable: true }],
  ['a ban', refusal('MESSAGING_RESTRICTED'), { state: 'refused', reason: 'Not like this.', editable: false }],
  ['an error without a text', null, { state: 'failed', reason: 'Message not sent. Try again.', lost: true }],
])('%s', (_, error, delivery) => {
  expect(failedDelivery(error)).toEqual(delivery);
});
