import { answers as phone } from '@marevo/device/testing';
import { screen } from '@testing-library/react-native';
import { openPart, press } from '../../testing/openScreen';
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
