/*
 * Opens the buyer's and seller's workspace with canned server answers and checks what it says
 * about visits and offers whose listing can no longer be agreed on. The state of the listing
 * decides the text, while the state of the visit and the role decide who sees it. The tests count
 * the notices, so one too many fails as well.
 */
import { screen } from '@testing-library/react-native';
import { openScreen, settle } from '../testing/openScreen';

const listing = { title: 'Hilux', asking_price: '82000000', negotiable: true, state: 'SOLD' };
/**
 * Starts in 2099, so that the visit still lies ahead whenever the tests run.
 */
const visit = { version: 1, kind: 'VIEWING', role: 'BUYER', requested_by: 'BUYER', starts_at: '2099-01-01T07:00:00Z' };
const offer = { listing_id: 'l1', amount: '79000000', currency: 'UGX', role: 'BUYER', from_party: 'SELLER' };

it.each([
  ['MOTORS', 'visits'],
  ['PROPERTY', 'visits'],
  ['MOTORS', 'offers'],
] as const)('says of what still waits that somebody else has bought it: %s, %s', async (vertical, section) => {
  await openScreen(
    'AssetWorkspace',
    { vertical, section },
    {
      'GET /consumer/assets/appointments': {
        appointments: [
          { ...visit, appointment_id: 'v1', state: 'CONFIRMED', listing },
          // The unconfirmed listing only waits for its seller's "Still available".
          ...['UNDER_OFFER', 'UNCONFIRMED'].map((state) => ({
            ...visit,
            appointment_id: state,
            state: 'CONFIRMED',
            listing: { ...listing, state },
          })),
        ],
      },
      'GET /consumer/assets/motor-offers': { offers: [{ ...offer, offer_id: 'o1', state: 'SUBMITTED', listing }] },
    },
  );
  await settle();
  // Exactly one: among the three visits only the sold listing may say this, not the one under
  // offer or the unconfirmed one.
  expect(screen.getAllByText('This is no longer for sale.')).toHaveLength(1);
});

// The count tells which visits speak: 1 of the requested and the agreed one, or 2 for both.
it.each([
  ['SELLER', 'UNCONFIRMED', 1, 'To go on, first tap "Still available" on your listing.'],
  ['BUYER', 'UNCONFIRMED', 1, 'The seller must first say that it is still available.'],
  // An agreed visit says so, too.
  ['BUYER', 'SUSPENDED', 2, 'This is no longer for sale.'],
])('tells a %s why nobody can agree to a visit while the listing is %s', async (role, state, count, text) => {
  const asked = { ...visit, role, listing: { ...listing, state } };
  await openScreen(
    'AssetWorkspace',
    { vertical: 'PROPERTY', section: 'visits' },
    {
      'GET /consumer/assets/appointments': {
        appointments: ['REQUESTED', 'CONFIRMED'].map((agreed) => ({ ...asked, appointment_id: agreed, state: agreed })),
      },
    },
  );
  await settle();
  expect(screen.getAllByText(text)).toHaveLength(count);
});
