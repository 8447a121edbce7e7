import { links } from '@marevo/device';
import { screen } from '@testing-library/react-native';
import { openScreen, press } from '../../testing/openScreen';

const ORDER = 'GET /consumer/orders/o1';

const open = (state: string, partners?: (object | null)[]) =>
  openScreen(
    'OrderDetail',
    { orderId: 'o1' },
    {
      [ORDER]: {
        order: { order_id: 'o1', state, created_at: '2026-03-02T09:05:00Z', fulfillment_type: 'DELIVERY' },
        lines: [{ order_line_id: 'l1', merchant_id: 's1', line_state: state, line_subtotal: '4000' }],
        purchased_items: [{ order_line_item_id: 'i1', order_line_id: 'l1', quantity: 1, health_purchase: {} }],
        payment: { state: 'PAID' },
      },
      [`${ORDER}/delivery-partner`]: () => ({
        deliveries: partners?.map((current_partner, index) => ({ delivery_id: `d${index}`, current_partner })),
      }),
    },
  );

const musa = { display_name: 'Musa', vehicle_type: 'Motorcycle', phone_number: '+256752104417' };
const prossy = { ...musa, display_name: 'Prossy', phone_number: '+256772310554' };

it('calls the one who brings an order, also with all its parts, and leads to the cards of several', async () => {
  await open('OUT_FOR_DELIVERY', [musa, musa]);
  await press('Call');
  expect(links.dial).toHaveBeenCalledWith('+256752104417');

  await open('PICKED_UP', [musa, prossy]);
  await press('Call');
  expect(links.dial).not.toHaveBeenCalled();
  expect(screen.getByText('Prossy · Motorcycle')).toBeVisible();
});

it('calls who has taken the order over since, after "Refresh"', async () => {
  const partners = [musa];
  await open('OUT_FOR_DELIVERY', partners);
  partners[0] = prossy;
  await press('Refresh');
  await press('Call');
  expect(links.dial).toHaveBeenCalledWith('+256772310554');
});

it.each([
  ['the shop brings it by itself', 'OUT_FOR_DELIVERY', [null]],
  ['the number is hidden', 'OUT_FOR_DELIVERY', [{ ...musa, phone_number: null }]],
  ['the parcel is at the door', 'MARKED_DELIVERED', [musa]],
  ['the answer is broken', 'OUT_FOR_DELIVERY', undefined],
])('offers no call where %s', async (_, state, partners) => {
  await open(state, partners);
  screen.getByText('Payment and delivery');
  expect(screen.queryByRole('button', { name: 'Call' })).toBeNull();
});
