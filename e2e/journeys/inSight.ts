import { idOf } from '@marevo/sandbox';
import type { Locator, Page } from '@playwright/test';
import { buyFor } from '../support/buyFor';
import { orderStock } from '../support/orderStock';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

// A customer who has bought before finds a notice and more of their own above what they look for.
test.use({ situation: 'orders of every kind', viewport: { width: 360, height: 640 } });

/** Expects the first element of each part to be wholly in view, once the page has come to rest. */
async function expectInSight(...parts: Locator[]) {
  for (const part of parts) await expect(part.first()).toBeInViewport({ ratio: 1 });
}

const shopForAmina = (page: Page) => shopFor(page, 'Amina Nansubuga');

const placeOf = async (part: Locator) => Math.round((await part.boundingBox())?.y ?? Number.NaN);

test.describe('the first goods of a search', () => {
  for (const { tile, field, words, found, price } of [
    { tile: 'SHOP', field: 'Search products', words: 'rice', found: 'product-super-rice-5-kg', price: 'UGX 24,000' },
    { tile: 'BUILD', field: 'Search building supplies', words: 'cement', found: /^product-.*cement/, price: /^UGX/ },
    { tile: 'FARM', field: 'Find a farm product', words: 'seed', found: /^listing-maize-seed/, price: 'UGX 16,000' },
    { tile: 'MARKET', field: 'Search used items', words: 'phone', found: /^used-.*phone/, price: /^UGX/ },
  ]) {
    test(`in ${tile}`, async ({ page, openSignedIn }) => {
      await openSignedIn();
      await shopForAmina(page);
      await page.getByTestId(`vertical-${tile}`).click();
      const box = page.getByRole('textbox', { name: field }).last();
      await box.fill(words);
      await box.press('Enter');
      const goods = page.getByTestId(found).first();
      await expectInSight(goods.getByRole('img').or(goods.locator('img')), goods.getByText(price));
    });
  }

  for (const { tile, all, found } of [
    { tile: 'SHOP', all: 'Shop all Phones & Tablets', found: /^listing-/ },
    { tile: 'MARKET', all: 'See all Phones & Tablets', found: /^used-.*phone/ },
  ]) {
    test(`or of a category in ${tile}`, async ({ page, openSignedIn }) => {
      await openSignedIn();
      await shopForAmina(page);
      await page.getByTestId(`vertical-${tile}`).click();
      await page.getByRole('link', { name: 'Phones & Tablets' }).click();
      await page.getByRole('button', { name: all }).click();
      await expectInSight(page.getByTestId(found).first().getByText(/^UGX/));
    });
  }

  test('or that there are none, below the search box for another word', async ({ page, openSignedIn }) => {
    await openSignedIn();
    await shopForAmina(page);
    await page.getByTestId('vertical-MARKET').click();
    const box = page.getByRole('textbox', { name: 'Search used items' }).last();
    await box.fill('samsung');
    await box.press('Enter');
    await expectInSight(page.getByText('No used items matched "samsung".'));
    await expectInSight(box);
  });

  test('but the choices, where its goods were seen a page earlier', async ({ page, openSignedIn }) => {
    await openSignedIn();
    await shopForAmina(page);
    await page.getByTestId('vertical-SHOP').click();
    const box = page.getByRole('textbox', { name: 'Search products' }).last();
    await box.fill('rice');
    await box.press('Enter');
    await page.getByRole('button', { name: 'More choices' }).click();
    await expect(page.getByText('4 results')).toBeAttached();
    await page.waitForTimeout(600);
    await expectInSight(page.getByText('Your budget'));

    // The card with the choices is longer than the screen, and goes.
    await page.getByRole('button', { name: 'More choices' }).click();
    await page.getByRole('button', { name: 'Show products' }).click();
    await expectInSight(page.getByText('4 results'));
  });

  test('in one store', async ({ page, openSignedIn }) => {
    await openSignedIn();
    await shopForAmina(page);
    await page.getByTestId('vertical-SHOP').click();
    const goods = page.getByRole('textbox', { name: 'Search products' }).last();
    await goods.fill('phone');
    await goods.press('Enter');
    await page.getByRole('link', { name: "Visit Kisenyi Phone Centre's store" }).first().click();
    const box = page.getByRole('textbox', { name: 'Search this store' });
    await box.fill('iron');
    await box.press('Enter');
    await expectInSight(page.getByText('UGX 88,000').last());
  });

  test('over all of Marevo, and Back to the row that was left', async ({ page, openSignedIn }) => {
    await openSignedIn();
    await shopForAmina(page);
    await page.getByTestId('home-search').fill('phone');
    await page.getByTestId('home-search-submit').click();
    await expectInSight(page.getByTestId(/^shop-card-/));

    await page.getByRole('button', { name: 'See all in Marevo Shop' }).click();
    const goods = page.getByTestId(/^product-/);
    await expectInSight(goods.first().getByText(/^UGX/));
    const left = page.getByTestId(String(await goods.nth(4).getAttribute('data-testid')));
    await left.scrollIntoViewIfNeeded();
    await page.waitForTimeout(600);
    const before = await placeOf(left);
    await left.click();
    await page.getByRole('link', { name: 'Back', exact: true }).last().click();
    await page.waitForTimeout(600);
    expect(await placeOf(left)).toBe(before);
  });
});

