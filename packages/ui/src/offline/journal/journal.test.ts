import { cipher, secureStore } from '@marevo/device';
import { resetDevice } from '@marevo/device/testing';
import { recoverChatOpen } from '../../chat/recoverChatOpen';
import { troubledStorage } from '../../testing/troubledStorage';
import { createNativeOfflineSealer } from '../sealer/createNativeOfflineSealer';
import { exactOfflineAccountKey } from '../storage/accountKey';
import { configureOfflineStorage, getOfflineStorage, scopedKey } from '../storage/offlineStorage';
import { drainClosedChatJournals } from './drainClosedChatJournals';
import { type ChatJournalHandle, openChatJournal } from './openChatJournal';
import { registerOpenJournal } from './openJournals';
import type { PendingChatMessage } from './pendingChatMessage';

const NOT_SECURE = 'Secure chat storage is unavailable or the session changed.';
const PART_LENGTH = 131_072;

let account: string | null;
let device: ReturnType<typeof troubledStorage>;

const signOver = () => {
  account = 'xyz';
};
const fail = () => {
  throw new Error('Busy');
};

function startPhone() {
  account = 'abc';
  device = troubledStorage();
  const sealer = createNativeOfflineSealer('offline_key', secureStore, cipher);
  const { storage } = device;
  configureOfflineStorage({ storage, app: 'consumer', scope: () => account, exactAccountScope: true, sealer });
}

function message(cid: string, photos: string[] = []): PendingChatMessage {
  return {
    cid,
    body: `Text of ${cid}`,
    createdAt: '2026-03-01T08:00:00Z',
    failed: false,
    photos: photos.map((dataBase64) => ({ dataBase64 })),
    previews: photos.map((dataBase64) => `data:image/png;base64,${dataBase64}`),
  };
}

const photoKeys = async () => (await device.memory.getAllKeys()).filter((key) => /photo/.test(key)).sort();

beforeEach(() => {
  resetDevice();
  startPhone();
});

it('keeps drafts, photos and messages, sealed, until they are delivered', async () => {
  const chat = openChatJournal('t1');
  expect(await chat.load()).toEqual({ draft: '', draftPhotos: [], messages: [] });

  const draftPhotos = [
    { base64: 'x'.repeat(PART_LENGTH), mediaType: 'image/jpeg' },
    { base64: 'y'.repeat(PART_LENGTH + 1), mediaType: 'image/png' },
  ];
  await Promise.all([chat.draft('Three'), chat.draft('Three eggs'), chat.saveDraftPhotos(draftPhotos)]);
  expect(await openChatJournal('t1').load()).toEqual({ draft: 'Three eggs', draftPhotos, messages: [] });
  expect(await photoKeys()).toHaveLength(3);

  await chat.enqueue(message('m1', ['AAAA', 'BBBB']));
  await chat.draft('Next');
  await chat.enqueue(message('m1'));
  const m1 = { ...message('m1', ['AAAA', 'BBBB']), queued: true };
  expect(await chat.load()).toEqual({ draft: 'Next', draftPhotos: [], messages: [m1] });
  expect(await photoKeys()).toHaveLength(2);
  for (const key of await device.memory.getAllKeys()) expect(await device.memory.getItem(key)).toMatch(/^enc2:/);

  await chat.fail('m1', { failed: true, reason: 'Not sent' });
  expect((await chat.load()).messages).toEqual([{ ...m1, failed: true, reason: 'Not sent', queued: false }]);
  await chat.remove('m1', 'Text of m1');
  expect(await chat.load()).toEqual({ draft: 'Text of m1', draftPhotos: [], messages: [] });
  expect(await photoKeys()).toEqual([]);
});

