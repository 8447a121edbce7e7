import { answers as phone } from '@marevo/device/testing';
import { fireEvent, screen } from '@testing-library/react-native';
import { openPart, press, settle } from '../../testing/openScreen';
import { OrderReturnsSection } from './OrderReturnsSection';

const choose = async (field: string, option: string) => {
  await press(field);
  fireEvent.press(screen.getByText(option));
  await settle();
};

/** A return whose two photos take minutes on a poor line. */
async function sendPhotos(orderId: string) {
  const at = `/consumer/orders/${orderId}/items/a`;
  await openPart(<OrderReturnsSection orderId={orderId} />, {
    [`GET /consumer/orders/${orderId}/returns`]: {
      items: [{ order_line_item_id: 'a', product_name: 'Cup', quantity: 1, can_request: true }],
    },
    [`GET ${at}/return-destinations`]: { options: [{ id: 'p1', name: 'Ntinda Pickup Point' }] },
    [`POST ${at}/return-preview`]: {
      can_request: true,
      decision: { conditions: [], packaging: {}, cost: { fee: '0', text: '', customer_part: '0' } },
      refund: { components: [], deductions: [], for_information: [], estimated_refund: '45000', note: '' },
    },
    [`POST ${at}/returns`]: { return_case_id: 'r1' },
    'POST /consumer/returns/r1/evidence': () => new Promise<object>(() => undefined),
  });
  await press('Request a Return');
  await choose('Reason', 'The item arrived damaged');
  await choose('Condition of the item now', 'Damaged (as I received it)');
  await choose('Do you still have the original packaging?', 'Yes');
  await press('Add photos or video');
  for (const base64 of ['AAAA', 'BBBB']) {
    phone.photo = { base64, mimeType: 'image/jpeg' };
    await press(/^(Attach a photo|Photos attached)/);
  }
  await press('Confirm return request');
}

it('keeps the photos of a return in sight while they are sent', async () => {
  await sendPhotos('o1');
  expect(screen.queryByText('Attach a photo (optional)')).toBeNull();
});