test.describe('each step to the same order again', () => {
  test.use({ situation: 'agent with customers and orders' });

  test('from the page of the last one to the cart', async ({ page, openSignedIn }) => {
    await openSignedIn();
    await shopForAmina(page);
    await page.getByRole('button', { name: 'Open Orders' }).click();
    await page.getByRole('link', { name: /Completed/ }).click();
    for (const name of ['Buy again', 'Add 1 to cart', 'Open cart']) {
      const step = page.getByRole('button', { name }).last();
      await expectInSight(step);
      await step.click();
    }
    await expect(page.getByRole('heading', { name: 'Cart', exact: true })).toBeVisible();
  });

  test('the top of the new cart, and not its end, where the last one was sent off', async ({
    page,
    openSignedIn,
    world,
  }) => {
    await openSignedIn();
    await world.fillCart({ 'sugar-1-kg--kasozi': 1, 'cooking-oil-2-litres--kasozi': 1, 'super-rice-5-kg--owino': 1 });
    await shopForAmina(page);
    await page.getByRole('tab', { name: 'Cart' }).click();
    await page.getByTestId('cart-checkout').click();
    for (const name of ['Continue to payment', 'Open my order', 'More order details', 'Buy again', 'Add 3 to cart']) {
      await page.getByRole('button', { name }).last().click();
    }
    await page.getByRole('button', { name: 'Open cart' }).click();
    await expectInSight(page.getByRole('heading', { name: 'Cart', exact: true }));
  });
});

test('the dish that was tapped, "Drinks", and what a search finds on a menu', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await shopForAmina(page);
  await page.getByTestId('vertical-EATS').click();
  await page
    .getByTestId(/^discover-food-/)
    .first()
    .click();
  await expectInSight(page.getByRole('heading', { name: 'Rice with beef stew' }));
  await page.getByRole('button', { name: 'See the full menu' }).click();
  const price = page.getByTestId('restaurant-menu').getByText(/^(Usual price|Usually from) UGX/);
  const search = page.getByLabel('Find food on this menu');
  await search.fill('chicken');
  await search.press('Enter');
  await expectInSight(price);
  await search.fill('');
  await page.getByRole('button', { name: 'Drinks' }).click();
  await expectInSight(price);
});

test('how far the newest order of a customer is, which no notice moves', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await page.getByRole('tab', { name: 'Customers' }).click();
  await page.getByRole('button', { name: /^Amina Nansubuga/ }).click();
  const state = page.getByText('Paid').first();
  await expectInSight(state);
  const place = await placeOf(state);
  await page.context().setOffline(true);
  await expectInSight(page.getByText('Connect to the internet, then check again.'));
  expect(await placeOf(state)).toBe(place);
});

test('what a button unfolds at the lower edge', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await shopForAmina(page);
  await page.getByTestId('vertical-SHOP').click();
  await page.getByLabel('Search products').fill('rice');
  await page.getByTestId('browse-search').click();
  await page.getByTestId('product-super-rice-5-kg').click();
  const compare = page.getByRole('button', { name: /^Compare shops/ });
  await compare.evaluate((one) => one.scrollIntoView({ block: 'end' }));
  await compare.click();
  await expectInSight(
    page.getByRole('button', { name: 'Hide other shops', expanded: true }),
    page.getByRole('button', { name: /^Owino Traders/ }),
  );
});

