/*
 * Runs `UnsentChat` against a small server in memory and a device storage that can be told to
 * fail. `calls` scripts what becomes of the next sends, `held` records what reached the server,
 * and `openChat` makes a chat and waits until it is ready. Opening a second chat on the same
 * storage plays a later run of the app, since the two share nothing but the device. Most
 * expectations compare what the chat shows with what the server holds.
 */
import { cipher, pickPhoto, secureStore, takeLostPhoto } from '@marevo/device';
import { answers, resetDevice } from '@marevo/device/testing';
import { pickImage } from '../../../media/pickImage';
import { setOnline } from '../../../network/networkMonitor';
import { createNativeOfflineSealer } from '../../../offline/sealer/createNativeOfflineSealer';
import { configureOfflineStorage } from '../../../offline/storage/offlineStorage';
import { troubledStorage } from '../../../testing/troubledStorage';
import type { HumanChatMessage } from '../../humanChatThread';
import { makeHumanChatApi } from '../../makeHumanChatApi';
import { UnsentChat } from './UnsentChat';

type Call = 'arrives' | 'answer lost' | 'never arrives' | 'refused';

const PHOTO = { base64: 'AAAA', mediaType: 'image/png' };
const ALLOWED = { photosAllowed: true };

let device: ReturnType<typeof troubledStorage>;
/** What becomes of the next calls. All later ones arrive. */
let calls: Call[];
/** Each message that the server holds, by its client id. */
let held: Map<string, string>;
/**
 * Calls of `send` that have started and not yet gone past their wait. A second call beside the
 * first would make it 2.
 */
let underWay: number;

const api = {
  ...makeHumanChatApi(async () => null, '/agents/commerce'),
  send: async (_thread: string, body: string, cid: string) => {
    expect(++underWay).toBe(1);
    await new Promise(setImmediate);
    underWay--;
    const call = calls.shift() ?? 'arrives';
    if (call === 'refused')
      throw Object.assign(new Error('No.'), { status: 422, body: { reason: 'MESSAGE_NOT_SENT' } });
    // `answer lost` and `never arrives` throw the same error, so the chat can't tell them apart;
    // only `held` knows. A repeat under the same id overwrites its entry, while one under a new id
    // would add another.
    if (call !== 'never arrives') held.set(cid, body);
    if (call !== 'arrives') throw new Error('No connection');
  },
};

/**
 * Each call starts with new storage and makes it the current one. Chats opened before are then no
 * longer current, which some cases below rely on.
 */
function storeOnDevice() {
  device = troubledStorage();
  const sealer = createNativeOfflineSealer('offline_key', secureStore, cipher);
  const { storage } = device;
  configureOfflineStorage({ storage, app: 'test', scope: () => 'grace', exactAccountScope: true, sealer });
}

async function openChat(chat = new UnsentChat(api, 't1')) {
  const close = chat.open(async () => undefined);
  // `open` starts loading without handing out its promise, so the view is polled. `setImmediate`
  // lets the pending promises run between two looks.
  while (chat.getView().saved === 'opening') await new Promise(setImmediate);
  const write = (text: string) => {
    chat.type(text);
    return chat.send(ALLOWED);
  };
  const shown = () => chat.getView().messages.map(({ body, delivery }) => `${body} ${delivery.state}`);
  // Everything but `sent`, so failed and refused messages count as waiting too.
  const waiting = () => chat.getView().messages.filter(({ delivery }) => delivery.state !== 'sent');
  return { chat, close, write, shown, waiting };
}

beforeEach(() => {
  resetDevice();
  calls = [];
  held = new Map();
  underWay = 0;
  setOnline(true);
  // Without an account scope nothing is kept on the device, so a chat lives in memory unless the
  // case calls `storeOnDevice`.
  configureOfflineStorage({ storage: troubledStorage().storage, app: 'test', scope: () => null });
});

const outcomes: Call[] = ['arrives', 'answer lost', 'never arrives'];
/**
 * All 27 courses of three messages with three outcomes each, from three times `arrives` to three
 * times `never arrives`.
 */
const courses = outcomes.flatMap((one) => outcomes.flatMap((two) => outcomes.map((three) => [one, two, three])));

