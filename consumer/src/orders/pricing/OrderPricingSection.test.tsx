import { fireEvent, screen } from '@testing-library/react-native';
import type { OrderPricingLine } from '../../records/orders/orderPricing';
import { noAnswer, openPart, press } from '../../testing/openScreen';
import { OrderPricingSection } from './OrderPricingSection';

const AT = '/consumer/orders/o';
const line = (id: string, more: Partial<OrderPricingLine> = {}): OrderPricingLine => ({
  order_line_id: id,
  merchant_product_id: `offer-${id}`,
  quantity: 2,
  name: `Rice ${id}`,
  unit_price: '4500',
  promo_discount: '0',
  prepared_food: false,
  ...more,
});

it('reports an item that is not genuine, and then says how far the report is', async () => {
  let state: string | undefined;
  const { calls } = await openPart(<OrderPricingSection orderId="o" />, {
    [`GET ${AT}/pricing`]: () => ({
      items: [
        line('1', { variant: '5 kg', promo_discount: '900', authenticity_report: state }),
        line('2', { prepared_food: true }),
      ],
      promotions: [{ code: 'KARIBU', discount_amount: '900', released: true }],
      taxes: [],
    }),
    [`POST ${AT}/authenticity-reports`]: () => {
      state = 'IN_REVIEW';
    },
  });
  expect(screen.getByText('2 × Rice 1 (5 kg) · UGX 4,500 each')).toBeVisible();
  expect(screen.getByText('Promo code KARIBU (order cancelled)')).toBeVisible();
  await press('Report a suspected counterfeit');
  const note = () => screen.getByLabelText('What makes you think it is not genuine? (optional)');
  fireEvent.changeText(note(), 'No seal');
  await press('Cancel');
  await press('Report a suspected counterfeit');
  expect(note()).toHaveProp('value', 'No seal');
  await press('Send report');
  expect(calls(`POST ${AT}/authenticity-reports`).map(({ body }) => body)).toEqual([
    { merchantProductId: 'offer-1', reason: 'SUSPECTED_COUNTERFEIT', note: 'No seal' },
  ]);
  expect(screen.getByText('Reported. Marevo is reviewing it.')).toBeVisible();
  expect(screen.queryByText('Report a suspected counterfeit')).toBeNull();
});

it('takes a report whose answer was lost for one that arrived, when the line says so', async () => {
  const pricing = (state?: string) => ({
    items: [line('1', { authenticity_report: state })],
    promotions: [],
    taxes: [],
  });
  const answers: Record<string, unknown> = {
    [`GET ${AT}/pricing`]: pricing(),
    [`POST ${AT}/authenticity-reports`]: noAnswer,
  };
  await openPart(<OrderPricingSection orderId="o" />, answers);
  await press('Report a suspected counterfeit');
  answers[`GET ${AT}/pricing`] = pricing('IN_REVIEW');
  await press('Send report');
  expect(screen.getByText('Reported. Marevo is reviewing it.')).toBeVisible();
  expect(screen.queryByRole('alert')).toBeNull();
});

it('stays away when the answer is broken', async () => {
  const broken = { items: [line('1')], promotions: {}, taxes: [] };
  await openPart(<OrderPricingSection orderId="o" />, { [`GET ${AT}/pricing`]: broken });
  expect(screen.queryByText('What you bought')).toBeNull();
});
