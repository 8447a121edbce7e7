import { act, renderHook } from '@testing-library/react-native';
import { NetworkUnavailableError } from '../../network/networkErrors';
import { useRecordWork } from './useRecordWork';

interface Enquiry {
  booking?: string;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** A server that takes each booking, and shows it `lateMs` later. */
function openEnquiry(name: string, lateMs: number, isAnswerLost = false) {
  let enquiry: Enquiry = {};
  const show = () => {
    enquiry = { booking: 'Monday' };
  };
  const read = jest.fn(async () => enquiry);
  const send = jest.fn(async () => {
    if (lateMs === 0) show();
    else setTimeout(show, lateMs);
    if (isAnswerLost) throw new NetworkUnavailableError(undefined, true);
    return {};
  });
  const { result } = renderHook(() => useRecordWork(name));
  const isDone = ({ booking }: Enquiry) => booking === 'Monday';
  const isAwaited = ({ booking }: Enquiry) => !booking;
  return {
    read,
    send,
    work: () => result.current,
    tap: async (thenMs: number) => {
      act(() => void result.current.write({ name: 'book', sends: 'Monday', send, read, isDone, isAwaited }));
      await act(() => jest.advanceTimersByTimeAsync(thenMs));
    },
  };
}

it.each([
  ['at once', 0, false, 1],
  ['a moment later', 2000, false, 3],
  ['a moment later, and the answer is lost', 2000, true, 3],
])('does once what must not be done twice, where it shows %s', async (when, lateMs, isAnswerLost, reads) => {
  const { tap, work, send, read } = openEnquiry(when, lateMs, isAnswerLost);
  await tap(lateMs / 2);
  if (lateMs > 0) await tap(5000);
  expect(work()).toMatchObject({ busy: false, isLastUnclear: false });
  expect(work().isDone('book')).toBe(true);
  expect([send.mock.calls.length, read.mock.calls.length]).toEqual([1, reads]);
});

it('looks once more where the first read after it fails', async () => {
  const { tap, work, read } = openEnquiry('behind a failed read', 0);
  read.mockRejectedValueOnce(new NetworkUnavailableError());
  await tap(5000);
  expect(work().isDone('book')).toBe(true);
  expect(read).toHaveBeenCalledTimes(2);
});

it('says that it went through where it does not show in time, and looks before it is sent again', async () => {
  const { tap, work, send, read } = openEnquiry('much later', 9000);
  await tap(6000);
  expect(work().failureOf('book')).toMatch(/^It went through, but does not show here yet/);
  await tap(4000);
  expect(work().failureOf('book')).toMatch(/tap again to send it once more/);
  act(() => work().noteRead({ booking: 'Monday' }));
  expect(work().isDone('book')).toBe(true);
  expect([send.mock.calls.length, read.mock.calls.length]).toEqual([1, 5]);
});
