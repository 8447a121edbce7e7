/*
 * Checks the offer rules and the price rules as plain functions, without rendering or requests.
 * Each case changes a few fields of one base offer or passes a price directly.
 */
import type { AssetOffer } from '../../records/assets/AssetOffer';
import { typedOffer, validOfferPrice } from './offerPrice';
import { firstOffer, motorOfferStatus, OFFER_ACTION_LABEL, shownOfferActions } from './offerRules';

/**
 * The asking price is text with a decimal tail while the amount below is a number, so the rules
 * have to compare the two as numbers.
 */
const listing = { title: 'Premio', asking_price: '15000000.00', negotiable: true, state: 'ACTIVE' };

/**
 * By default a seller looks at a buyer's offer, so a reply is due. `changes` is spread last and
 * replaces whole fields, which is why cases that alter the listing spread `listing` again.
 */
const offer = (changes: Partial<AssetOffer> = {}): AssetOffer => ({
  offer_id: 'o1',
  listing_id: 'l1',
  listing,
  amount: 14_000_000,
  currency: 'UGX',
  state: 'SUBMITTED',
  role: 'SELLER',
  from_party: 'BUYER',
  ...changes,
});

// At a fixed price of 15000000.00, an offer of 14,000,000 can only be declined, while "15000000"
// can be agreed to. With no asking price, an amount of 0 must not count as equal to it.
it.each<[Partial<AssetOffer>, string, string]>([
  [{}, 'Your reply is needed', 'Agree to price, Suggest another price, Decline'],
  [{ role: 'BUYER', listing: { ...listing, state: 'SOLD' } }, 'Waiting for a reply', 'Withdraw my offer'],
  [{ listing: { ...listing, state: 'SOLD' } }, 'Your reply is needed', 'Decline'],
  [{ terms_hidden: true }, 'Your reply is needed', 'Decline'],
  [{ listing_locked: true }, 'Your reply is needed', 'Decline'],
  [{ listing: { ...listing, negotiable: false } }, 'Your reply is needed', 'Decline'],
  [
    { amount: '15000000', listing: { ...listing, negotiable: false } },
    'Your reply is needed',
    'Agree to price, Decline',
  ],
  [{ amount: 0, listing: { ...listing, negotiable: false, asking_price: null } }, 'Your reply is needed', 'Decline'],
  [{ state: 'ACCEPTED' }, 'Price agreed', ''],
  [{ state: 'LOST' }, 'Check status', ''],
])('an offer with %j reads "%s" and takes the answers "%s"', (changes, status, answers) => {
  const one = offer(changes);
  expect(motorOfferStatus(one)).toBe(status);
  expect(
    shownOfferActions(one)
      .map((action) => OFFER_ACTION_LABEL[action])
      .join(', '),
  ).toBe(answers);
});

it('tells first of an agreed price, then of an offer to answer, then of one that waits', () => {
  // Neither is current: one was rejected, and the other's deal is no longer open.
  const over = [offer({ state: 'REJECTED' }), offer({ state: 'ACCEPTED', deal_open: false })];
  const waiting = offer({ from_party: 'SELLER' });
  const asking = offer();
  const agreed = offer({ state: 'ACCEPTED', deal_open: true });
  expect(firstOffer(over)).toBeUndefined();
  expect(firstOffer([...over, waiting])).toBe(waiting);
  expect(firstOffer([...over, waiting, asking])).toBe(asking);
  // The agreed offer stands last in the list and still comes first, so state outweighs position.
  expect(firstOffer([...over, waiting, asking, agreed])).toBe(agreed);
});

// Hundredths depend on market and currency: "2,000,000.50" can't be read in UGX and gives an empty
// price, while USD property keeps "1250.50".
it.each([
  ['MOTORS', '2,000,000.00', 'UGX', '2000000'],
  ['PROPERTY', '2,000,000.50', 'UGX', ''],
  ['PROPERTY', 'USD 1,250.50', 'USD', '1250.50'],
] as const)('an offer for %s of "%s" in %s is %s', (vertical, typed, currency, price) =>
  expect(typedOffer(vertical, typed, currency)).toBe(price),
);

// A vehicle needs UGX and a whole price; property also takes 14.50 in USD. Zero and a blank
// currency are refused for both.
it.each([
  ['14', 'UGX', true, true],
  ['14.50', 'UGX', false, false],
  ['14.50', 'USD', false, true],
  ['0.00', 'USD', false, false],
  ['0', 'UGX', false, false],
  ['14', ' ', false, false],
])('%s %s can be offered for a vehicle: %s, for property: %s', (price, currency, forVehicle, forProperty) => {
  expect(validOfferPrice('MOTORS', price, currency)).toBe(forVehicle);
  expect(validOfferPrice('PROPERTY', price, currency)).toBe(forProperty);
});
