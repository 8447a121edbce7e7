import { NetworkUnavailableError, RequestTimeoutError, SessionChangedError } from '../../network/networkErrors';
import { FIRST_TRY_ARRIVED, type RecordWrite } from './RecordWrite';
import { WriteRunner } from './WriteRunner';
import { withRecord } from './withRecord';

const IN_DOUBT = /may have gone through/;
const refusal = (status: number) => Object.assign(new Error(`Refused with ${status}.`), { status });

/** A server that keeps what arrives, and a first try of "One bag" that got no answer while nothing could be read. */
async function firstTry(fate: 'arrived' | 'not arrived' | 'not telling', isFinal = false) {
  const runner = new WriteRunner();
  const sent: [string, string][] = [];
  const record = { words: [] as string[] };
  let isOffline = true;
  const say = (words: string, more: Partial<RecordWrite<typeof record, object>> = {}) => {
    const before = record.words.length;
    return runner
      .run({
        name: 'report',
        sends: { words },
        isFinal,
        send: async ({ key, now }) => {
          sent.push([words, key]);
          if (sent.length === 1 && fate !== 'arrived') throw new NetworkUnavailableError(undefined, true);
          record.words = isFinal ? [...record.words, words] : [words];
          if (sent.length === 1) throw refusal(504);
          return { now };
        },
        read: async () => {
          if (isOffline) throw new NetworkUnavailableError();
          return record;
        },
        isDone: ({ words: all }) =>
          fate === 'not telling' ? 'unknown' : all.slice(isFinal ? before : 0).includes(words),
        ...more,
      })
      .then(
        ({ answer }) => (answer ? 'sent' : 'done'),
        (error: Error) => error.message,
      );
  };
  expect(await say('One bag')).toMatch(IN_DOUBT);
  isOffline = false;
  return { say, sent, record };
}

it.each([
  ['arrived', 'One bag', false, 'done', ['One bag']],
  ['arrived', 'Ten bags', false, 'sent', ['Ten bags']],
  ['arrived', 'One bag', true, 'done', ['One bag']],
  ['arrived', 'Ten bags', true, FIRST_TRY_ARRIVED, ['One bag']],
  ['not arrived', 'One bag', true, 'sent', ['One bag']],
  ['not arrived', 'Ten bags', true, 'sent', ['Ten bags']],
] as const)('a first try that has %s, then "%s" (only once: %s): %s', async (fate, words, isFinal, outcome, held) => {
  const { say, sent, record } = await firstTry(fate, isFinal);
  expect(await say(words)).toBe(outcome);
  expect(record.words).toEqual(held);
  const [first, second] = sent;
  if (second) expect(second[1] === first?.[1]).toBe(words === 'One bag');
});

it('what no read can tell goes out again only after its user was told twice, under the same key', async () => {
  const { say, sent } = await firstTry('not telling');
  expect(await say('One bag')).toMatch(/may have gone through.* tap again to send it once more/);
  expect(sent).toHaveLength(1);
  expect(await say('One bag')).toBe('sent');
  expect(new Set(sent.map(([, key]) => key)).size).toBe(1);
});

it('a look that is refused for good blocks nothing', async () => {
  const runner = new WriteRunner();
  const send = jest.fn().mockRejectedValueOnce(new NetworkUnavailableError(undefined, true)).mockResolvedValue({});
  const read = async () => {
    throw refusal(403);
  };
  const report = () => runner.run({ name: 'report', sends: 'One bag', send, read, isDone: () => true });
  await expect(report()).rejects.toThrow(IN_DOUBT);
  await expect(report()).rejects.toThrow(/tap again to send it once more/);
  await expect(report()).resolves.toMatchObject({ answer: {} });
});

