import { act, renderHook } from '@testing-library/react-native';
import { NetworkUnavailableError } from '../../network/networkErrors';
import { useRecordForm } from '../records/useRecordForm';
import { useRecordWork } from '../records/useRecordWork';
import type { SentWords } from './SentForm';
import { useKeptForm } from './useKeptForm';

const lost = () => new NetworkUnavailableError(undefined, true);
const EMPTY = { text: '', isUrgent: false };

/** A report whose call waits for `settle`. */
function openReport(name: string) {
  let answer: (fails?: Error) => void = () => undefined;
  const send = jest.fn(
    () => new Promise<object>((resolve, reject) => (answer = (fails) => (fails ? reject(fails) : resolve({})))),
  );
  const close = jest.fn();
  const open = () =>
    renderHook(() => {
      const form = useKeptForm(['Ruth', name], EMPTY);
      const work = useRecordWork(name);
      const press = () =>
        work.write({
          name: 'send',
          sends: form.values,
          form,
          send,
          read: async () => Promise.reject(lost()),
          isDone: (now: string[]) => now.includes(form.values.text),
          isFinal: true,
          close,
        });
      return { form, work, press };
    });
  const settle = (fails?: Error) => act(async () => answer(fails));
  return { open, settle, send, close };
}

it('keeps words until they have arrived, also those that were typed since', async () => {
  const { open, settle, close } = openReport('report o1');
  const first = open();
  act(() => first.result.current.form.change({ text: 'One bag' }));
  first.unmount();
  const { result } = open();
  expect(result.current.form).toMatchObject({ isOpen: true, values: { text: 'One bag', isUrgent: false } });
  const press = () => act(() => void result.current.press());
  press();
  act(() => result.current.form.change({ text: 'Ten bags' }));
  await settle();
  expect(result.current.form).toMatchObject({ isOpen: true, values: { text: 'Ten bags' } });
  expect(result.current.work.failureOf()).toMatch(/^Your first try went through/);
  expect(close).not.toHaveBeenCalled();
  press();
  await settle();
  expect(result.current.form).toMatchObject({ isOpen: false, values: EMPTY });
  expect(close).toHaveBeenCalledTimes(1);
});

it('says no more that a change was not sent once its user has dropped it', async () => {
  const { open, settle } = openReport('late words');
  const { result } = open();
  act(() => result.current.form.change({ text: 'One bag' }));
  act(() => void result.current.press());
  act(() => result.current.form.change({ text: 'Ten bags' }));
  await settle();
  expect(result.current.work.failureOf()).toMatch(/was not sent/);
  act(() => result.current.form.clear());
  expect(result.current.work.failureOf()).toBeUndefined();
});

it.each([false, true])(
  'a form that is dropped ends the doubt, and the next words count as something new (by leaving it empty: %s)',
  async (isLeftEmpty) => {
    const { open, settle, send } = openReport(`dropped ${isLeftEmpty}`);
    const first = open();
    act(() => first.result.current.form.change({ text: 'One bag' }));
    act(() => void first.result.current.press());
    await settle(lost());
    expect(first.result.current.work.failureOf()).toMatch(/may have gone through/);
    act(() => (isLeftEmpty ? first.result.current.form.change({ text: '' }) : first.result.current.form.clear()));
    first.unmount();
    await new Promise((resolve) => setTimeout(resolve, 5));
    const { result } = open();
    expect([result.current.work.failureOf(), result.current.form.isOpen]).toEqual([undefined, false]);
    act(() => result.current.form.change({ text: 'Two shirts' }));
    act(() => void result.current.press());
    await settle();
    expect(send).toHaveBeenCalledTimes(2);
    expect(result.current.work.isDone('send')).toBe(true);
  },
);

it('takes a choice that is set back for a correction of the try in doubt', async () => {
  const { open, settle } = openReport('set back');
  const { result } = open();
  act(() => result.current.form.change({ isUrgent: true }));
  act(() => void result.current.press());
  await settle(lost());
  act(() => result.current.form.change({ isUrgent: false }));
  expect(result.current.work.failureOf()).toMatch(/may have gone through/);
});

it('takes one field of a form as a form of its own', async () => {
  const { result } = renderHook(() => useKeptForm(['Ruth', 'photos'], { front: '', back: '' }));
  act(() => result.current.change({ front: 'f', back: 'b' }));
  const front = result.current.part('front').note(() => undefined);
  act(() => result.current.change({ back: 'better' }));
  act(() => expect(front.arrive()).toBe(true));
  expect(result.current.values).toEqual({ front: '', back: 'better' });
});

it('keeps changes of a record that were sent, until they are saved', () => {
  const open = () => renderHook(() => useRecordForm({ name: 'Kitchen' }, 1, ['Ruth', 'place p1']));
  const first = open();
  act(() => first.result.current.change({ name: 'Typed only' }));
  first.unmount();
  const second = open();
  expect(second.result.current.values.name).toBe('Kitchen');
  act(() => second.result.current.change({ name: 'Store' }));
  let sent: SentWords | undefined;
  act(() => {
    sent = second.result.current.note(() => undefined);
  });
  second.unmount();
  const { result } = open();
  expect(result.current.values.name).toBe('Store');
  act(() => result.current.change({ name: 'Big store' }));
  act(() => expect(sent?.arrive()).toBe(false));
  expect(result.current.values.name).toBe('Big store');
});

it('keeps changes that were sent over an own save that the record showed only later', () => {
  const open = (version: number) =>
    renderHook((now) => useRecordForm({ name: 'Kitchen' }, now, ['Ruth', 'p2']), { initialProps: version });
  const first = open(1);
  const send = (name: string) => {
    act(() => first.result.current.change({ name }));
    let sent: SentWords | undefined;
    act(() => {
      sent = first.result.current.note(() => undefined);
    });
    return sent;
  };
  const saved = send('Store');
  act(() => void saved?.arrive());
  send('Big store');
  first.rerender(2);
  first.unmount();
  expect(open(2).result.current.values.name).toBe('Big store');
});
