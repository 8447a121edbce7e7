import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { NetworkUnavailableError } from '../../network/networkErrors';
import * as serverClock from '../../network/serverClock';
import { forgetSignIn } from '../perSignIn';
import { forgetRecordWork } from '../records/RecordWork';
import { useRecordWork } from '../records/useRecordWork';
import { recallForms } from './KeptForm';
import { useKeptForm } from './useKeptForm';

const HOUR = 60 * 60_000;
const EMPTY = { text: '' };

let stored: string | null;
const vault = {
  get: jest.fn(async () => stored),
  set: jest.fn(async (text: string) => {
    stored = text;
  }),
  remove: jest.fn(async () => {
    stored = null;
  }),
};
let changeApp: (state: AppStateStatus) => void;

const settle = (ms = 0) => act(() => new Promise((resolve) => setTimeout(resolve, ms)));

function signIn(agent?: string) {
  forgetSignIn();
  recallForms(agent, vault);
}

/** Android ends the app behind another one: only what the phone keeps is left. */
async function endApp() {
  changeApp('background');
  await settle();
  forgetRecordWork();
  signIn('grace');
  await settle();
}

/** A complaint whose call waits for `answer`, and the list of those that have arrived. */
function openComplaint(name = 'o1') {
  let answer: (fails?: Error) => void = () => undefined;
  let list: string[] | undefined;
  const { result, unmount } = renderHook(() => {
    const form = useKeptForm([name], EMPTY, { outlivesApp: true });
    const work = useRecordWork(name);
    const tap = () =>
      work.write({
        name: 'send',
        sends: form.values,
        form,
        send: () =>
          new Promise<object>((resolve, reject) => (answer = (fails) => (fails ? reject(fails) : resolve({})))),
        read: async () => list ?? Promise.reject(new NetworkUnavailableError()),
        isDone: (now) => now.includes(form.values.text),
      });
    return { form, tap };
  });
  return {
    unmount,
    text: () => result.current.form.values.text,
    type: (text: string) => act(() => result.current.form.change({ text })),
    clear: () => act(() => result.current.form.clear()),
    tap: () => act(() => void result.current.tap()),
    settle: (fails?: Error, shown?: string[]) => {
      list = shown;
      return act(async () => answer(fails));
    },
  };
}
type Complaint = ReturnType<typeof openComplaint>;

const textOf = (name?: string) => {
  const complaint = openComplaint(name);
  complaint.unmount();
  return complaint.text();
};

beforeEach(async () => {
  stored = null;
  jest.clearAllMocks();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    changeApp = listener as typeof changeApp;
    return { remove: () => undefined } as ReturnType<typeof AppState.addEventListener>;
  });
  forgetRecordWork();
  signIn('grace');
  await settle();
});

const lost = new NetworkUnavailableError(undefined, true);
const refused = Object.assign(new Error('Say more.'), { status: 422 });
const WORDS = 'One bag is missing';

it.each<[string, string, (complaint: Complaint) => unknown]>([
  ['typed', WORDS, () => undefined],
  ['cleared by hand', '', ({ clear }) => clear()],
  ['on its way', '', ({ tap }) => tap()],
  ['arrived', '', ({ tap, settle }) => [tap(), settle()][1]],
  ['refused', WORDS, ({ tap, settle }) => [tap(), settle(refused)][1]],
  ['sent without a line', WORDS, ({ tap, settle }) => [tap(), settle(new NetworkUnavailableError())][1]],
  ['sent, and the answer was lost', '', ({ tap, settle }) => [tap(), settle(lost)][1]],
  ['lost, and a look has shown that it is not there', WORDS, ({ tap, settle }) => [tap(), settle(lost, [])][1]],
])('finds after the app was ended what was %s: "%s"', async (_, text, then) => {
  const complaint = openComplaint();
  complaint.type(WORDS);
  await then(complaint);
  await endApp();
  expect([textOf(), textOf('another order')]).toEqual([text, '']);
});

it('drops at the tap what the phone has kept, also where it can write no more', async () => {
  const complaint = openComplaint();
  complaint.type(WORDS);
  await settle(1100);
  expect(stored).toContain(WORDS);
  complaint.tap();
  await settle();
  expect(stored).toBeNull();
  openComplaint('o2').type('Wrong size');
  changeApp('background');
  await settle();
  expect(stored).toContain('Wrong size');
  openComplaint('o3').type('Too late');
  vault.set.mockRejectedValueOnce(new Error('The phone is full.'));
  changeApp('background');
  await settle();
  expect(stored).toBeNull();
});

it.each([['moses'], [undefined]])(
  'keeps nothing for the next one, %s, nor what pages of the last one write late',
  async (next) => {
    const complaint = openComplaint();
    complaint.type(WORDS);
    changeApp('background');
    await settle();
    signIn(next);
    complaint.type('Two bags are missing');
    complaint.unmount();
    await settle(1100);
    expect(stored).toBeNull();
  },
);

it('fills in late what a slow phone has kept, and never over newer words', async () => {
  for (const name of ['o1', 'o2', 'o3']) openComplaint(name).type(`Old ${name}`);
  changeApp('background');
  await settle();
  vault.get.mockImplementationOnce(() => new Promise((resolve) => setTimeout(() => resolve(stored), 50)));
  signIn('grace');
  const [untouched, typed, emptied] = ['o1', 'o2', 'o3'].map(openComplaint);
  typed?.type('New');
  emptied?.type('N');
  emptied?.clear();
  await settle(60);
  expect([untouched, typed, emptied].map((one) => one?.text())).toEqual(['Old o1', 'New', '']);
});

it('keeps the last 12 forms', async () => {
  const names = Array.from({ length: 13 }, (_, place) => `o${place}`);
  for (const name of names) {
    openComplaint(name).type(name);
    await settle(2);
  }
  await endApp();
  expect(names.filter((name) => textOf(name) === '')).toEqual(['o0']);
});

interface Clock {
  /** How many hours have passed by the phone's clock. */
  hours: number;
  /** How many hours the server's clock was ahead before the app ended; 0 until an answer has told the time. */
  aheadBefore?: number;
  aheadNow?: number;
}

it.each<[string, Clock, string]>([
  ['soon enough', { hours: 11 }, WORDS],
  ['too late', { hours: 13 }, ''],
  ['with a clock that is half a day wrong', { hours: 1, aheadBefore: 12, aheadNow: 12 }, WORDS],
  ['with such a clock, before an answer has told the time', { hours: 1, aheadBefore: -12 }, WORDS],
  ['soon, after the clock was put forward', { hours: 14, aheadNow: -13 }, WORDS],
  ['too late, after the clock was put back', { hours: 1, aheadNow: 12 }, ''],
])('counts 12 hours by the server’s time: back %s', async (_, { hours, aheadBefore = 0, aheadNow = 0 }, text) => {
  const ahead = jest.spyOn(serverClock, 'serverAheadMs').mockReturnValue(aheadBefore * HOUR);
  jest.spyOn(serverClock, 'serverNow').mockImplementation(() => Date.now() + serverClock.serverAheadMs());
  openComplaint().type(WORDS);
  changeApp('background');
  await settle();
  ahead.mockReturnValue(aheadNow * HOUR);
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + hours * HOUR);
  signIn('grace');
  await settle();
  expect(textOf()).toBe(text);
});