test('agents find where a plot is sold, and empty the searches that keep their words', async ({
  page,
  openSignedIn,
}) => {
  await openSignedIn();
  await page.getByRole('tab', { name: 'Customers' }).click();
  const clear = page.getByRole('button', { name: 'Clear search' });
  const customers = page.getByLabel('Search by name or phone number');
  await customers.fill('sugar');
  await clear.click();
  await expect(customers).toHaveValue('');
  await expect(customers).toBeFocused();

  await shopForAmina(page);
  await page.getByTestId('home-search').fill('sugar');
  await clear.click();
  await expect(page.getByTestId('home-search')).toHaveValue('');
  await page.getByTestId('vertical-PROPERTY').click();
  await expectInSight(
    page.getByRole('button', { name: 'Sell property' }),
    page.getByRole('button', { name: 'My properties' }),
  );
});

test.describe('wholesale', () => {
  test.use({ situation: 'stock to buy' });

  test('the goods of a search, the delivery settings, and a place that was saved there', async ({
    page,
    openSignedIn,
  }) => {
    await openSignedIn();
    await buyFor(page, 'Amina Nansubuga');
    const search = page.getByLabel('What do you want to buy?');
    await search.fill('rice');
    await search.press('Enter');
    await expectInSight(
      page
        .getByRole('button', { name: /^Super Rice 25 kg/ })
        .first()
        .getByText('UGX 112,000'),
    );
    await page.getByRole('button', { name: 'Clear search' }).click();
    await page.getByRole('button', { name: 'My orders' }).click();
    await page.getByRole('button', { name: 'Delivery settings' }).click();
    await expectInSight(page.getByLabel('Name (e.g. Main shop)'));
    await page.getByRole('button', { name: 'Use my business place' }).click();
    await page.getByRole('button', { name: 'Save place' }).click();
    await expectInSight(page.getByText(/^Business location · /));
  });

  test('the ways to pay an order', async ({ page, world, openSignedIn }) => {
    const id = await orderStock(world);
    await world.answerPurchaseOrder();
    await openSignedIn();
    await buyFor(page, 'Amina Nansubuga');
    await page.getByRole('button', { name: 'My orders' }).click();
    await page.getByTestId(`po-${id}`).click();
    const toPayment = page.getByRole('button', { name: 'Go to payment' });
    await expectInSight(toPayment);
    await toPayment.click();
    await expectInSight(page.getByText('How will you pay?'), page.getByRole('button', { name: 'Review payment' }));
  });

  test('the goods of the last category, and of a search in one shop', async ({ page, openSignedIn }) => {
    await openSignedIn();
    await buyFor(page, 'Amina Nansubuga');
    for (const name of ['Food & Groceries', /^Grains/, /^Rice/]) await page.getByRole('button', { name }).click();
    const rice = page.getByRole('button', { name: /^Super Rice 25 kg/ });
    await expectInSight(rice.first().getByText('UGX 112,000'));

    await rice.first().click();
    await page.getByRole('button', { name: 'See more goods in this shop' }).click();
    const search = page.getByLabel('Find goods in this shop');
    const place = await placeOf(search);
    await search.fill('rice');
    const price = page.getByText('UGX 112,000 per sack');
    await expect(price.first()).toBeAttached();
    expect(await placeOf(search)).toBe(place);
    await search.press('Enter');
    await expectInSight(price);
  });
});

