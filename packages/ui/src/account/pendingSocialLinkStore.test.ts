import { createPendingSocialLinkStore, PENDING_SOCIAL_LINK_TTL } from './pendingSocialLinkStore';

const NOW = 1_800_000_000_000;
const KEY = 'pending-link';
const good = { url: 'https://marevo.test/p/1', at: NOW - PENDING_SOCIAL_LINK_TTL + 1 };

const items = new Map<string, string>();
const storage = {
  getItem: async (key: string) => items.get(key) ?? null,
  setItem: async (key: string, text: string) => items.set(key, text),
  removeItem: jest.fn(async (key: string) => items.delete(key)),
};
const isAccepted = (url: string) => {
  if (url === 'broken') throw new Error('No address');
  return url.startsWith('https://marevo.test/');
};
const store = createPendingSocialLinkStore(storage, KEY, isAccepted, () => NOW);

beforeEach(() => {
  items.clear();
  storage.removeItem.mockClear();
});

it.each([
  ['a link of almost seven days', good, good],
  ['a link of seven days', { ...good, at: good.at - 1 }, null],
  ['a link from the future', { ...good, at: NOW + 1 }, null],
  ['a link without a time', { ...good, at: Number.NaN }, null],
  ['a link to elsewhere', { ...good, url: 'https://example.com/' }, null],
])('%s: remembers and restores it, or neither', async (_, link, expected) => {
  void store.remember(link);
  expect(await store.restore()).toEqual(expected);
  expect(items.size).toBe(expected ? 1 : 0);

  items.set(KEY, JSON.stringify({ ...link, extra: 1 }));
  expect(await store.restore()).toEqual(expected);
  expect(items.size).toBe(expected ? 1 : 0);
});

it.each(['', '{', 'null', '[]', '"text"'])('removes a stored %j', async (text) => {
  items.set(KEY, text);
  await store.forget(good);
  expect(items.size).toBe(1);
  expect(await store.restore()).toBeNull();
  expect(items.size).toBe(0);
});

it('forgets only the very link', async () => {
  await store.remember(good);
  await store.forget({ ...good, at: good.at + 1 });
  expect(await store.restore()).toEqual(good);
  await store.forget(good);
  expect(await store.restore()).toBeNull();
  expect(storage.removeItem).toHaveBeenCalledTimes(1);
});

it('goes on after a failure of the address check or of the storage', async () => {
  await expect(store.remember({ ...good, url: 'broken' })).resolves.toBeUndefined();
  items.set(KEY, 'no link');
  storage.removeItem.mockRejectedValueOnce(new Error('Disk full'));
  expect(await store.restore()).toBeNull();
  await store.remember(good);
  expect(await store.restore()).toEqual(good);
});
