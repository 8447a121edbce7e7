import { answers as phone } from '@marevo/device/testing';
import { screen } from '@testing-library/react-native';
import { noAnswer, openPart, press, refusal } from '../../testing/openScreen';
import { PrescriptionPhotos } from './PrescriptionPhotos';

const AT = '/consumer/orders/o';

it('adds a photo for each tap while the order wants one, and sends nothing when none was chosen', async () => {
  let photos = 0;
  const { calls } = await openPart(<PrescriptionPhotos orderId="o" />, {
    [`GET ${AT}/prescription-needed`]: { needed: true },
    [`POST ${AT}/prescription`]: () => ({ photos: ++photos }),
  });
  phone.photo = { base64: 'QUJD', mimeType: 'image/jpeg' };
  await press('Add prescription photo');
  await press('Add prescription photo');
  expect(screen.getByText('Photo added (2). The pharmacy will review it.')).toBeVisible();
  phone.photo = null;
  await press('Add prescription photo');
  expect(screen.queryByText(/^Photo added/)).toBeNull();
  expect(calls(`POST ${AT}/prescription`).map(({ body }) => body)).toEqual([{ file: 'QUJD' }, { file: 'QUJD' }]);
});

it.each([
  ['has arrived', { photos: 1 }, /^Photo added/],
  ['has arrived, though its answer was lost', noAnswer, /^Photo added/],
  ['was refused', refusal(409, 'The pharmacy has closed this order.'), 'The pharmacy has closed this order.'],
])('says that a photo %s, also when the order wants no other', async (_, answer, text) => {
  let needed = true;
  await openPart(<PrescriptionPhotos orderId="o" />, {
    [`GET ${AT}/prescription-needed`]: () => ({ needed }),
    [`POST ${AT}/prescription`]: () => {
      needed = false;
      return typeof answer === 'function' ? (answer as () => unknown)() : answer;
    },
  });
  phone.photo = { base64: 'QUJD', mimeType: 'image/jpeg' };
  await press('Add prescription photo');
  expect(screen.getByText(text)).toBeVisible();
});
