import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import {
  LeftUnsentError,
  NetworkUnavailableError,
  OfflineAuthoritativeActionError,
  SessionChangedError,
} from '../../network/networkErrors';
import { CHANGED_MEANWHILE } from './RecordWrite';
import { useRecordForm } from './useRecordForm';
import { useRecordWork } from './useRecordWork';
import { useRecordWrites } from './useRecordWrites';

interface Shop {
  version: number;
  minimum: string;
  terms: string;
}

type Fate = 'done' | 'answer lost' | 'never arrived' | 'unreadable after' | 'fault after' | 'not sent' | 'refused';

const refusal = (status: number, text: string) => Object.assign(new Error(text), { status });
const lost = () => new NetworkUnavailableError(undefined, true);

/** A server that refuses a change of an older version, and what a card does with it. */
function openShop(name: string, fates: Fate[]) {
  let record: Shop = { version: 1, minimum: '', terms: 'Cash' };
  let isReadable = true;
  const arrived: object[] = [];
  const save = async (minimum: string, expected: number) => {
    const fate = fates.shift() ?? 'done';
    if (fate === 'not sent') throw new OfflineAuthoritativeActionError('do this');
    if (fate === 'never arrived') throw lost();
    arrived.push({ minimum, expected });
    if (fate === 'refused') throw refusal(422, 'Too high.');
    if (expected !== record.version) throw refusal(409, 'Conflict');
    record = { ...record, minimum, version: record.version + 1 };
    if (fate === 'fault after') throw refusal(502, 'Marevo could not answer.');
    isReadable = fate !== 'unreadable after';
    if (fate !== 'done') throw lost();
    return record;
  };
  const onDone = jest.fn();
  const { result, rerender } = renderHook(
    ({ shop }: { shop: Shop }) => {
      const work = useRecordWork(name);
      const { version, ...values } = shop;
      const form = useRecordForm(values, version);
      const press = () =>
        work.write({
          name: 'save',
          sends: form.values,
          form,
          send: () => save(form.values.minimum, version),
          read,
          isDone: (now: Shop) => now.minimum === form.values.minimum,
          isAsSeen: (now: Shop) => now.version === version,
          onDone,
        });
      return { work, form, press };
    },
    { initialProps: { shop: record } },
  );
  const read = async () => {
    if (!isReadable) throw lost();
    rerender({ shop: record });
    return record;
  };
  return {
    arrived,
    onDone,
    card: () => result.current,
    type: (minimum: string) => act(() => result.current.form.change({ minimum })),
    press: () => act(() => result.current.press()),
    read: () => act(read),
    connect: () => {
      isReadable = true;
    },
    changeElsewhere: (change: Partial<Shop>) => {
      record = { ...record, ...change, version: record.version + 1 };
    },
  };
}

it.each<Fate>(['done', 'answer lost', 'fault after'])('is saved once: %s', async (fate) => {
  const shop = openShop(fate, [fate]);
  shop.type('5000');
  expect(await shop.press()).toBe(true);
  expect([shop.card().work.isDone('save'), shop.card().work.failureOf(), shop.arrived.length]).toEqual([
    true,
    undefined,
    1,
  ]);
  expect(shop.onDone).toHaveBeenCalledTimes(1);
  expect(shop.card().form).toMatchObject({ values: { minimum: '5000' }, isTouched: false, notice: undefined });
});

it('keeps what was typed over a newer record, and sends it only after a new tap', async () => {
  const shop = openShop('conflict', []);
  shop.type('5000');
  shop.changeElsewhere({ minimum: '100', terms: 'Mobile money' });
  expect(await shop.press()).toBe(false);
  expect(shop.arrived).toHaveLength(1);
  expect(shop.card().work.failureOf('save')).toBe(CHANGED_MEANWHILE);
  expect(shop.card().form.values).toEqual({ minimum: '5000', terms: 'Mobile money' });
  expect(await shop.press()).toBe(true);
  expect(shop.arrived).toEqual([
    { minimum: '5000', expected: 1 },
    { minimum: '5000', expected: 2 },
  ]);
});

