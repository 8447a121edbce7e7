/*
 * Checks the plain functions behind the product page without rendering anything: which offer is
 * shown first, what kind of goods a product counts as, where the search for similar goods leads,
 * and how the page state follows a run of actions. The cases share a few small fixtures, so a
 * change to one of them can shift several results.
 */
import type { MerchantOffer } from '../../records/goods/merchantOffer';
import { defaultOffer } from './defaultOffer';
import { productKind } from './productKind';
import { type ProductPageAction, productPageState, startState } from './productPageState';
import { similarProducts } from './similarProducts';

/**
 * Shop and price are the same for each offer, so only stock, sponsorship and place in the list can
 * decide which one comes first.
 */
const offer = (merchant_product_id: string, availability_status: string, sponsored = false): MerchantOffer => ({
  merchant_product_id,
  merchant_id: 'm1',
  business_name: 'Kasozi',
  price: '1000',
  availability_status,
  sponsored,
});

const PAID = offer('paid', 'AVAILABLE', true);
const UNSURE = offer('unsure', 'UNCONFIRMED');
const GONE = offer('gone', 'UNAVAILABLE');

// Each row lists the offers in order and the id expected first. 'cancelled' is passed as the
// cancelled offer in every row, but only the last two rows hold an offer with that id.
it.each([
  ['one in stock that nobody paid for', [PAID, UNSURE, offer('free', 'AVAILABLE')], 'free'],
  ['an unconfirmed one before a sponsored one', [PAID, UNSURE], 'unsure'],
  ['a sponsored one before one that is sold out', [GONE, PAID], 'paid'],
  ['the first when all are sold out', [GONE, offer('too', 'UNAVAILABLE')], 'gone'],
  ['none of none', [], undefined],
  ['another than the one that its shop has just cancelled', [offer('cancelled', 'AVAILABLE'), PAID], 'paid'],
  ['that one if there is no other', [offer('cancelled', 'AVAILABLE')], 'cancelled'],
])('shows first: %s', (_, offers, id) => expect(defaultOffer(offers, 'cancelled')?.merchant_product_id).toBe(id));

const PRODUCT = { product_id: 'p1', name: 'Pads', category_id: 'c', subcategory_id: 's', attributes: {} };

it('takes a building material for a spare part when a shop states a part record', () => {
  const record = { product: PRODUCT, build_purchase: { pack: null } };
  expect(productKind(record)).toMatchObject({ isBuildMaterial: true, isSparePart: false });
  const part = {
    evidence: 'SELLER_DECLARED',
    fit_verified: false,
    profile: { mode: 'SIZE', primary_fields: [] },
    facts: {},
  };
  // The undefined entry for o1 must not hide the part record of o2: one offer with such a record
  // is enough.
  const offer_details = { o1: undefined, o2: { facts: { motors_compatibility: part } } };
  expect(productKind({ ...record, offer_details })).toMatchObject({ isBuildMaterial: false, isSparePart: true });
});

const GOODS = { isSparePart: false, isBuildMaterial: false, isHealth: false, isMedicine: false };

// The second row sets two flags at once: a spare part that also counts as health goods is expected
// under MOTORS.
it.each([
  ['a medicine by its name', { ...GOODS, isHealth: true, isMedicine: true }, { q: 'Pads', presentation: 'HEALTH' }],
  ['parts', { ...GOODS, isSparePart: true, isHealth: true }, { categoryId: 's', presentation: 'MOTORS' }],
  ['farm goods', GOODS, { categoryId: 's', presentation: 'FARM' }],
])('looks for similar goods: %s', (_, kind, params) => {
  // The page is given as FARM in every row, yet only the last row, with no flag set, ends there.
  expect(similarProducts({ product: PRODUCT, kind, presentation: 'FARM' }).target.params).toEqual(params);
});

it('keeps what was set for each offer, and forgets that it was added once that changes', () => {
  const actions: ProductPageAction[] = [
    { type: 'wantedChanged', offerId: 'a', change: { quantity: 3 } },
    { type: 'added', offerId: 'a' },
    { type: 'shopChosen', offerId: 'b' },
  ];
  // Choosing shop b leaves addedId at a. The typed text stays '1' beside a quantity of 3, because
  // a change is merged over the defaults and neither field is derived from the other.
  const state = actions.reduce(productPageState, startState('a'));
  expect(state).toMatchObject({ selectedId: 'b', addedId: 'a', wanted: { a: { quantity: 3, typed: '1' } } });
  // A change to b clears addedId although a was the offer added, and what was set for a stays.
  const changed = productPageState(state, { type: 'wantedChanged', offerId: 'b', change: { choices: { size: 'M' } } });
  expect(changed).toMatchObject({ addedId: undefined, wanted: { a: { quantity: 3 }, b: { choices: { size: 'M' } } } });
});
