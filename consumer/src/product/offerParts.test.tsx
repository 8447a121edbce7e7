/*
 * Renders the gallery and the merchant panel on their own against canned answers, to check which
 * picture is shown and when a shop's profile is read.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { openPart, press, refusal } from '../testing/openScreen';
import { MerchantPanel } from './merchantPanel/MerchantPanel';
import { ProductGallery } from './ProductGallery';

/**
 * The first picture has no large form, so its plain address is expected even where large ones are
 * preferred.
 */
const IMAGES = [
  { image_id: 'i1', url: '/media/one.jpg' },
  { image_id: 'i2', url: '/media/two.jpg', derivatives: { detail: { url: '/media/two-large.jpg' } } },
];

it("shows an offer's pictures in their large form, and the next address when one fails", async () => {
  await openPart(<ProductGallery merchantProductId="o1" name="Sugar" />, {
    'GET /consumer/listings/o1/images': { images: IMAGES },
  });
  // Nothing is laid out in a test, so the width is sent by hand. `getByRole` fails on several
  // matches, so there is one image element before this event and two after it.
  fireEvent(screen.getByRole('image'), 'layout', { nativeEvent: { layout: { width: 300 } } });
  // A function, because the addresses must be read afresh after the error below.
  const source = () => screen.getAllByRole('image').map(({ props }) => props.source.uri);
  expect(source()).toEqual(['https://api.test/media/one.jpg', 'https://api.test/media/two-large.jpg']);
  fireEvent(screen.getByLabelText('Sugar, photo 2 of 2'), 'error');
  expect(source()[1]).toBe('https://api.test/media/two.jpg');
});

it("shows the product's own picture when the offer's can't be read", async () => {
  // The answer arrives, but its `images` isn't a list, and that has to count as a failed read.
  await openPart(<ProductGallery merchantProductId="o1" name="Sugar" fallbackUrl="/sugar.webp" />, {
    'GET /consumer/listings/o1/images': { images: 'none' },
  });
  expect(screen.getByLabelText('Sugar').props.source.uri).toBe('https://api.test/sugar.webp');
});

it('reads the profile of a shop each time it is opened, so a failed read can be tried again', async () => {
  const answers: Record<string, unknown> = { 'GET /consumer/merchants/m1/profile': refusal(503, 'Busy') };
  const { calls } = await openPart(<MerchantPanel merchantId="m1" productId="p1" />, answers);
  // A closed panel must not ask for the profile.
  expect(calls('GET /consumer/merchants/m1/profile')).toHaveLength(0);
  // The first press opens the panel and gets the 503, the second closes it.
  await press('Merchant info');
  await press('Merchant info');
  // Replaced while the panel is closed, so the line expected below can only come from a new read
  // on the third press.
  answers['GET /consumer/merchants/m1/profile'] = {
    merchant_id: 'm1',
    business_name: 'Kasozi',
    ward_name: 'Wandegeya',
    rating: 4.5,
    review_count: 12,
  };
  await press('Merchant info');
  expect(screen.getByText('Wandegeya · ★ 4.5 (12)')).toBeTruthy();
});
