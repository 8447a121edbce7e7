import { act, renderHook } from '@testing-library/react-native';
import { NetworkUnavailableError } from '../../network/networkErrors';
import { useRecordForm } from './useRecordForm';
import { useRecordWork } from './useRecordWork';

const lost = () => new NetworkUnavailableError(undefined, true);

/** The page of a shop whose server refuses a change as soon as `refuse` is called. */
function openShop(name: string) {
  const shop = { limit: '5000' };
  let refuse: () => void = () => undefined;
  const send = () =>
    new Promise<object>((_, reject) => {
      refuse = () => reject(Object.assign(new Error('Too high.'), { status: 422 }));
    });
  const { result, unmount } = renderHook(() => {
    const form = useRecordForm(shop, 1, ['Ruth', name]);
    const { write, failureOf } = useRecordWork(name);
    const { limit } = form.values;
    const save = () =>
      write({ name: 'save', sends: limit, form, send, read: async () => shop, isDone: (now) => now.limit === limit });
    return { form, save, says: [limit, failureOf()].join(': ') };
  });
  const leave = async () => {
    unmount();
    await new Promise((resolve) => setTimeout(resolve, 5));
  };
  return { page: () => result.current, leave, refuse: () => act(async () => refuse()) };
}

it.each(['open', 'closed'])('keeps a change that was refused only beside the reason: page %s', async (state) => {
  const first = openShop(state);
  act(() => first.page().form.change({ limit: '9000' }));
  act(() => void first.page().save());
  if (state === 'closed') await first.leave();
  await first.refuse();
  const { page, leave } = state === 'closed' ? openShop(state) : first;
  expect(page().says).toBe('9000: Too high.');
  await leave();
  expect(openShop(state).page().says).not.toBe('9000: ');
});

it('drops a refused change with the reason, where the next change has taken its place', async () => {
  const { result: frame } = renderHook(() => useRecordWork('near by'));
  const first = openShop('near by');
  act(() => first.page().form.change({ limit: '9000' }));
  act(() => void first.page().save());
  await first.leave();
  await first.refuse();
  const other = { name: 'other', sends: 1, send: async () => ({}), read: async () => ({}), isDone: () => true };
  await act(() => frame.current.write(other));
  expect(openShop('near by').page().says).toBe('5000: ');
});

it('tells nothing of a correction that its user has cancelled while it was on its way', async () => {
  let shop = { terms: 'Cash' };
  let isOffline = false;
  let answer: () => void = () => undefined;
  const { result } = renderHook(() => {
    const form = useRecordForm(shop, shop);
    const work = useRecordWork('cancelled correction');
    const { terms } = form.values;
    const save = (send: () => Promise<object>) =>
      work.write({
        name: 'save',
        sends: terms,
        form,
        send: () => {
          shop = { terms };
          return send();
        },
        read: async () => (isOffline ? Promise.reject(lost()) : shop),
        isDone: (now) => now.terms === terms,
      });
    return { form, work, save };
  });
  const type = (terms: string) => act(() => result.current.form.change({ terms }));
  type('Credit');
  isOffline = true;
  await act(() => result.current.save(() => Promise.reject(lost())));
  isOffline = false;
  type('Mobile money');
  await act(async () => void result.current.save(() => new Promise((resolve) => (answer = () => resolve({})))));
  act(() => result.current.form.clear());
  type('Cash or credit');
  await act(async () => answer());
  expect(result.current.work.failureOf()).toBeUndefined();
});

it('shows no saved words over newer ones, whichever form of the page is saved next', async () => {
  let shop = { terms: 'Cash', limit: '1000', version: 1 };
  let isOffline = false;
  const change = (fields: object) => {
    shop = { ...shop, ...fields, version: shop.version + 1 };
  };
  const { result, rerender } = renderHook(() => {
    const { terms, limit, version } = shop;
    const about = useRecordForm({ terms }, version, ['Ruth', 'about']);
    const orders = useRecordForm({ limit }, version, ['Ruth', 'orders']);
    const work = useRecordWork('shop');
    const save = (form: typeof about | typeof orders) => {
      const sent = form.values;
      return work.write({
        name: 'save',
        sends: sent,
        form,
        // The first one arrives, but its answer is lost, and for a moment nothing can be read.
        send: async () => {
          change(sent);
          isOffline = shop.version === 2;
          return isOffline ? Promise.reject(lost()) : {};
        },
        read: async () => (isOffline ? Promise.reject(lost()) : shop),
        isDone: (now) => Object.entries(sent).every(([name, text]) => now[name as 'terms'] === text),
      });
    };
    return { about, orders, save };
  });
  act(() => result.current.about.change({ terms: 'Credit' }));
  await act(() => result.current.save(result.current.about));
  isOffline = false;
  act(() => result.current.orders.change({ limit: '2000' }));
  await act(() => result.current.save(result.current.orders));
  rerender({});
  change({ terms: 'Mobile money' });
  rerender({});
  expect(result.current.about.values.terms).toBe('Mobile money');
});
