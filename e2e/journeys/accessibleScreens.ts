import { idOf } from '@marevo/sandbox';
import type { Page } from '@playwright/test';
import { axeFaults, loadAxe } from '../support/axeFaults';
import { orderStock } from '../support/orderStock';
import { phoneFaults } from '../support/phoneLayout/phoneFaults';
import { saleIn } from '../support/saleIn';
import { screenFaults } from '../support/screenFaults';
import { expect, test } from '../support/test';
import { turnGallery } from '../support/turnGallery';

type Screen = [route: string, params?: Record<string, string>];

const orders = (...numbers: number[]): Screen[] =>
  numbers.map((number) => ['OrderDetail', { orderId: idOf(`MRV-${number}`) }]);

/** What an agent can open in a customer's shop, by the situation that fills it. */
const SHOP: Record<string, Screen[]> = {
  'two customers': [
    ['Home'],
    ['Explore', { q: 'rice' }],
    ['Browse', { q: 'sugar' }],
    ['Build'],
    ['Health'],
    ['Farm'],
    ['Farm', { groupId: 'farm-animals' }],
    ['FarmProductDetail', { listingId: 'maize-seed-2-kg--jinja-farm' }],
    ['FarmCart'],
    ['Category', { nodeId: 'mobile-phones-accessories', channel: 'B2C' }],
    ['ProductDetail', { productId: 'super-rice-5-kg' }],
    ['ProductDetail', { productId: 'kirabo-32-gb-black' }],
    ['Store', { merchantId: 'kasozi' }],
    ['Restaurants'],
    ['RestaurantMenu', { storeRef: 'wandegeya-kitchen' }],
    ['Cart'],
    ['Checkout'],
    ['SavedLocations'],
    ['TermsPolicies'],
    ['MyListings'],
    ['Used', { q: 'brake pads', condition: 'USED' }],
    ['UsedListing', { listingId: 'used-phone' }],
    ['UsedListing', { listingId: 'used-brake-pads' }],
  ],
  'a restricted customer': [['AccountStatus']],
  'vehicles and property': [
    ['AssetMarket', { vertical: 'MOTORS' }],
    ['AssetMarket', { vertical: 'MOTORS', motorSection: 'vehicles' }],
    ['AssetMarket', { vertical: 'MOTORS', motorSection: 'parts' }],
    ['AssetMarket', { vertical: 'PROPERTY', maxPrice: 'abc' }],
    ['AssetMarket', { vertical: 'PROPERTY', q: 'house' }],
    ['AssetCompare', { ids: 'toyota-premio-2008,toyota-wish-2007' }],
    ['AssetListing', { listingId: 'toyota-premio-2008' }],
    ['AssetListing', { listingId: 'house-ntinda' }],
    ['AssetChecklist', { vertical: 'PROPERTY', kind: 'LAND' }],
    ['AssetWorkspace', { vertical: 'MOTORS' }],
    ...['deal-to-pay', 'deal-receipt', 'deal-plot', 'deal-hilux'].map((dealId): Screen => ['AssetDeal', { dealId }]),
    ['AssetWorkspace', undefined],
    ['AssetSell', { vertical: 'MOTORS' }],
    ['AssetSell', { vertical: 'PROPERTY' }],
    ['AssetSell', { listingId: 'own-ist' }],
    ['AssetSell', { listingId: 'own-draft' }],
    ['AssetSell', { listingId: 'own-fielder' }],
    ['AssetSell', { listingId: 'own-spacio' }],
    ['AssetWorkspace', { vertical: 'MOTORS', section: 'selling' }],
    ['AssetWorkspace', { vertical: 'MOTORS', section: 'offers' }],
    ['AssetWorkspace', { vertical: 'MOTORS', section: 'visits' }],
    ['AssetWorkspace', { vertical: 'PROPERTY', section: 'visits' }],
    ['AssetLead', { leadId: 'lead-premio' }],
  ],
  'things to sell': [['Sell'], ['SellListing'], ['SellListing', { presentation: 'MOTORS' }]],
  'orders of every kind': [
    ['Orders'],
    ...orders(104224, 104231, 104310, 104311, 104312, 104313, 104314, 104316, 104317),
  ],
  'parcels on the way': orders(104320, 104321),
  'things to return': orders(104301, 104302),
  'an order with everything': orders(104330),
};

/** What only customers who use their own phones can open. */
const OWN: Record<string, Screen[]> = {
  'things to remember': [['Saved'], ['MissionDetail', { missionId: 'birthday' }], ['Profile']],
  'vehicles and property': [
    ['More'],
    ['PaymentAccounts'],
    ['PasswordSecurity'],
    ['InviteFriends'],
    ['Help'],
    ['AssetProfessionals', { vertical: 'MOTORS', listingId: 'toyota-premio-2008' }],
    ['AssetProfessionals', { vertical: 'PROPERTY' }],
    ['ProfessionalProfile', { partnerId: 'kato-vehicle-checks' }],
    ['ProfessionalEnquiry', { enquiryId: 'enquiry-quoted' }],
    ['ProfessionalEnquiry', { enquiryId: 'enquiry-done' }],
    ['ProfessionalEnquiry', { enquiryId: 'enquiry-from-ronald' }],
    ['ProfessionalEnquiry', { enquiryId: 'enquiry-from-sarah' }],
    ['ProfessionalWorkspace'],
    ['BecomeProfessional'],
    ['BecomeProfessional', { partnerId: 'own-mechanic' }],
    ['BecomeProfessional', { partnerId: 'own-valuer' }],
  ],
};

