/*
 * Renders five cards that hold a price form, opens each form with the presses a user would make,
 * and compares the values in its UGX fields with the expected ones. Each row gives a name, the
 * card, the server answers it needs, the labels to press in order and the expected values. Stored
 * amounts such as '8500.00' have to appear as '8500'.
 */
import { screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { BuyersCard } from './buyers/BuyersCard';
import { PriceRequests } from './priceRequests/PriceRequests';
import { OfferEditorCard } from './selling/offerTerms/OfferEditorCard';
import { ProfileCard } from './selling/shop/ProfileCard';
import { capabilities } from './testing/capabilities';
import { type Answers, openPart, press, settle } from './testing/openScreen';
import { sellerShop } from './testing/sellerShop';
import { wholesaleOfferTerms } from './testing/wholesaleOfferTerms';

const permissions = ['wholesale.manage', 'wholesale.orders'];
const me = { merchantId: 'm1', permissions, capabilities: capabilities() };

const offer = wholesaleOfferTerms();
/**
 * The offer id matches the one that the BuyersCard row focuses on, and the 8500 expected there
 * comes from this price.
 */
const special = { negotiated_price_id: 'n1', wholesale_offer_id: 'o1', unit_price: '8500.00', version: 1 };
const buyer = { relationship_id: 'b1', buyer: 'Okot Traders', status: 'ACTIVE', negotiated_prices: [special] };
const rice = { merchant_product_id: 'rice', product_name: 'Rice 25 kg', quantity: 3, unit_price: '21500.00' };
/**
 * The expiry lies far ahead, so the quote does not run out as time passes. Because a quote exists,
 * the shop's button reads "Send another price" and not "Send your price".
 */
const quote = { quote_id: 'q1', by: 'BUYER', status: 'OPEN', valid_until: '2099-01-01T00:00:00Z', lines: [rice] };
const request = { rfq_id: 'r1', status: 'COUNTERED', other_party: 'Okot Traders', lines: [rice], quotes: [quote] };
/**
 * This amount differs from the shop's own minimum order below, so the last two rows can tell the
 * order form and the delivery form apart.
 */
const free = { ...sellerShop().profile?.free_delivery, offered: true, min_order_value: '100000.00' };
const shop = { min_order_value: '50000.00', free_delivery: free } as Parameters<typeof sellerShop>[0];

it.each<[string, ReactNode, Answers, (string | RegExp)[], string[]]>([
  [
    'of an offer',
    <OfferEditorCard key="offer" id="p1" offer={offer} refresh={async () => undefined} />,
    {},
    [],
    ['10000', '9000'],
  ],
  [
    'for one buyer',
    <BuyersCard key="buyers" focused={{ merchantProductId: 'p1', offerId: 'o1' }} />,
    {
      'GET /relationships': { relationships: [buyer], buyers_without_relationship: [] },
      'GET /products/p1/workspace': { offer, canEdit: true, product: { product: { name: 'Phone' } } },
    },
    [/^Okot/, 'Change special price'],
    ['8500'],
  ],
  [
    'in the answer to a price request',
    <PriceRequests key="requests" side="SELLER" />,
    { 'GET /seller/rfqs': { rfqs: [request] } },
    [/^Okot/, 'Send another price'],
    ['21500'],
  ],
  [
    'from which on a shop takes orders',
    <ProfileCard key="orders" />,
    { 'GET /seller/profile': sellerShop(shop) },
    ['Change order rules'],
    ['50000'],
  ],
  [
    'from which on a shop delivers free',
    <ProfileCard key="delivery" />,
    { 'GET /seller/profile': sellerShop(shop), 'GET /seller/profile/destinations': { cities: [], stations: [] } },
    ['Change delivery'],
    ['100000'],
  ],
])(
  'opens the price %s without cents, which a slip of the finger would change',
  async (_, card, answers, taps, shown) => {
    await openPart(card, { 'GET /me': me, ...answers }, { assisted: false });
    await settle();
    // Each press is awaited before the next, since a later label may appear only once the earlier
    // press has opened something.
    for (const name of taps) await press(name);
    // getAllByLabelText throws when no field matches, so a form that did not open fails the test.
    // toEqual also fixes the number and the order of the fields.
    expect(screen.getAllByLabelText(/UGX/).map(({ props }) => props.value)).toEqual(shown);
  },
);
