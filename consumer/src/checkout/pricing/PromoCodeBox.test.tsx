import { useQuery } from '@tanstack/react-query';
import { fireEvent, screen } from '@testing-library/react-native';
import type { CartPricing } from '../../records/checkout/cartPricing';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../../testing/openScreen';
import { deliveryQuoteQuery } from '../deliveryQuoteQuery';
import { PricingRows } from './PricingRows';
import { PromoCodeBox } from './PromoCodeBox';
import { useCartPricing } from './useCartPricing';

const pricing = (fields: Partial<CartPricing> = {}): CartPricing => ({
  currency: 'UGX',
  items_subtotal: '50000',
  discount_total: '0.00',
  goods_total: '50000',
  payable_before_delivery: '50000',
  tax_added_total: '0',
  tax_included_total: '0',
  promotions: [],
  taxes: [{ tax_type: 'VAT', rate_percent: 18, included_in_price: true, tax_amount: '7627' }],
  tax_note: 'Prices include taxes.',
  ...fields,
});

const karibu = { code: 'KARIBU', name: 'Welcome', validity: 'Valid today', discount_amount: '5000' };
const WITH_CODE = pricing({ discount_total: '5000', promotions: [karibu] });

const QUOTE = 'POST /consumer/delivery-quote';

function Discounts() {
  const { data } = useCartPricing('rice', { enabled: true });
  useQuery(deliveryQuoteQuery('rice', { fulfillmentMode: 'PUDO_PICKUP', pudoStationId: 's1' }));
  return (
    <>
      <PromoCodeBox pricing={data} cartKey="rice" />
      <PricingRows pricing={data} />
    </>
  );
}

const openBox = (answers: Answers = {}) =>
  openPart(<Discounts />, { 'GET /consumer/cart/pricing': pricing(), [QUOTE]: {}, ...answers });

it('shows what points take off, so that the amounts add up', async () => {
  const rewards = { points_name: 'Marevo Points', applied_points: 150, discount_amount: '1500' };
  await openBox({ 'GET /consumer/cart/pricing': pricing({ rewards } as object) });
  expect(screen.getByText('Marevo Points (150)')).toBeVisible();
  expect(screen.getByText('−UGX 1,500')).toBeVisible();
});

it('applies a code as typed and takes it back, with the price that the server answers', async () => {
  const { calls } = await openBox({
    'POST /consumer/cart/promo-codes': WITH_CODE,
    'DELETE /consumer/cart/promo-codes/KARIBU': pricing(),
  });
  expect(screen.queryByText('Promo discount')).toBeNull();
  expect(screen.getByText('Includes VAT (18%)')).toBeVisible();
  fireEvent.changeText(screen.getByLabelText('Enter a promo code'), '  ');
  expect(screen.getByRole('button', { name: 'Apply' })).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('Enter a promo code'), ' Karibu ');
  await press('Apply');
  expect(calls('POST /consumer/cart/promo-codes').map(({ body }) => body)).toEqual([{ code: 'Karibu' }]);
  expect(screen.getByText('−UGX 5,000')).toBeVisible();
  expect(screen.getByText('KARIBU · −UGX 5,000')).toHaveProp('accessibilityLiveRegion', 'polite');
  expect(screen.getByText(/^One promo code can be used/)).toBeVisible();
  expect(calls(QUOTE)).toHaveLength(2);
  await press('Remove KARIBU');
  expect(screen.getByLabelText('Enter a promo code')).toHaveProp('value', '');
  expect(calls('GET /consumer/cart/pricing')).toHaveLength(1);
});

it('sends one change at a time, and keeps the code of one that was refused', async () => {
  let answer = (_: unknown) => undefined as unknown;
  const { calls } = await openBox({
    'GET /consumer/cart/pricing': { ...WITH_CODE, max_promo_codes: 2 },
    'POST /consumer/cart/promo-codes': () => new Promise((resolve) => (answer = resolve as typeof answer)),
  });
  fireEvent.changeText(screen.getByLabelText('Add another promo code'), 'NONE');
  await press('Apply');
  await press('Remove KARIBU');
  expect(calls('DELETE /consumer/cart/promo-codes/KARIBU')).toHaveLength(0);
  answer(refusal(404, 'This code is over.'));
  await settle();
  expect(screen.getByText('This code is over.')).toBeVisible();
  const field = screen.getByLabelText('Add another promo code');
  expect(field).toHaveProp('value', 'NONE');
  // A tap selects the refused code, so that the next one replaces it. A code that is being typed is not selected.
  fireEvent(field, 'focus');
  expect(field).toHaveProp('selection', { start: 0, end: 4 });
  fireEvent.changeText(field, 'RADIO');
  fireEvent(field, 'blur');
  fireEvent(field, 'focus');
  expect(field.props.selection).toBeUndefined();
  await press('Apply');
  expect(screen.queryByText('This code is over.')).toBeNull();
  answer(WITH_CODE);
  await settle();
});

it('reads the price again when another change overtook the answer', async () => {
  let answer = (_: unknown) => undefined as unknown;
  const { calls, queries } = await openBox({
    'POST /consumer/cart/promo-codes': () => new Promise((resolve) => (answer = resolve as typeof answer)),
  });
  fireEvent.changeText(screen.getByLabelText('Enter a promo code'), 'KARIBU');
  await press('Apply');
  await queries.refetchQueries({ queryKey: ['cart-pricing'] });
  answer(WITH_CODE);
  await settle();
  expect(calls('GET /consumer/cart/pricing')).toHaveLength(3);
  expect(screen.queryByText('Promo discount')).toBeNull();
});

it('takes a code as applied when only the answer was lost', async () => {
  const answers: Answers = {
    'POST /consumer/cart/promo-codes': () => {
      answers['GET /consumer/cart/pricing'] = WITH_CODE;
      return noAnswer();
    },
    'GET /consumer/cart/pricing': pricing(),
    [QUOTE]: {},
  };
  await openPart(<Discounts />, answers);
  fireEvent.changeText(screen.getByLabelText('Enter a promo code'), 'karibu');
  await press('Apply');
  await settle();
  expect(screen.getByText('Promo discount')).toBeVisible();
  expect(screen.queryByRole('alert')).toBeNull();
});