const WHOLESALE: Screen[] = [
  ...['shop', 'suppliers', 'orders', 'again', 'lists', 'saved'].map((buyTab): Screen => ['Wholesale', { buyTab }]),
  ['WholesaleOfferDetail', { offerId: 'bulk-super-rice-25-kg--owino' }],
  ['WholesalerCatalogue', { merchantId: 'owino' }],
];

// A narrow phone, high enough for each screen: the check leaves out what is scrolled out of sight.
test.use({ viewport: { width: 360, height: 6000 }, contextOptions: { reducedMotion: 'reduce' } });

const ownAddress = ([route, params]: Screen) => ({ route, ...(params && { params: JSON.stringify(params) }) });
const address = (screen: Screen) => ({ assisted: '', ...ownAddress(screen) });
const titleOf = ([route, params = {}]: Screen) => [route, ...Object.values(params)].join(' ');

for (const [situation, screens] of Object.entries(SHOP)) {
  test.describe(`shopping, ${situation}`, () => {
    test.use({ situation });
    for (const screen of screens) {
      test(titleOf(screen), async ({ page, world, openGallery }) => {
        await openGallery('consumer/AppStack', { world: world.url, ...address(screen) });
        if (screen[0] === 'OrderDetail') await openMore(page);
        await expectAccessible(page);
      });
    }
  });
}

test.describe('selling for a customer', () => {
  test.use({ situation: 'things to sell' });
  for (const section of ['2 items to hand over', '3 returns to check', '4 new updates', 'My money']) {
    test(section, async ({ page, world, openGallery }) => {
      await openGallery('consumer/AppStack', { world: world.url, ...address(['Sell']) });
      await page.getByRole('button', { name: section }).click();
      const more = page.getByRole('button', { name: /^(See other sales|See completed returns|Withdraw money)$/ });
      if (section !== '4 new updates') await more.click();
      await expectAccessible(page);
    });
  }
});

test.describe('people’s own things', () => {
  const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).click();

  test.describe('bought', () => {
    test.use({ situation: 'two customers' });
    test('on the way to an order', async ({ page, world, openGallery }) => {
      const listing: Screen = ['UsedListing', { listingId: 'used-phone' }];
      await openGallery('consumer/AppStack', { world: world.url, ...address(listing) });
      await press(page, 'Buy');
      await press(page, 'Where will you collect?');
      await page.getByRole('menuitem').first().click();
      await expect(page.getByText(/^Total: UGX\s/)).toBeVisible();
      await expectAccessible(page);
    });
  });

  test.describe('on sale', () => {
    test.use({ situation: 'things to sell' });
    test('promoted', async ({ page, world, openGallery }) => {
      await openGallery('consumer/AppStack', { world: world.url, ...address(['Sell']) });
      await press(page, 'Open Dining table with four chairs');
      await press(page, 'Promote this item');
      await press(page, /^7 days/);
      await press(page, 'Advertise on Home');
      await expect(page.getByLabel('Campaign name')).toBeVisible();
      await expectAccessible(page);
    });
    for (const [step, ...taps] of [
      [2],
      [3, 'Delivery options', 'Add packed size and weight'],
      [4, 'Choose another pickup point'],
    ] as const) {
      test(`step ${step} of a listing`, async ({ page, world, openGallery }) => {
        await openGallery('consumer/AppStack', { world: world.url, ...address(['Sell']) });
        await press(page, 'Check item: Gas cooker with two burners');
        for (let at = 2; at <= step; at += 1) {
          await press(page, 'Next');
          await expect(page.getByText(`Step ${at} of 4`)).toBeVisible();
        }
        for (const name of taps) await press(page, name);
        await expectAccessible(page);
      });
    }
  });
});

for (const [situation, screens] of Object.entries(OWN)) {
  test.describe(`a customer alone, ${situation}`, () => {
    test.use({ situation });
    for (const screen of screens) {
      test(titleOf(screen), async ({ page, world, openGallery }) => {
        await openGallery('consumer/AppStack', { world: world.url, ...ownAddress(screen) });
        await expectAccessible(page);
      });
    }
  });
}

test.describe('buying wholesale', () => {
  test.use({ situation: 'stock to buy' });
  for (const screen of WHOLESALE) {
    test(titleOf(screen), async ({ page, world, openGallery }) => {
      await openGallery('merchants/WholesaleStack', { world: world.url, ...address(screen) });
      await expectAccessible(page);
    });
  }
  for (const asDraft of [true, false]) {
    test(`PurchaseOrder, ${asDraft ? 'a draft' : 'sent'}`, async ({ page, world, openGallery }) => {
      const id = await orderStock(world, { asDraft });
      await openGallery('merchants/WholesaleStack', { world: world.url, ...address(['PurchaseOrder', { id }]) });
      await expectAccessible(page);
    });
  }
});

