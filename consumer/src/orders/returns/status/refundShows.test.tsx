import { screen } from '@testing-library/react-native';
import { type Answers, openPart, press } from '../../../testing/openScreen';
import { OrderReturnsSection } from '../OrderReturnsSection';

const RETURNS = 'GET /consumer/orders/o1/returns';
const CHOOSE = 'POST /consumer/returns/r1/payout-choice';

const returned = (more: object) => ({
  items: [
    {
      order_line_item_id: 'a',
      product_name: 'Kettle',
      quantity: 1,
      return: {
        return_case_id: 'r1',
        quantity: 1,
        refund_amount: '45000',
        evidence: [],
        available_choices: [],
        ...more,
      },
    },
  ],
});

it('asks for a refund once, though the return shows it a moment later', async () => {
  const answers: Answers = {
    [RETURNS]: returned({ state: 'MERCHANT_APPROVED_PAYBACK', available_choices: ['REFUND'] }),
    [CHOOSE]: {},
  };
  const { calls } = await openPart(<OrderReturnsSection orderId="o1" />, answers);
  await press('Send my refund');
  expect(screen.getByRole('button', { name: /^Send my refund/ })).toBeDisabled();
  answers[RETURNS] = returned({ state: 'REFUND_PENDING', refund_payout_status: 'PENDING' });
  await screen.findByText('Refund amount: UGX 45,000');
  expect(screen.queryByText('Send my refund')).toBeNull();
  expect(calls(CHOOSE)).toHaveLength(1);
});