describe('whatever happens at any of its steps', () => {
  const operations: [string, (chat: ChatJournalHandle) => Promise<unknown>][] = [
    ['load', (chat) => chat.load()],
    ['draft', (chat) => chat.draft('Three eggs')],
    ['saveDraftPhotos', (chat) => chat.saveDraftPhotos([{ base64: 'CCCC', mediaType: 'image/png' }])],
    ['enqueue', (chat) => chat.enqueue(message('m2', ['DDDD', 'EEEE']))],
    ['fail', (chat) => chat.fail('m1', { failed: true })],
    ['remove', (chat) => chat.remove('m1', 'Text of m1')],
  ];

  async function startChat() {
    startPhone();
    const chat = openChatJournal('t1');
    await chat.enqueue(message('m1', ['AAAA']));
    await chat.draft('Two eggs');
    await chat.saveDraftPhotos([{ base64: 'BBBB', mediaType: 'image/jpeg' }]);
    return chat;
  }

  it.each(operations)('%s happens as a whole or not at all, for its own account', async (_, operation) => {
    const untouched = await startChat();
    const before = await untouched.load();
    await operation(untouched);
    const after = await untouched.load();

    for (const trouble of [fail, signOver]) {
      for (const when of ['before', 'after'] as const) {
        let callsAfter: number | null = 0;
        for (let at = 0; callsAfter !== null; at++) {
          const chat = await startChat();
          device.planTrouble(at, when, trouble);
          const [result, error] = await operation(chat).then(
            (given) => [given, null],
            (failure: Error) => [null, failure.message],
          );
          callsAfter = device.endTrouble();
          expect([null, 'Busy', NOT_SECURE]).toContain(error);
          if (account === 'xyz') {
            expect(result ?? null).toBeNull();
            expect(callsAfter).toBe(0);
          }

          const keys = await device.memory.getAllKeys();
          expect(keys.filter((key) => key.includes(exactOfflineAccountKey('xyz')))).toEqual([]);
          account = 'abc';
          expect([before, after]).toContainEqual(await openChatJournal('t1').load());
          if (error === null) expect(await openChatJournal('t1').load()).toEqual(after);
        }
      }
    }
  });
});

it.each([
  ['of another kind', { base64: 'CCCC', mediaType: 'image/webp' }, undefined, 'Photo could not be saved.'],
  ['without data', { base64: '', mediaType: 'image/png' }, undefined, 'Photo could not be saved.'],
  ['that finds no room', { base64: 'CCCC', mediaType: 'image/png' }, fail, 'Busy'],
])('leaves the earlier photos in place for one %s', async (_, photo, trouble, reason) => {
  const chat = openChatJournal('t1');
  const draftPhotos = [{ base64: 'AAAA', mediaType: 'image/png' }];
  await chat.saveDraftPhotos(draftPhotos);
  const keys = await photoKeys();

  // Calls 0 and 1 read the record and write the first photo; call 2 writes this one.
  if (trouble) device.planTrouble(2, 'after', trouble);
  await expect(chat.saveDraftPhotos([...draftPhotos, photo])).rejects.toThrow(reason);
  expect((await chat.load()).draftPhotos).toEqual(draftPhotos);
  expect(await photoKeys()).toEqual(keys);
});

describe('what can not be read', () => {
  it.each([
    ['a journal that is cut off', 'chat_journal_v1', '{"version":1,"dra'],
    ['a journal of another version', 'chat_journal_v1', '{"version":2,"draft":"","messages":[]}'],
    ['a journal with a broken message', 'chat_journal_v1', '{"version":1,"draft":"","messages":[{"cid":"m1"}]}'],
    ['an old outbox that is no list', 'chat_outbox', '{}'],
  ])('is set aside: %s', async (_, name, text) => {
    const storage = getOfflineStorage();
    const key = scopedKey(name, 't1');
    await storage.setItem(key, text);
    const chat = openChatJournal('t1');
    expect(await chat.load()).toEqual({ draft: '', draftPhotos: [], messages: [] });
    await chat.draft('Rice');
    expect((await chat.load()).draft).toBe('Rice');
    expect(await storage.getItem(`${key}:unreadable`)).toBe(text);
    expect(await device.memory.getItem(`${key}:unreadable`)).toMatch(/^enc2:/);
  });

  it('holds up only its own message: a lost photo', async () => {
    const chat = openChatJournal('t1');
    await chat.enqueue(message('m1', ['AAAA', 'BBBB']));
    await chat.enqueue(message('m2'));
    await chat.saveDraftPhotos([{ base64: 'CCCC', mediaType: 'image/png' }]);
    for (const key of await photoKeys()) if (!key.endsWith(':photo:m1:0:0')) await device.memory.removeItem(key);

    const reason = 'A saved photograph could not be read.';
    const m1 = { ...message('m1', ['AAAA']), failed: true, permanent: true, reason, queued: false };
    expect(await chat.load()).toEqual({
      draft: '',
      draftPhotos: [],
      messages: [m1, { ...message('m2'), queued: true }],
    });
  });
});

it('takes over the outbox of an earlier version once', async () => {
  const storage = getOfflineStorage();
  const old = [message('m1', ['AAAA']), message('m2'), null, { cid: 7 }];
  await storage.setItem(scopedKey('chat_outbox', 't1'), JSON.stringify(old));
  const { messages } = await openChatJournal('t1').load();
  expect(messages).toEqual([message('m1'), message('m2')].map((one) => ({ ...one, queued: true })));
  expect(await storage.getItem(scopedKey('chat_outbox', 't1'))).toBeNull();
});