test.describe('buying wholesale, a business with spending rules', () => {
  test.use({ situation: 'a business with spending rules' });
  for (const [buyTab, ...taps] of [
    ['lists'],
    ['suppliers', 'See goods in this shop', 'Shop details'],
    ['orders', '20 × Super Rice 25 kg'],
    ['orders', 'Order problem', 'See problems and refunds', 'Past problems (2)', 'Refund not approved'],
    ['orders', 'Delivery needs attention', 'Order details and invoice'],
  ] as const) {
    test([buyTab, ...taps].join(', '), async ({ page, world, openGallery }) => {
      await openGallery('merchants/WholesaleStack', { world: world.url, ...address(['Wholesale', { buyTab }]) });
      for (const text of taps) await page.getByText(text).first().click();
      // The row below the mouse has another colour, which nobody sees on a phone.
      await page.mouse.move(0, 0);
      await expectAccessible(page);
    });
  }
});

test.describe('members of a business', () => {
  test.use({ situation: 'goods to sell' });
  const sell = { wholesaleSide: 'SELL' };
  for (const [params, ...taps] of [
    [{ ...sell, sellTab: 'existing' }, /^Sell wholesale/],
    [{ ...sell, sellTab: 'settings' }, 'Change delivery'],
    [sell, /Regular buyer/, 'Set a special price', /^Fast charger/],
    [sell, /New request/, 'Send your price'],
    [{ buyTab: 'approvals' }, 'Change general limit'],
  ] as const) {
    test(taps.join(', '), async ({ page, world, openGallery }) => {
      await openGallery('merchants/WholesaleStack', { world: world.url, ...ownAddress(['Wholesale', params]) });
      for (const name of taps) await page.getByRole('button', { name }).first().click();
      await expectAccessible(page);
    });
  }
  for (const lifecycle of ['AWAITING_REVIEW', 'PAID']) {
    test(`an order, ${lifecycle}`, async ({ page, world, openGallery }) => {
      await openGallery('merchants/WholesaleStack', await saleIn(lifecycle, world));
      await expectAccessible(page);
    });
  }
});

test.describe('pages of a business account', () => {
  test.use({ situation: 'a business account' });
  const prices = ['Buy wholesale', 'Prices and suppliers'];
  for (const taps of [
    ['Find things', 'Shop', /^Find$/, /^Compare:/],
    ['My suppliers', 'Save an agreement record: Owino Traders, Wholesale', 'Add dates and details'],
    ['My suppliers', 'Find what we need'],
    ['Buy wholesale', /^Find$/],
    ['Buy wholesale', 'Find wholesalers'],
    ['Buy wholesale', 'My lists', 'Change name', 'Remove list'],
    ['Buy wholesale', 'My lists', 'Check goods: Cooking oil 2 litres'],
    [...prices, 'Open: Owino Traders', 'Ask for a different price'],
    [...prices, 'Compare prices'],
    ['Money and records', 'See records: WPO-2029'],
    ['My staff and places', 'Invite someone', 'Choose or change individual duties'],
    ['My staff and places', 'Remove access: Moses Ssemakula'],
  ]) {
    test(taps.join(', '), async ({ page, world, openGallery }) => {
      const workspace = ownAddress(['BusinessWorkspace', { businessId: 'nansubuga-catering' }]);
      await openGallery('consumer/AppStack', { world: world.url, ...workspace });
      for (const name of taps) {
        await page.getByRole('tab', { name }).or(page.getByRole('button', { name })).first().click();
      }
      await expectAccessible(page);
    });
  }
});

/** Opens the folded parts of an order's page. If an order of used things has none, its heading is tapped instead. */
async function openMore(page: Page) {
  const more = page.getByRole('button', { name: /^(More order details|See food and payment details)$/ });
  await more
    .or(page.getByRole('heading', { name: 'Collect' }))
    .first()
    .click();
  const folded = page.getByRole('button', { name: /, expand$/ });
  while ((await folded.count()) > 0) await folded.first().click();
}

/** Checks the screen, also as a phone lays it out, and with letters as large as many people set them. */
async function expectAccessible(page: Page) {
  // Waits for the screen's own heading: the shop's brand above it is a heading, too.
  await expect(page.getByRole('heading', { name: /^(?!Marevo$)/ }).first()).toBeVisible();
  await page.waitForLoadState('networkidle');
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await loadAxe(page);
  const faults = [...(await axeFaults(page)), ...(await screenFaults(page)), ...(await phoneFaults(page))];
  await turnGallery(page, { textScale: '1.3' });
  expect([...faults, ...(await screenFaults(page)), ...(await phoneFaults(page))]).toEqual([]);
}
