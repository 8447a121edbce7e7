import { ApiError } from '../../network/ApiError';
import { NetworkUnavailableError } from '../../network/networkErrors';
import { setOnline } from '../../network/networkMonitor';
import { askForCode } from './askForCode';

afterEach(() => setOnline(true));

it.each([
  ['one whose answer was lost', true, new NetworkUnavailableError(), 1],
  ['none that was asked for without a connection', false, new NetworkUnavailableError(), 0],
  ['one where a server that is back has failed', false, new ApiError(503, 'Busy'), 1],
])('expects %s', async (_, online, failure, codes) => {
  setOnline(online);
  const expectCode = jest.fn();
  const send = () => Promise.reject(failure);
  await expect(askForCode({ to: 'grace@example.com', send, expect: expectCode })).rejects.toBe(failure);
  expect(expectCode).toHaveBeenCalledTimes(codes);
});
