/*
 * Tests the notice about the viewer's own offer on both kinds of listing page. Each case opens the
 * whole screen with canned answers, so the notice, the shared panels and the offers are tested
 * together.
 */
import { screen } from '@testing-library/react-native';
import { openScreen, press, settle } from '../../testing/openScreen';

const AGREED = { state: 'ACCEPTED', deal_open: true, deal_id: 'd', role: 'BUYER' };
const TO_ANSWER = { state: 'SUBMITTED', role: 'SELLER' };

/**
 * `state` goes into both the listing and its copy inside the offer, so the two agree. The offer of
 * 9,500,000 differs from the asking price of 9,900,000, which shows whose amount is printed.
 */
const open = async (vertical: 'MOTORS' | 'PROPERTY', offer: object, state = 'UNDER_OFFER') => {
  const listing = { title: 'Own', asking_price: '9900000', negotiable: true, state };
  const price = { amount: '9500000', currency: 'UGX', from_party: 'BUYER' };
  const offers = { offers: [{ offer_id: 'o', listing_id: 'a', listing, ...price, ...offer }] };
  const answers = {
    'GET /consumer/assets/listings/a': { listing: { listingId: 'a', vertical, title: 'Own', kind: 'OTHER', state } },
    [`GET /consumer/assets/${vertical === 'MOTORS' ? 'motor' : 'property'}-offers`]: offers,
  };
  await openScreen('AssetListing', { listingId: 'a' }, answers);
  await settle();
};

// The last column is the button that folds the offers again. The served property has no
// `negotiable`, so its button reads "Request purchase" even while unfolded.
it.each([
  ['the buyer of a vehicle', 'MOTORS', AGREED, 'Price agreed', 'Close offer'],
  ['the owner of a plot', 'PROPERTY', TO_ANSWER, 'Your reply is needed', 'Request purchase'],
] as const)('tells %s of an offer, until it is unfolded', async (_, vertical, offer, status, close) => {
  await open(vertical, offer);
  const line = `${status}: UGX 9,500,000`;
  screen.getByText(line);
  await press('See offer');
  screen.getByText('UGX 9,500,000');
  expect(screen.queryByText(line)).toBeNull();
  await press(close);
  screen.getByText(line);
});

it('tells of no offer on a listing that is closed to buyers', async () => {
  // The accepted offer is still served here, so only the listing's state can keep the notice away.
  await open('MOTORS', AGREED, 'SOLD');
  screen.getByText('This is no longer for sale.');
  expect(screen.queryByText('See offer')).toBeNull();
});