it('leaves the store alone once its account has gone', async () => {
  const chat = openChatJournal('t1');
  signOver();
  device.planTrouble(0, 'before', fail);
  await expect(chat.draft('Rice')).rejects.toThrow(NOT_SECURE);
  expect([chat.valid(), chat.secure(), device.endTrouble()]).toEqual([false, false, null]);
});

it('keeps nothing while nobody is signed in', async () => {
  account = null;
  const chat = openChatJournal('t1');
  expect([chat.valid(), chat.secure()]).toEqual([true, false]);
  await expect(chat.draft('Rice')).rejects.toThrow(NOT_SECURE);
  expect(await recoverChatOpen('support:pay', 'r1', async (id) => id)).toBe('r1');
  expect(await device.memory.getAllKeys()).toEqual([]);
});

describe('opening a chat', () => {
  const open = (freshId: string, request = async (id: string) => id) =>
    recoverChatOpen('support:pay', freshId, request);

  it('repeats the request id until an opening has succeeded', async () => {
    await expect(open('r1', () => Promise.reject(new Error('No connection')))).rejects.toThrow('No connection');
    expect(await Promise.all([open('r2'), open('r3')])).toEqual(['r1', 'r3']);
  });

  it('makes a new request after a refusal', async () => {
    const refused = Object.assign(new Error('Choose another topic.'), { status: 422 });
    await expect(open('r1', () => Promise.reject(refused))).rejects.toThrow(refused);
    expect(await open('r2')).toBe('r2');
  });

  it('opens a chat where the phone can keep nothing', async () => {
    for (let at = 0; at < 2; at++) {
      device.planTrouble(at, 'before', fail);
      expect(await open('r1')).toBe('r1');
    }
  });

  it('gives nothing to another account', async () => {
    const request = jest.fn(async (id: string) => id);
    for (let at = 0; at < 2; at++) {
      account = 'abc';
      device.planTrouble(at, 'after', signOver);
      await expect(open('r1', request)).rejects.toThrow('Session changed. Open Chat again.');
      expect(device.endTrouble()).toBe(0);
    }
    expect(request).not.toHaveBeenCalled();
    account = 'abc';
    await expect(
      open('r1', async (id) => {
        signOver();
        return id;
      }),
    ).rejects.toThrow('Session changed. Open Chat again.');
  });
});

describe('sending for closed threads', () => {
  const always = () => true;
  const bodies = async (thread: string) => (await openChatJournal(thread).load()).messages.map(({ cid }) => cid);

  beforeEach(async () => {
    for (const thread of ['t1', 't2', 't3']) {
      await openChatJournal(thread).enqueue(message(`${thread}-a`, ['AAAA']));
      await openChatJournal(thread).enqueue(message(`${thread}-b`));
    }
    await openChatJournal('ai-request:7:general').enqueue(message('ai'));
  });

  it('sends each message once, in order, and leaves open threads alone', async () => {
    const close = registerOpenJournal('t2');
    const sent: string[] = [];
    const send = async (_thread: string, { cid }: PendingChatMessage) => sent.push(cid);
    const counts = [drainClosedChatJournals(send, always, always), drainClosedChatJournals(send, always, always)];
    expect(await Promise.all(counts)).toEqual([4, 0]);
    expect(sent).toEqual(['t1-a', 't1-b', 't3-a', 't3-b']);
    close();
    expect(await drainClosedChatJournals(send, always, always)).toBe(2);
    expect(await bodies('ai-request:7:general')).toEqual(['ai']);
  });

  it('stops a thread at its first failure and goes on with the next', async () => {
    const send = async (thread: string) => {
      if (thread !== 't3') throw new Error(thread);
    };
    const isPermanent = (error: unknown) => error instanceof Error && error.message === 't2';
    expect(await drainClosedChatJournals(send, always, isPermanent)).toBe(2);
    expect(await Promise.all(['t1', 't2', 't3'].map(bodies))).toEqual([['t1-a', 't1-b'], ['t2-a', 't2-b'], []]);
    const [refused, waiting] = (await openChatJournal('t2').load()).messages;
    expect(refused).toMatchObject({ permanent: true, reason: 'Message not sent. Open the chat to review it.' });
    expect(waiting).toMatchObject({ queued: true });
  });

  it('ends when the account changes', async () => {
    const send = jest.fn(async () => signOver());
    expect(await drainClosedChatJournals(send, always, always)).toBe(0);
    expect(send).toHaveBeenCalledTimes(1);
    account = 'abc';
    expect(await bodies('t1')).toEqual(['t1-a', 't1-b']);
  });
});
