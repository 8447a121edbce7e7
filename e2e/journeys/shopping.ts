import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

const ENDED = { method: 'DELETE', path: '/agents/assistance/*' };

test.describe('a customer without an area', () => {
  test.use({ situation: 'shopping without an area' });

  test('the agent chooses one, shops, and comes back to the customer', async ({ page, openSignedIn, world }) => {
    await openSignedIn();
    await shopFor(page, 'Amina Nansubuga');
    await page.getByRole('button', { name: 'Area' }).click();
    await page.getByRole('menuitem').nth(1).click();
    await page.getByRole('button', { name: 'Continue' }).click();
    await expect(page.getByText('Choose your area')).toBeHidden();
    await expect(page.getByRole('tab')).toHaveText(['Home', 'Cart']);
    await expect(page.getByRole('link', { name: 'Your area' })).toBeVisible();
    // The refused call goes out once more, and only once.
    const cartReads = async () =>
      (await world.requests({ method: 'GET', path: '/consumer/cart' })).map(({ status }) => status);
    await expect.poll(cartReads).toEqual([409, 200]);

    await page.getByRole('button', { name: 'Back to Agent' }).click();
    await expect(page.getByText('Amina Nansubuga')).toBeVisible();
    await expect(page.getByText('Recent orders')).toBeVisible();
    await expect(page.getByRole('alert')).toHaveCount(0);
  });
});

test.describe('two customers', () => {
  test.use({ situation: 'two customers' });

  test('the shop closes by itself when the time is up', async ({ page, openSignedIn, world }) => {
    await openSignedIn();
    await world.endContext(15);
    await shopFor(page, 'Amina Nansubuga');
    // The first read after the feature set was loaded counts like any other.
    await expect(page.getByRole('button', { name: 'Cart, 5 items' })).toBeVisible();
    await expect(page.getByText('Shopping for')).toBeHidden({ timeout: 25_000 });
    await expect(page.getByText('Recent orders')).toBeVisible();
    await expect(page.getByText('The shop closed at its time limit')).toBeVisible();
    expect(await world.requests(ENDED)).toHaveLength(1);
  });

  test('the shop stays open on a phone whose clock is two hours fast', async ({ page, openSignedIn }) => {
    await page.addInitScript(() => {
      const now = Date.now;
      Date.now = () => now() + 7_200_000;
    });
    await openSignedIn();
    await shopFor(page, 'Amina Nansubuga');
    await expect(page.getByRole('button', { name: 'Cart, 5 items' })).toBeVisible();
  });

  test('nothing of one customer shows or is sent for the next', async ({ page, openSignedIn, world }) => {
    await openSignedIn();
    await world.answerLate({ method: 'GET', path: '/consumer/cart', ms: 2500 });
    await shopFor(page, 'Amina Nansubuga');
    await page.getByRole('button', { name: 'Back to Agent' }).click();
    await page.getByRole('button', { name: 'Back to customers' }).click();
    await shopFor(page, 'Charles Okot');
    await expect(page.getByRole('button', { name: /^Cart/ })).toContainText('1');
    await page.waitForTimeout(2500); // Amina's cart, with other goods in it, arrives now
    await expect(page.getByRole('button', { name: /^Cart/ })).toContainText('1');

    const contexts = (await world.requests({ path: '/consumer/*' })).map(
      ({ headers }) => headers['x-marevo-assistance'],
    );
    // The customer's page reads in contexts of its own, before and after the shop.
    expect(new Set(contexts).size).toBeGreaterThan(1);
    expect(contexts).toEqual([...contexts].sort((a, b) => contexts.indexOf(a) - contexts.indexOf(b)));
  });
});
