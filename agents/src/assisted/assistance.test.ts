/*
 * Checks the order of the PUT and DELETE calls that open and end assistance, and which place on
 * the server they name. The mocked request notes each call and leaves it unanswered until a test
 * settles it by hand, so calls can be held on the way. Slots outlive a test, which is why the
 * tests use different tab letters.
 */
import { noteWrite } from '@marevo/ui/client';
import { request } from '../session/request';
import { endAssistance, openAssistance } from './assistance';

jest.mock('../session/request', () => ({ request: jest.fn() }));

/**
 * The three lists share their index: fail[0] rejects the first call sent, answers[1] resolves the
 * second.
 */
let sent: string[];
let answers: (() => void)[];
let fail: (() => void)[];

beforeEach(() => {
  [sent, answers, fail] = [[], [], []];
  jest.mocked(request).mockImplementation((path, options) => {
    sent.push(`${options?.method} ${path.split('/').at(-1)}`);
    return new Promise((resolve, reject) => {
      answers.push(() => resolve({ id: 'c1' }));
      fail.push(() => reject(new Error('No connection')));
    });
  });
});

/**
 * setImmediate fires after the promise callbacks that are already queued, so chained calls get to
 * run first.
 */
const settle = () => new Promise(setImmediate);

it('sends the calls of a tab one after the other, also when one fails', async () => {
  const opened = openAssistance('a', 'r1').catch((error: Error) => error.message);
  void endAssistance('a');
  void openAssistance('b', 'r2');
  await settle();
  // DELETE a waits for the unanswered PUT a, while b has a slot of its own and goes out at once.
  expect(sent).toEqual(['PUT a', 'PUT b']);
  fail[0]?.();
  expect(await opened).toBe('No connection');
  await settle();
  expect(sent).toEqual(['PUT a', 'PUT b', 'DELETE a']);
});

it('ends the right to act only after what was sent under it is answered', async () => {
  let answer = () => {};
  void noteWrite(
    new Promise<void>((resolve) => {
      answer = resolve;
    }),
  );
  const ended = endAssistance('f');
  void openAssistance('f', 'r1');
  await settle();
  // The end of f is still waiting for the noted write, yet its slot already counts as ending, so
  // the new PUT names another place.
  expect(sent).toEqual([expect.stringMatching(/^PUT (?!f$)/)]);
  answer();
  await new Promise((resolve) => setTimeout(resolve, 350));
  expect(sent.at(-1)).toBe('DELETE f');
  answers[1]?.();
  await ended;
});

// Only an answered DELETE clears the ending mark. Held or failed, it leaves the mark set, and the
// next opening takes a random id that a late DELETE cannot hit.
it.each([
  ['keeps the tab once its end is answered', 'c', () => answers[0]?.(), /^PUT c$/],
  ['takes another while the end is not answered', 'd', () => undefined, /^PUT [0-9a-f-]{36}$/],
  ['takes another after a failed end, which may arrive late', 'e', () => fail[0]?.(), /^PUT [0-9a-f-]{36}$/],
])('%s', async (_, tab, end, put) => {
  void endAssistance(tab);
  await settle();
  end();
  await settle();
  void openAssistance(tab, 'r1');
  await settle();
  expect(sent).toEqual([`DELETE ${tab}`, expect.stringMatching(put)]);
  // What was opened last is what ends.
  answers[1]?.();
  void endAssistance(tab);
  await settle();
  expect(sent[2]).toBe(sent[1]?.replace('PUT', 'DELETE'));
});
