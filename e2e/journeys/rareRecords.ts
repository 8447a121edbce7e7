import { idOf } from '@marevo/sandbox';
import { expect, test } from '../support/test';

type Text = string | RegExp;
/** The screen to open, the texts that it must show, and what to tap or buy before. */
type Screen = [
  route: string,
  params: Record<string, string> | undefined,
  texts: Text[],
  more?: { taps?: Text[]; cart?: Record<string, number> },
];

const order = (number: number, texts: Text[], ...taps: Text[]): Screen => [
  'OrderDetail',
  { orderId: idOf(`MRV-${number}`) },
  texts,
  { taps },
];
const MORE = 'More order details';
const product = (productId: string, texts: Text[], merchantProductId?: string): Screen => [
  'ProductDetail',
  { productId, ...(merchantProductId && { merchantProductId }) },
  texts,
  { taps: ['Product information', 'About this store', 'Merchant info'] },
];
const checkout = (cart: Record<string, number>, texts: Text[], ...taps: Text[]): Screen => [
  'Checkout',
  undefined,
  texts,
  { cart, taps },
];

/** What the server tells only now and then, by the situation that holds it. */
const SCREENS: Record<string, Screen[]> = {
  'orders told in full': [
    order(
      104501,
      [
        '1 × School shoes, black (42)',
        /^Refurbished: New battery/,
        'Three shops, one motorcycle each.',
        /^Previous estimate: /,
        'It is too much for one motorcycle.',
        'Customs for the phone are paid.',
        'From: Amina and the children',
        'Nile Phone Repairers repairs or replaces it for 6 months.',
      ],
      MORE,
    ),
    order(104502, [/^Temporarily closed\. Opens /, /^We emailed them/, /^The shop moves to the house next door/], MORE),
    order(
      104503,
      [
        'Reason given: The item has been used.',
        'With the merchant for inspection',
        'Collected by you',
        'Money returned',
        'Marevo confirmed the problem and removed the listing.',
        /It came at 16:40\.$/,
        'Umbrella: The last one was just sold.',
      ],
      MORE,
      'Parcels, expand',
      'Parcel history',
      'Buy again',
      /^Add \d+ to cart$/,
    ),
    order(104504, ['No onions'], 'See food and payment details'),
    order(104505, ['The number 0772 345 678 has too little money.', /^A payment link is waiting to be paid/]),
    order(
      104506,
      [
        'Promo code KARIBU (order cancelled)',
        /^The refund transfer did not go through yet/,
        /^Refund sent for payment/,
      ],
      MORE,
    ),
    order(104507, [/^Take it to .* by /, /^Return reference: /]),
    order(104508, ['The return time has passed. Contact Marevo if you need help.']),
    ['Orders', undefined, ['Temporarily closed']],
  ],
  'orders in trouble': [['Orders', undefined, [/held at this PUDO station and cannot be collected yet/]]],
  'shopping in a large city': [
    product('kirabo-plus-128-gb', ['Height and width: 16 × 7.5 cm', '• SIM card (ask the shop for one)']),
    product('kirabo-plus-128-gb', ['Refurbished by: Nile Phone Repairers'], 'kirabo-plus-128-gb--phone-clinic'),
    product('kirabo-plus-128-gb', [/^Used · grade B: /], 'kirabo-plus-128-gb--owino'),
    product('super-rice-5-kg', ['Returns: Bring it back within a week with its receipt.']),
    product(
      'super-rice-5-kg',
      ['Store rating 4.5 out of 5 from 2 ratings', '97% of orders fulfilled in the last 90 days', /^★+ \w/],
      'super-rice-5-kg--kasozi',
    ),
    product('ibuprofen-400-mg-for-adults-100-tablets', ['Strength: 400 mg']),
    ['Browse', { q: 'rice' }, [/^2\.4 km by road · UGX\s29,000 delivered/]],
    ['Explore', { q: 'nokia phone' }, [/^We couldn't find that brand/]],
    ['Store', { merchantId: 'owino' }, ['Harvest prices']],
    ['Restaurants', undefined, [/^Closed - opens \d+ \w+ \d{4}, 10:00$/]],
    ['SavedLocations', undefined, [/^Mabirizi Complex, /, 'Please check this place on the map.']],
    checkout({ 'super-rice-5-kg--owino': 3 }, ['Free delivery from the merchant']),
    checkout({ 'jerrycan-20-litres--owino': 4 }, [/^Price for 6 km/]),
    checkout({ 'clay-brick--kabalagala-builders': 300 }, ['VAT (18%)', 'Tricycle']),
    checkout({ 'school-shoes-black-34--owino': 1 }, ['Other options from this store: 30, 32, 36, 38, 40, 42']),
    checkout({ 'brown-rice-1-kg--pece-traders': 2 }, [/Receives from Gulu/], /^Collect at the Marevo PUDO/),
  ],
  'things to sell': [
    ['SellListing', { listingId: 'grey-suit' }, ['You removed this item.']],
    [
      'SellListing',
      { listingId: 'dining-table' },
      ['Mattress, 3 by 6', /^Paused because the item cannot be shown/],
      { taps: ['Promote this item'] },
    ],
  ],
  'a restricted customer': [
    [
      'AccountStatus',
      undefined,
      [/^Your review request: under review$/, /^Your review request: rejected — The messages in the chat show it\.$/],
    ],
  ],
  'vehicles and property': [
    ['AssetListing', { listingId: 'toyota-harrier-2009' }, [/^The seller has not confirmed/]],
    ['AssetListing', { listingId: 'plot-kampala' }, [/Kisowera zone/]],
    ['AssetLead', { leadId: 'lead-house' }, [/^Never pay before/]],
    ['AssetDeal', { dealId: 'deal-refunded' }, ['Refund sent: UGX\u00a03,500,000']],
  ],
};

for (const [situation, screens] of Object.entries(SCREENS)) {
  test.describe(situation, () => {
    test.use({ situation });
    for (const [route, params = {}, texts, { taps = [], cart } = {}] of screens) {
      test(
        [route, ...Object.values(params), ...Object.keys(cart ?? {})].join(' '),
        async ({ page, world, openGallery }) => {
          const faults: string[] = [];
          page.on('console', (line) => {
            if (/^\[\w*Boundary\]/.test(line.text())) faults.push(line.text());
          });
          if (cart) await world.fillCart(cart);
          const address = { route, params: JSON.stringify(params) };
          await openGallery('consumer/AppStack', { world: world.url, assisted: '', ...address });
          for (const name of taps) await page.getByRole('button', { name }).first().click();
          for (const text of texts) await expect(page.getByText(text).first()).toBeVisible();
          expect(faults).toEqual([]);
        },
      );
    }
  });
}

test.describe('what no longer holds at the checkout', () => {
  test.use({ situation: 'shopping in a large city', viewport: { width: 360, height: 640 } });
  test('a promo code and a price', async ({ page, world, openGallery }) => {
    const press = (name: Text) => page.getByRole('button', { name }).first().click();
    await world.fillCart({ 'school-bag--owino': 3 });
    await openGallery('consumer/AppStack', { world: world.url, assisted: '', route: 'Checkout' });
    await press(/^More options/);
    await page.getByLabel('Enter a promo code').fill('SOMA');
    await press('Apply');
    await expect(page.getByText('Promo discount')).toBeVisible();

    await press(/^Cart,/);
    await press('Decrease quantity');
    await world.changePrice({ offer: 'school-bag--owino', price: 39_000 });
    await press('Checkout');
    await expect(page.getByText(/^SOMA: .* It was removed from your order\.$/)).toBeVisible();
    await expect(page.getByText('The price is now UGX 39,000.')).toBeVisible();
  });
});

test.describe('something to sell that was measured', () => {
  test.use({ situation: 'things to sell' });
  test('shows its packed size', async ({ page, world, openGallery }) => {
    const params = JSON.stringify({ listingId: 'dining-table' });
    await openGallery('consumer/AppStack', { world: world.url, assisted: '', route: 'SellListing', params });
    for (const name of ['Edit item details', 'Next', 'Next', 'Delivery options', 'Add packed size and weight']) {
      await page.getByRole('button', { name }).click();
    }
    await expect(page.getByLabel('Weight (kg)')).toHaveValue('48');
    await expect(page.getByLabel('Height (cm)')).toHaveValue('80');
  });
});

test.describe('a delivery service that was just taken', () => {
  test.use({ situation: 'shopping in a large city', viewport: { width: 360, height: 640 } });
  test('is said to be gone', async ({ page, world, openGallery }) => {
    const fields = { requested_service_unavailable: { reason_text: 'No Delivery Partner is free for it now.' } };
    await world.fillRecords({ path: '/consumer/delivery-quote', where: { mode: 'DOOR' }, fields });
    await openGallery('consumer/AppStack', { world: world.url, assisted: '', route: 'Checkout' });
    await expect(page.getByText(/No Delivery Partner is free for it now/).first()).toBeVisible();
    await expect(page.getByRole('button', { name: 'Continue to payment' })).toBeDisabled();
  });
});

test.describe('an order whose parcels all wait for the same', () => {
  test.use({ situation: 'orders told in full' });
  test('says it once', async ({ page, world, openGallery }) => {
    const params = JSON.stringify({ orderId: idOf('MRV-104501') });
    await openGallery('consumer/AppStack', { world: world.url, assisted: '', route: 'OrderDetail', params });
    await expect(page.getByText(/^New estimate: /)).toHaveCount(1);
    const [when, why] = [page.getByText(/^New estimate: /), page.getByText('Heavy rain on Bombo Road.').first()];
    await expect(when).toBeInViewport();
    await expect(why).toBeInViewport();
  });
});

test.describe("an agent's chat about an order", () => {
  test.use({ situation: 'agent with customers and orders' });
  test('names the order and what may not be sent', async ({ page, openSignedIn }) => {
    await openSignedIn();
    await page.getByRole('tab', { name: 'Chat' }).click();
    await page.getByRole('button', { name: /^Open conversation with Esther/ }).click();
    for (const text of [/Order MRV-\d+$/, /^Keep phone numbers/, 'Photos can be sent once the order is paid.']) {
      await expect(page.getByText(text).first()).toBeVisible();
    }
  });
  test('says why a closed case takes no message', async ({ page, openSignedIn }) => {
    await openSignedIn();
    await page.getByRole('tab', { name: 'Chat' }).click();
    await page
      .getByRole('button', { name: /^Open conversation with Marevo Support/ })
      .last()
      .click();
    await expect(page.getByText('This case is closed. Start a new chat if you need more help.')).toBeVisible();
  });
});

test.describe("the agent's own money", () => {
  test.use({ situation: 'money in every state' });
  test('held, owed and refused', async ({ page, openSignedIn }) => {
    await openSignedIn();
    await page.getByRole('tab', { name: 'Money' }).click();
    for (const text of [
      /^This number can’t receive so much money/,
      'Half at delivery',
      /INV-2031/,
      /^The bank of this company/,
    ]) {
      await expect(page.getByText(text).first()).toBeVisible();
    }
  });
});
