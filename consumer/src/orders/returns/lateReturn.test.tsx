import { act, screen } from '@testing-library/react-native';
import { openPart, press, refusal, settle } from '../../testing/openScreen';
import { OrderReturnsSection } from './OrderReturnsSection';

afterEach(() => jest.useRealTimers());

it('finds a return whose answer was lost also where it shows 3 s later, and offers no second one before', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const item = { order_line_item_id: 'a', product_name: 'Cup', quantity: 1, can_request: true, reason_optional: true };
  const requested = {
    return_case_id: 'r1',
    state: 'RETURN_REQUESTED',
    quantity: 1,
    evidence: [],
    available_choices: [],
  };
  let showsAt = Number.POSITIVE_INFINITY;
  const { calls } = await openPart(<OrderReturnsSection orderId="late" personalSale />, {
    'GET /consumer/orders/late/returns': () => ({
      items: [Date.now() < showsAt ? item : { ...item, can_request: false, return: requested }],
    }),
    'POST /consumer/orders/late/items/a/c2c-return': () => {
      showsAt = Date.now() + 3000;
      return refusal(502, 'Lost');
    },
  });
  await press('Request a Return');
  await press('Request return');
  expect(screen.queryByText('Check my returns')).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(5000));
  await settle();
  screen.getByRole('button', { name: /^Cancel this return/ });
  expect(calls('POST /consumer/orders/late/items/a/c2c-return')).toHaveLength(1);
});