it.each([
  ['in memory', () => undefined],
  ['on the device', storeOnDevice],
])('brings each message to the server once, whatever becomes of its calls: kept %s', async (_, store) => {
  for (const course of courses) {
    store();
    held.clear();
    calls = [...course];
    const { chat, write, waiting } = await openChat();
    for (const text of ['one', 'two', 'three']) await write(text);
    expect(waiting()).toHaveLength(course.filter((call) => call !== 'arrives').length);

    // The first retry loses its answer as well, and all after it arrive. The second round thus
    // clears what is left, and the limit of four keeps a message that never gets through from
    // looping forever.
    calls = ['answer lost'];
    for (let tries = 0; waiting().length > 0 && tries < 4; tries++) {
      // A quick second tap changes nothing.
      await Promise.all(waiting().flatMap(({ cid }) => [chat.retry(cid), chat.retry(cid)]));
    }
    expect(waiting()).toEqual([]);
    // Sorted because retries may change the order. A message sent under a second id would stand
    // here twice.
    expect([...held.values()].sort()).toEqual(['one', 'three', 'two']);
  }
});

it('keeps the order, although the next message is written while the first ones still wait', async () => {
  storeOnDevice();
  const before = await openChat();
  setOnline(false);
  await before.write('one');
  await before.write('two');
  expect(before.shown()).toEqual(['one queued', 'two queued']);
  before.close();

  const { chat, write, shown } = await openChat();
  expect(shown()).toEqual(['one queued', 'two queued']);
  setOnline(true);
  const readIsOpen = async () => true;
  const live = () => true;
  // The second replay returns at once because the first is still running. "three" is written while
  // the thread is being read, yet each turn takes the first queued message, so "one" and "two" go
  // ahead of it. The map keeps the order of arrival.
  await Promise.all([chat.replay(readIsOpen, live), chat.replay(readIsOpen, live), write('three')]);
  expect([...held.values()]).toEqual(['one', 'two', 'three']);
  chat.settle(chat.sentIds());
  expect(shown()).toEqual([]);
  expect((await openChat()).shown()).toEqual([]);
});

// Each row breaks one condition of `replay`. A closed thread ends it before delivery, a user or
// screen that is gone stops the loop in `deliver`, and a failed read is the only one that leaves a
// note.
it.each<[string, { isOpen?: boolean; live?: boolean; closed?: boolean; fails?: boolean }]>([
  ['the thread was closed', { isOpen: false }],
  ['the user has left the app', { live: false }],
  ['the screen has closed', { closed: true }],
  ['the thread can not be read', { fails: true }],
])('lets messages wait while %s', async (_, { isOpen = true, live = true, closed, fails }) => {
  storeOnDevice();
  const { chat, close, write, shown } = await openChat();
  setOnline(false);
  await write('one');
  setOnline(true);
  if (closed) close();
  const readIsOpen = async () => {
    if (fails) throw new Error('Busy');
    return isOpen;
  };
  await chat.replay(readIsOpen, () => live);
  expect(shown()).toEqual(['one queued']);
  expect(held.size).toBe(0);
  expect(chat.getView().note).toBe(
    fails ? 'Could not reconnect to this chat. Refresh the chat to try again.' : undefined,
  );
});

it('sends a message whose chat is left while the phone still saves it', async () => {
  storeOnDevice();
  const { close, write, shown } = await openChat();
  const sending = write('one');
  // `send` delivers without asking whether the chat is open, unlike `replay`, so closing it during
  // the save does not hold the message back.
  close();
  await sending;
  expect(shown()).toEqual(['one sent']);
  expect([...held.values()]).toEqual(['one']);
});

it('reads nothing for messages whose account has gone', async () => {
  storeOnDevice();
  const { chat, write, shown } = await openChat();
  setOnline(false);
  await write('one');
  setOnline(true);
  // New storage makes the chat's journal invalid, and `replay` must notice that before it reads
  // the thread.
  storeOnDevice();
  const readIsOpen = jest.fn(async () => true);
  await chat.replay(readIsOpen, () => true);
  expect(shown()).toEqual(['one queued']);
  // Otherwise each answer would start the next replay.
  expect(readIsOpen).not.toHaveBeenCalled();
});

it('leaves a message in the composer when nothing could keep it', async () => {
  const { chat, write } = await openChat();
  await chat.setPhotos([PHOTO]);
  setOnline(false);
  await write('one');
  expect(chat.getView()).toMatchObject({ text: 'one', photos: [PHOTO], isKept: false, messages: [] });
});