it('keeps what was typed while the save was on its way', async () => {
  const shop = openShop('typing on', []);
  shop.type('5000');
  const { press } = shop.card();
  await act(async () => {
    const saving = press();
    shop.card().form.change({ terms: 'Credit' });
    await saving;
  });
  expect(shop.card().form).toMatchObject({
    values: { minimum: '5000', terms: 'Credit' },
    unsaved: { terms: 'Credit' },
    notice: undefined,
  });
});

it('says that a record changed under the hands of the user, until the next tap', async () => {
  const shop = openShop('poll', []);
  shop.changeElsewhere({ terms: 'Credit' });
  await shop.read();
  expect(shop.card().form.notice).toBeUndefined();
  shop.type('5000');
  shop.changeElsewhere({ terms: 'None' });
  await shop.read();
  expect(shop.card().form).toMatchObject({ notice: CHANGED_MEANWHILE, values: { minimum: '5000', terms: 'None' } });
  expect(await shop.press()).toBe(true);
  expect(shop.card().form.notice).toBeUndefined();
});

it('reads what became of a lost write before another is sent', async () => {
  const shop = openShop('unreadable', ['unreadable after']);
  shop.type('5000');
  expect(await shop.press()).toBe(false);
  expect(shop.card().work.failureOf()).toMatch(/may have gone through/);
  expect(await shop.press()).toBe(false);
  shop.connect();
  expect(await shop.press()).toBe(true);
  expect(shop.arrived).toHaveLength(1);
});

it('takes back what it said of a lost write once a later read shows it', async () => {
  const shop = openShop('read later', ['unreadable after']);
  shop.type('5000');
  await shop.press();
  const { work } = shop.card();
  act(() => work.noteRead({ version: 1, minimum: '' }));
  expect(shop.card().work.failureOf('save')).toMatch(/^No answer from Marevo in time. Check your connection/);
  // The clock of the phone was a day ahead, and is put right.
  act(() => work.noteRead({ version: 1, minimum: '' }, Date.now() + 86_400_000));
  act(() => work.noteRead({ version: 2, minimum: '5000' }, Date.now()));
  expect([shop.card().work.isDone('save'), shop.card().form.isTouched]).toEqual([true, false]);
  expect(shop.onDone).toHaveBeenCalledTimes(1);
});

it.each<[Fate, RegExp]>([
  ['never arrived', /^No answer from Marevo in time. Check your connection and try again.$/],
  ['not sent', /^No connection — cannot do this/],
  ['refused', /^Too high.$/],
])('tells the plain reason: %s', async (fate, text) => {
  const shop = openShop(fate, [fate]);
  shop.type('5000');
  expect(await shop.press()).toBe(false);
  expect(shop.card().work.failureOf('save')).toMatch(text);
  expect(shop.card().form.values.minimum).toBe('5000');
  expect(await shop.press()).toBe(true);
});

it('takes one tap, whichever screen it comes from, and forgets the outcome when all have gone', async () => {
  const first = renderHook(() => useRecordWork('shared'));
  const second = renderHook(() => useRecordWork('shared'));
  const send = jest.fn(async () => ({}));
  const write = { name: 'accept', sends: 'accept', send, read: async () => ({}), isDone: () => true };
  await act(() => Promise.all([first.result.current.write(write), second.result.current.write(write)]));
  expect(send).toHaveBeenCalledTimes(1);
  first.unmount();
  expect(second.result.current.isDone('accept')).toBe(true);
  second.unmount();
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(renderHook(() => useRecordWork('shared')).result.current.isDone()).toBe(false);
});

it('tells whoever comes back what became of a write that ended meanwhile, once', async () => {
  const gone = () => new Promise((resolve) => setTimeout(resolve, 5));
  const first = renderHook(() => useRecordWork('left'));
  let refuse: (reason: Error) => void = () => undefined;
  const send = () => new Promise<object>((_, reject) => (refuse = reject));
  const write = { name: 'save', sends: 'all', send, read: async () => ({}), isDone: () => false };
  let ending: Promise<boolean> | undefined;
  act(() => {
    ending = first.result.current.write(write);
  });
  first.unmount();
  refuse(refusal(422, 'Too high.'));
  await ending;
  await gone();
  const second = renderHook(() => useRecordWork('left'));
  expect(second.result.current.failureOf('save')).toBe('Too high.');
  second.unmount();
  await gone();
  expect(renderHook(() => useRecordWork('left')).result.current.failureOf()).toBeUndefined();
});

