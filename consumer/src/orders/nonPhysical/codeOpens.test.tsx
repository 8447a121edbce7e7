import { act, fireEvent, screen } from '@testing-library/react-native';
import { ORDER, record } from '../../testing/openOrder';
import { openScreen, press, settle } from '../../testing/openScreen';

const ITEMS = `${ORDER}/non-physical`;
const OPEN = 'POST /consumer/digital-items/a1/open';
const OPENED = { kind: 'ACCESS', access_instructions: 'Use the code 4711.' };
const CODE = { id: 'a1', kind: 'DIGITAL', state: 'READY', can_open: true };
const { order_id: orderId } = record().order;

it.each([
  ['at once', 1, 0],
  ['after a read that is behind', 2, 6000],
])('shows %s that a code was opened, also where another one keeps its part open', async (_, shownBy, waitMs) => {
  const other = { ...CODE, id: 'a2' };
  const answers: Record<string, unknown> = {
    [ORDER]: record(),
    [ITEMS]: { paid: true, items: [CODE, other] },
    [OPEN]: () => {
      let reads = 0;
      answers[ITEMS] = () => ({ paid: true, items: [++reads < shownBy ? CODE : { ...CODE, state: 'OPENED' }, other] });
      return OPENED;
    },
  };
  await openScreen('OrderDetail', { orderId }, answers);
  jest.useFakeTimers({ advanceTimers: true });
  fireEvent.press(screen.getAllByRole('button', { name: /^Open: / })[0] as never);
  await settle();
  await act(() => jest.advanceTimersByTimeAsync(waitMs));
  screen.getByText('Digital item · opened');
  // Until then, the order is read again and again.
  await act(() => jest.advanceTimersByTimeAsync(6000));
  jest.useRealTimers();
});

it('reads nothing of an order whose code opens once the agent serves somebody else', async () => {
  let answer = (_: unknown) => {};
  await openScreen(
    'OrderDetail',
    { orderId },
    {
      [ORDER]: record(),
      [ITEMS]: { paid: true, items: [CODE] },
      [OPEN]: () => new Promise((done) => (answer = done)),
    },
  );
  await press(/^Open: /);
  const next = await openScreen('Home', undefined, {});
  answer(OPENED);
  await settle();
  expect(next.calls(ORDER)).toEqual([]);
});
