import type { PendingChatMessage } from '../offline/journal/pendingChatMessage';
import { configureOfflineStorage, getOfflineStorage, scopedKey } from '../offline/storage/offlineStorage';
import { troubledStorage } from '../testing/troubledStorage';
import { loadOutbox, saveOutbox } from './legacyOutbox';

const MESSAGE: PendingChatMessage = {
  cid: 'm-1',
  body: 'Two boxes',
  createdAt: '2026-03-01T08:00:00Z',
  failed: true,
  photos: [],
  previews: [],
};

let device: ReturnType<typeof troubledStorage>;

beforeEach(() => {
  device = troubledStorage();
  configureOfflineStorage({ storage: device.storage, app: 'agents', scope: () => 'abc' });
});

it('keeps a thread of its own for each id and leaves no empty one', async () => {
  expect(await saveOutbox('t1', [MESSAGE])).toBe(true);
  expect(await loadOutbox('t1')).toEqual([MESSAGE]);
  expect(await loadOutbox('t2')).toEqual([]);
  await saveOutbox('t1', []);
  expect(await getOfflineStorage().getAllKeys()).toEqual([]);
});

it('answers that a write failed', async () => {
  device.planTrouble(0, 'before', () => {
    throw new Error('Full');
  });
  expect(await saveOutbox('t1', [MESSAGE])).toBe(false);
});

it.each([
  ['no JSON', '[{'],
  ['no list', '{"cid":"m-1","body":""}'],
  ['entries without texts', '[null,{"cid":1,"body":"x"},{"cid":"m-2"}]'],
])('reads damaged data as empty: %s', async (_name, text) => {
  await getOfflineStorage().setItem(scopedKey('chat_outbox', 't1'), text);
  expect(await loadOutbox('t1')).toEqual([]);
});