it('asks the server once more about a message whose answer was lost, also in a later run or after a customer', async () => {
  const live = () => true;
  storeOnDevice();
  // In the order of the calls: "one" arrives without an answer, "two" does not arrive, and the
  // repeat of "one" fails again. The repeat of "two" finds the list empty and arrives.
  calls = ['answer lost', 'never arrives', 'never arrives'];
  const { chat, write, shown } = await openChat();
  await write('one');
  await write('two');
  expect(shown()).toEqual(['one failed', 'two failed']);
  await chat.repeatLost(live);
  expect(shown()).toEqual(['one failed', 'two sent']);
  // The app repeats a message only once by itself.
  await chat.repeatLost(live);
  expect(shown()).toEqual(['one failed', 'two sent']);

  calls = ['answer lost'];
  await write('three');
  const later = await openChat();
  await later.chat.repeatLost(live);
  expect(later.shown()).toEqual(['one failed', 'three sent']);

  calls = ['answer lost'];
  await later.write('four');
  later.close();
  // The chat still holds the journal of the old storage. `repeatLeft` renews it first; otherwise
  // the chat would not be current and "four" would stay failed.
  storeOnDevice();
  await later.chat.repeatLeft();
  expect(later.shown()).toEqual(['one failed', 'three sent', 'four sent']);
  expect([...held.values()]).toEqual(['one', 'two', 'three', 'four']);
});

it('knows a message in the thread by its words, each for one', async () => {
  const inThread = (body: string, more = {}) => ({ body, mine: true, photos: null, ...more }) as HumanChatMessage;
  calls = ['answer lost', 'arrives', 'answer lost'];
  const { chat, write, shown } = await openChat();
  for (const text of ['Yes', 'Yes', 'Is it ready?']) await write(text);
  expect(shown()).toEqual(['Yes failed', 'Yes sent', 'Is it ready? failed']);

  // The same words, but once from the other side and once with a photo that the unsent message
  // does not have. Neither may be taken for it.
  const others = [inThread('Is it ready?', { mine: false }), inThread('Is it ready?', { photos: [{ photo_id: 'p' }] })];
  // One "Yes" in the thread is taken for the message that has certainly arrived.
  expect(chat.noteAnswer([inThread('Yes'), ...others])).toEqual(chat.sentIds());
  chat.settle(chat.sentIds());
  expect(shown()).toEqual(['Yes failed', 'Is it ready? failed']);

  // Now the words, the author and the missing photos agree, so the message counts as arrived
  // although its call failed.
  chat.settle(chat.noteAnswer([inThread('Is it ready?')]));
  expect(shown()).toEqual(['Yes failed']);
});

it('writes a draft again that the device could not keep, and warns until that works', async () => {
  storeOnDevice();
  const { chat, close } = await openChat();
  const settled = () => new Promise((resolve) => setTimeout(resolve, 20));
  device.planTrouble(0, 'before', () => {
    throw new Error('Full');
  });
  chat.type('Is it ready?');
  await settled();
  expect(chat.getView().draftProblem).toBe(true);
  expect((await openChat()).chat.getView().text).toBe('');

  close();
  // Loading finds a text in the composer that differs from the empty draft on the device, keeps
  // the typed one and writes it again.
  chat.open(async () => undefined);
  await settled();
  expect(chat.getView()).toMatchObject({ text: 'Is it ready?', draftProblem: false });
  expect((await openChat()).chat.getView().text).toBe('Is it ready?');
});

it('takes in the photo that was being taken when the app ended', async () => {
  storeOnDevice();
  answers.lostPhoto = { base64: '/9j/lost', mimeType: 'image/jpeg' };
  const before = await openChat();
  expect(before.chat.getView().photos).toEqual([]);
  const endsWithCamera = async (keptFor?: string) => {
    // A promise that never settles plays the app ending behind the camera: `pickImage` gets no
    // result.
    jest.mocked(pickPhoto).mockReturnValueOnce(new Promise(() => undefined));
    void pickImage({ source: 'camera', keptFor });
    await new Promise((resolve) => setTimeout(resolve, 20));
  };
  const start = Date.now();
  await endsWithCamera(before.chat.photoOwner());
  const next = Date.now();
  // A later use of the camera that belongs to no chat. It bounds the search: the lost photo is
  // looked for from the first start up to about the second, which the checks on `since` and
  // `until` pin down.
  await endsWithCamera();

  const { chat } = await openChat();
  await new Promise((resolve) => setTimeout(resolve, 20));
  const [[span] = []] = jest.mocked(takeLostPhoto).mock.calls;
  expect(span?.since).toBeLessThan(next);
  expect(span?.since).toBeGreaterThanOrEqual(start);
  expect(span?.until).toBeGreaterThanOrEqual(next);
  const lost = [{ base64: '/9j/lost', mediaType: 'image/jpeg' }];
  expect(chat.getView().photos).toEqual(lost);
  expect((await openChat()).chat.getView().photos).toEqual(lost);
});