it.each([
  ['a write was on its way', new SessionChangedError('Account changed.'), 'No answer from Marevo in time. It may have'],
  ['a last look before it was cut off', new LeftUnsentError('Account changed.'), undefined],
])('tells whoever comes back for the same person only what may have gone through: %s', async (when, error, told) => {
  const { result } = renderHook(() => useRecordWork(when));
  const send = () => Promise.reject(error);
  const write = { name: 'save', sends: 'all', send, read: async () => ({}), isDone: () => false };
  await act(() => result.current.write(write));
  expect(result.current.failureOf('save')?.slice(0, told?.length)).toBe(told);
});

it('sends nothing again once the session has ended, though the read that it cut off still answers', async () => {
  let isSame = true;
  const order = { notes: [] as string[] };
  const refetch = jest.fn(async (): Promise<{ data?: typeof order; error?: Error }> => ({ error: lost() }));
  const send = jest.fn(() => Promise.reject(lost()));
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={new QueryClient()}>{children}</QueryClientProvider>
  );
  const record = {
    key: ['order o1'],
    query: { data: order, dataUpdatedAt: 1, refetch },
    captureSessionGuard: () => () => isSame,
  };
  const { result } = renderHook(() => useRecordWrites(record), { wrapper });
  const note = () =>
    act(() => result.current.write({ name: 'note', sends: 'Ring', send, isDone: (now) => now.notes.includes('Ring') }));
  await note();
  refetch.mockImplementation(async () => {
    isSame = false;
    return { data: order };
  });
  await note();
  expect(send).toHaveBeenCalledTimes(1);
  expect(result.current.failureOf('note')).toMatch(/may have gone through/);
});

it('ends no doubt by a reading from before the write, also when its screen comes back', async () => {
  const shown = { data: ['Soap'], dataUpdatedAt: 1 };
  const open = () =>
    renderHook((record: typeof shown) => useRecordWork('older reading', record), { initialProps: shown });
  const { result, rerender, unmount } = open();
  let answer: (fails?: Error) => void = () => undefined;
  const write = {
    name: 'add',
    sends: 'Rice',
    send: () => new Promise<object>((resolve, reject) => (answer = (fails) => (fails ? reject(fails) : resolve({})))),
    read: () => Promise.reject(lost()),
    isDone: (now: string[]) => now.includes('Rice'),
  };
  act(() => void result.current.write(write));
  shown.dataUpdatedAt = 2;
  rerender({ ...shown });
  await act(async () => answer(lost()));
  unmount();
  expect(open().result.current.failureOf('add')).toMatch(/may have gone through/);
});

it('has its screen drawn again by a read that brought the same only while nobody knows of a write', async () => {
  const queries = new QueryClient({ defaultOptions: { queries: { gcTime: 0 } } });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queries}>{children}</QueryClientProvider>
  );
  const draw = jest.fn(() =>
    useRecordWork('polled', useQuery({ queryKey: ['polled'], queryFn: async () => ['Soap'] })),
  );
  const { result } = renderHook(draw, { wrapper });
  const poll = () =>
    act(async () => {
      await queries.refetchQueries();
      await new Promise((resolve) => setTimeout(resolve, 5));
    });
  await poll();
  draw.mockClear();
  await poll();
  expect(draw).not.toHaveBeenCalled();
  const fail = () => Promise.reject(lost());
  const isDone = (now: string[]) => now.includes('Rice');
  act(() => void result.current.write({ name: 'add', sends: 'Rice', send: fail, read: fail, isDone }));
  await act(async () => undefined);
  expect(result.current.failureOf()).toMatch(/may have gone through/);
  await poll();
  expect(result.current.isMissing).toBe(true);
});