test.describe('of the orders of a customer who calls', () => {
  test.use({ situation: 'agent with customers and orders' });

  test('the way to them beside the title of the cart', async ({ page, openSignedIn }) => {
    await openSignedIn();
    await shopForAmina(page);
    await page.getByRole('tab', { name: 'Cart' }).click();
    await expect(page.getByTestId('cart-checkout')).toBeAttached();
    await expectInSight(page.getByRole('button', { name: 'My orders' }));
  });

  test('the question why a part is cancelled', async ({ page, openSignedIn }) => {
    await openSignedIn();
    await shopFor(page, 'Esther Nabirye');
    await page.getByRole('tab', { name: 'Cart' }).click();
    await page.getByRole('button', { name: 'See my order' }).click();
    const cancel = page.getByRole('button', { name: /^Cancel this item/ });
    await cancel.evaluate((button) => button.scrollIntoView({ block: 'end' }));
    await cancel.click();
    await expectInSight(page.getByRole('button', { name: 'Request cancellation' }));
  });

  test('what to do after "Pay", the reasons to ask for help, and that nothing was found', async ({
    page,
    openSignedIn,
  }) => {
    await openSignedIn();
    await shopFor(page, 'Esther Nabirye');
    await page.getByTestId('home-search').fill('trampoline');
    await page.getByTestId('home-search-submit').click();
    await expectInSight(
      page.getByText('Nothing on Marevo matched "trampoline"'),
      page.getByRole('textbox', { name: 'Search all of Marevo' }),
    );

    await page.getByRole('tab', { name: 'Cart' }).click();
    await page.getByRole('button', { name: 'See my order' }).click();
    const help = page.getByRole('button', { name: 'Get help with this order' });
    await help.evaluate((button) => button.scrollIntoView({ block: 'end' }));
    await help.click();
    const reason = page.getByRole('button', { name: 'Some items are missing' });
    await expectInSight(reason);
    await reason.click();
    await expectInSight(page.getByRole('button', { name: 'Send to Marevo Support' }));
    const close = page.getByRole('button', { name: 'Close', exact: true });
    await close.evaluate((button) => button.scrollIntoView({ block: 'start' }));
    await close.click();
    await expectInSight(help);

    const pay = page.getByRole('button', { name: /^Pay UGX .* with Airtel Money$/ });
    await pay.evaluate((button) => button.scrollIntoView({ block: 'start' }));
    await pay.click();
    await expectInSight(page.getByText('The payment is waiting to be approved.'));
  });
});

test('the form for the return of one thing after the other', async ({ page, openSignedIn }) => {
  await openSignedIn();
  await shopForAmina(page);
  await page.getByRole('button', { name: 'Open Orders' }).click();
  await page.getByLabel('Find an order by number').fill('MRV-104318');
  await page.getByRole('link', { name: /^Order MRV-104318/ }).click();
  const part = page.getByRole('button', { name: /^Return this part/ });
  await part.evaluate((button) => button.scrollIntoView({ block: 'end' }));
  await part.click();
  await expectInSight(page.getByRole('button', { name: 'Wrong part received' }));
  await page.getByRole('button', { name: /^Request a Return/ }).click();
  await expectInSight(page.getByText('Engine oil 4 litres x2'), page.getByLabel('Number of items'));
});

test.describe('a second return', () => {
  test.use({ situation: 'things to return' });

  test('of the same thing: its form, once the first one is over', async ({ page, openSignedIn }) => {
    await openSignedIn();
    await shopForAmina(page);
    await page.getByRole('tab', { name: 'Cart' }).click();
    await page.getByRole('button', { name: 'My orders' }).click();
    await page.getByRole('link', { name: /^Order MRV-104302/ }).click();
    const request = page.getByRole('button', { name: 'Request a Return: Phone with radio and torch' });
    const count = page.getByRole('textbox', { name: 'Number of items' });
    await request.click();
    await expectInSight(page.getByText('Phone with radio and torch x3'), count);
    await count.fill('1');
    for (const [question, answer] of [
      ['Reason', 'I changed my mind'],
      ['Condition of the item now', 'Opened but not used'],
      ['Do you still have the original packaging?', 'Yes'],
    ] as const) {
      await page.getByRole('button', { name: question, exact: true }).click();
      await page.getByRole('menuitem', { name: answer, exact: true }).click();
    }
    await page.getByRole('button', { name: 'Confirm return request' }).click();
    await expect(page.getByText('Returning 1 item')).toBeVisible();
    await expect(page.getByText('To return more of this item, hand this return over first.')).toBeVisible();
    await expect(request).toBeHidden();
    await page.getByRole('button', { name: /^Cancel this return/ }).click();
    await expect(page.getByText('Return cancelled.')).toBeVisible();
    await request.click();
    // The page comes to rest first.
    await page.waitForTimeout(600);
    await expectInSight(count);
  });
});

test.describe('after "Send my refund"', () => {
  test.use({ situation: 'an order with everything' });

  test('where the money is', async ({ page, world, openGallery }) => {
    const params = JSON.stringify({ orderId: idOf('MRV-104330') });
    await openGallery('consumer/AppStack', { world: world.url, route: 'OrderDetail', params, assisted: '' });
    const send = page.getByRole('button', { name: /^Send my refund/ });
    await send.evaluate((button) => button.scrollIntoView({ block: 'start' }));
    await send.click();
    await expectInSight(page.getByText('Refund sent to the payment provider. Waiting for confirmation.'));
  });
});