it('goes on in memory while the phone gives out no key, and leaves there what it has kept', async () => {
  storeOnDevice();
  calls = ['never arrives', 'arrives', 'never arrives'];
  await (await openChat()).write('one');

  const sealer = createNativeOfflineSealer('offline_key', secureStore, cipher);
  const { storage } = device;
  configureOfflineStorage({ storage, app: 'test', scope: () => 'grace', exactAccountScope: true, sealer });
  jest.mocked(secureStore.get).mockRejectedValue(new Error('Broken'));
  const { chat, close, write, shown } = await openChat();
  await chat.setPhotos([PHOTO]);
  await write('two');
  await write('three');
  expect(chat.getView()).toMatchObject({ isKept: false, draftProblem: false, note: undefined, warning: undefined });
  close();
  // Opening the same chat again without a key must leave its messages in memory alone. Once the
  // key can be read, "one" from the device joins them.
  await openChat(chat);
  expect(shown()).toEqual(['two sent', 'three failed']);

  jest.mocked(secureStore.get).mockImplementation(async (key) => answers.secureItems.get(key)?.value ?? null);
  await openChat(chat);
  expect(shown()).toEqual(['two sent', 'three failed', 'one failed']);
});

it('hears what became of a message although the storage was set up anew meanwhile', async () => {
  const { chat, close, write, shown } = await openChat();
  const sending = write('one');
  // Lets the queued turn start, so that the call is under way before the storage changes.
  // Otherwise `deliver` would find the chat no longer current and send nothing.
  await Promise.resolve();
  close();
  storeOnDevice();
  expect(chat.isCurrent()).toBe(false);
  await sending;
  expect(shown()).toEqual(['one sent']);
});

it('loses nothing and sends nothing twice, whenever the device fails', async () => {
  const fail = () => {
    throw new Error('Full');
  };
  for (const when of ['before', 'after'] as const) {
    let callsAfter: number | null = 0;
    // Moves the failure one step further each round, until `endTrouble` returns null. `callsAfter`
    // starts at 0 so that the first round runs.
    for (let at = 0; callsAfter !== null; at++) {
      storeOnDevice();
      held.clear();
      const { chat, close } = await openChat();
      chat.type('one');
      await chat.setPhotos([PHOTO]);
      device.planTrouble(at, when, fail);
      await chat.send(ALLOWED);
      callsAfter = device.endTrouble();

      if (chat.getView().composing.state === 'unsaved') {
        expect(chat.getView()).toMatchObject({ text: 'one', photos: [PHOTO] });
        // The second attempt takes the message kept in `composing`, with its id. When the device
        // failed only after writing, a new id would bring "one" to the server twice.
        await chat.send(ALLOWED);
      }
      expect(chat.getView()).toMatchObject({ text: '', photos: [], composing: { state: 'free' } });
      close();
      const later = await openChat();
      await later.chat.replay(
        async () => true,
        () => true,
      );
      expect(later.waiting()).toEqual([]);
      expect([...held.values()]).toEqual(['one']);
    }
  }
});

it('offers what was typed again, and gives a refused text back', async () => {
  storeOnDevice();
  calls = ['refused'];
  const first = await openChat();
  await first.write('Call 0772 345 678');
  first.chat.type('Th');
  first.chat.type('Thank you');
  await first.chat.setPhotos([PHOTO]);

  const { chat, shown } = await openChat();
  expect(shown()).toEqual(['Call 0772 345 678 refused']);
  expect(chat.getView()).toMatchObject({ text: 'Thank you', photos: [PHOTO] });
  const [refused] = chat.getView().messages;
  // Neither call may do anything: `retry` takes only failed messages, not refused ones, and `edit`
  // needs an empty composer, which still holds a text and a photo.
  await chat.retry(refused?.cid ?? '');
  await chat.edit(refused?.cid ?? '');
  expect(chat.getView().text).toBe('Thank you');
  await chat.setPhotos([]);
  chat.type('');
  await chat.edit(refused?.cid ?? '');
  expect(chat.getView()).toMatchObject({ text: 'Call 0772 345 678', messages: [] });
  // Removing the message and storing its text as the draft is one call to the journal, so a later
  // run finds the text in the composer and no message beside it.
  expect((await openChat()).chat.getView()).toMatchObject({ text: 'Call 0772 345 678', messages: [] });
  expect(held.size).toBe(0);
});