it('a correction that is refused says nothing of the first try', async () => {
  const { say, sent } = await firstTry('not telling');
  expect(await say('Ten bags')).toMatch(/tap again to send it once more/);
  expect(await say('Ten bags', { send: () => Promise.reject(refusal(422)) })).toBe('Refused with 422.');
  expect(await say('One bag')).toBe('sent');
  expect(new Set(sent.map(([, key]) => key)).size).toBe(1);
});

it('takes an empty answer for a lost one only where it has to tell something', async () => {
  const read = jest.fn(async () => 'OPEN');
  const accept = (send: () => Promise<unknown>) =>
    new WriteRunner().run({ name: 'accept', sends: 'accept', send, read, isDone: () => 'unknown' });
  await expect(accept(async () => null)).resolves.toMatchObject({ answer: undefined });
  expect(read).not.toHaveBeenCalled();
  await expect(accept(() => withRecord(Promise.resolve(null)))).rejects.toThrow(IN_DOUBT);
});

it('a refusal is no success because somebody else did the same', async () => {
  const runner = new WriteRunner();
  const write = {
    name: 'accept',
    sends: 'accept',
    read: async () => 'ACCEPTED',
    isDone: (now: string) => now === 'ACCEPTED',
  };
  const send = jest.fn().mockRejectedValue(refusal(409));
  await expect(runner.run({ ...write, send })).rejects.toThrow('Refused with 409.');
  // After an unclear try of its own, the same refusal means that this try went through.
  const states = ['OPEN', 'OPEN', 'ACCEPTED'];
  const read = async () => states.shift() ?? '';
  send.mockRejectedValueOnce(new RequestTimeoutError(true));
  await expect(runner.run({ ...write, read, send })).rejects.toThrow('No answer');
  await expect(runner.run({ ...write, read, send })).resolves.toMatchObject({ isRead: true });
});

it('keeps a try open whose repetition was refused, until a read tells why', async () => {
  const runner = new WriteRunner();
  const reads = [new NetworkUnavailableError(), 'OPEN', new NetworkUnavailableError(), 'ACCEPTED'];
  const read = async () => {
    const now = reads.shift();
    if (now instanceof Error) throw now;
    return now;
  };
  const send = jest.fn().mockRejectedValueOnce(new RequestTimeoutError(true)).mockRejectedValue(refusal(409));
  const accept = () => runner.run({ name: 'accept', sends: 'ACCEPT', send, read, isDone: (now) => now === 'ACCEPTED' });
  await expect(accept()).rejects.toThrow(IN_DOUBT);
  await expect(accept()).rejects.toThrow(IN_DOUBT);
  await expect(accept()).resolves.toMatchObject({ isRead: true });
  expect(send).toHaveBeenCalledTimes(2);
});

it('says no more than that there is no connection where none was there at the tap', async () => {
  const offline = async () => {
    throw new NetworkUnavailableError();
  };
  const save = new WriteRunner().run({ name: 'save', sends: 'all', send: offline, read: offline, isDone: () => false });
  await expect(save).rejects.toThrow(/^No connection$/);
});

it('reads nothing in the name of whoever is served next', async () => {
  const runner = new WriteRunner();
  const read = jest.fn();
  const send = async () => {
    throw new SessionChangedError('Account changed.');
  };
  await expect(runner.run({ name: 'buy', sends: 'rice', send, read, isDone: () => true })).rejects.toThrow(
    'Account changed.',
  );
  expect(read).not.toHaveBeenCalled();
  expect(runner.isUnclear('buy')).toBe(true);
});

it('waits no longer for what was done once somebody else is served', async () => {
  const runner = new WriteRunner();
  const read = jest.fn().mockRejectedValue(new SessionChangedError('Account changed.'));
  const buy = { name: 'buy', sends: 'rice', send: async () => ({}), read, isDone: () => true, isAwaited: () => false };
  await expect(runner.run(buy)).rejects.toThrow('Account changed.');
  expect(read).toHaveBeenCalledTimes(1);
  // An agent who comes back to this customer must not do it twice.
  expect(runner.isUnclear('buy')).toBe(true);
});
