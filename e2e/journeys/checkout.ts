import type { Page } from '@playwright/test';
import { shopFor } from '../support/shopFor';
import { expect, test } from '../support/test';

test.use({ situation: 'two customers' });

const CHECKOUT = { assisted: '', route: 'Checkout', params: '{}' };
const QUOTES = { method: 'POST', path: '/consumer/delivery-quote' };

const tap = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first().click();

test('a delivery has a price for its day and time, which a pickup point leaves aside', async ({
  page,
  openGallery,
  world,
}) => {
  await openGallery('consumer/AppStack', { world: world.url, ...CHECKOUT });
  const total = page.getByTestId('checkout-total');
  await expect(total).toHaveText('UGX 24,200');
  await tap(page, 'Priority delivery');
  await expect(total).toHaveText('UGX 27,200');

  await tap(page, 'Choose a day and time');
  await expect(page.getByText('Choose a day and a time to see the delivery cost for it.')).toBeVisible();
  await tap(page, /^Day$/);
  await page
    .getByRole('dialog')
    .getByText(/^\w{3} \d+ \w{3}$/)
    .first()
    .click();
  await tap(page, /^Time$/);
  await page.getByRole('dialog').getByText('13:00 to 15:00').click();
  await expect(page.getByText(/^Delivery .+, 13:00 to 15:00: UGX\s8,000\./)).toBeVisible();

  await tap(page, 'Deliver to a PUDO near me');
  await expect(total).toHaveText('UGX 21,200');
  const asked = (await world.requests(QUOTES)).map(({ body }) => body);
  expect(asked).toContainEqual({
    fulfillmentType: 'DELIVERY',
    fulfillmentMode: 'PUDO_PICKUP',
    pudoStationId: 'pudo-wandegeya',
    deliveryVehiclePreference: 'AUTO',
    deliveryTiming: 'ASAP',
    deliveryService: 'STANDARD',
  });
});

test('the agent has the order brought to where they stand', async ({ page, context, openGallery, world }) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 0.3136, longitude: 32.5811 });
  await openGallery('consumer/AppStack', { world: world.url, ...CHECKOUT });
  await tap(page, 'Deliver here');
  await expect(page.getByRole('button', { name: 'Add a place' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByTestId('checkout-total')).toHaveText('UGX 24,200');
  const asked = (await world.requests(QUOTES)).map(({ body }) => body);
  expect(asked).toContainEqual(expect.objectContaining({ deliveryCoordinates: { lat: 0.3136, lng: 32.5811 } }));
});

test('a cheaper way that is found late moves no button', async ({ page, context, openGallery, world }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 2.765, longitude: 32.305 });
  await world.fillCart({ 'school-shoes-black--school-centre': 3 });
  await openGallery('consumer/AppStack', { world: world.url, ...CHECKOUT });
  await expect(page.getByTestId('checkout-total')).toHaveText('UGX 161,000');
  await world.answerLate({ method: 'GET', path: '/consumer/pudo-stations', ms: 3000, times: 2 });
  await tap(page, 'Deliver here');
  await expect(page.getByTestId('checkout-total')).toHaveText('UGX 173,000');
  const pay = page.getByRole('button', { name: 'Continue to payment' });
  await pay.scrollIntoViewIfNeeded();
  const place = await pay.boundingBox();
  const way = page.getByText('Only UGX 2,000 with "Deliver to a PUDO near me"');
  await expect(way).toBeHidden();
  await expect(way).toBeVisible();
  await page.waitForTimeout(1000);
  expect(await pay.boundingBox()).toEqual(place);
});

test('a prescription photo that arrives late leaves its customer at the payment', async ({
  page,
  openGallery,
  world,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await world.fillCart({ 'amoxicillin-15-capsules--wandegeya-pharmacy': 1 });
  await openGallery('consumer/AppStack', { world: world.url, ...CHECKOUT });
  await tap(page, 'Continue to payment');
  await world.answerLate({ method: 'POST', path: '/consumer/orders/*/prescription', ms: 4000 });
  const chooser = page.waitForEvent('filechooser');
  await tap(page, 'Add prescription photo');
  await (await chooser).setFiles('sandbox/pictures/receipt.jpg');
  await tap(page, 'MTN Mobile Money');
  const pay = page.getByRole('button', { name: /^Pay UGX/ });
  await expect(pay).toBeInViewport({ ratio: 1 });
  await page.mouse.move(180, 300);
  await page.mouse.wheel(0, 100);
  await page.waitForTimeout(1000);
  const place = await pay.boundingBox();
  await expect(page.getByText(/^Photo added/)).toBeAttached();
  await page.waitForTimeout(1000);
  expect(await pay.boundingBox()).toEqual(place);
});

test('whoever waits at the button for the position stays there, and orders nothing when there is none', async ({
  page,
  context,
  openGallery,
  world,
}) => {
  await context.grantPermissions(['geolocation']);
  await page.addInitScript(() => {
    navigator.geolocation.getCurrentPosition = (found, failed) => {
      const coords = { latitude: 0.3136, longitude: 32.5811 };
      addEventListener('found', () => found({ coords } as GeolocationPosition), { once: true });
      addEventListener('lost', () => failed?.({ code: 2 } as GeolocationPositionError), { once: true });
      document.body.dataset.asked = 'yes';
    };
  });
  const answer = async (name: string) => {
    await page.waitForFunction(() => document.body.dataset.asked);
    await page.evaluate((type) => {
      delete document.body.dataset.asked;
      dispatchEvent(new Event(type));
    }, name);
  };
  await openGallery('consumer/AppStack', { world: world.url, ...CHECKOUT });
  const pay = page.getByRole('button', { name: 'Continue to payment' });
  const waitAtButton = async () => {
    await tap(page, 'Deliver here');
    await pay.scrollIntoViewIfNeeded();
    await expect(pay).toBeDisabled();
    // The page comes to rest.
    await page.waitForTimeout(500);
  };
  await waitAtButton();
  await answer('found');
  await expect(pay).toBeEnabled();
  await page.waitForTimeout(500);
  await expect(pay).toBeInViewport();

  await waitAtButton();
  const { x = 0, y = 0 } = (await pay.boundingBox()) ?? {};
  await answer('lost');
  await page.touchscreen.tap(x + 50, y + 20);
  await expect(page.getByText(/^Could not find your location/)).toBeInViewport();
  expect(await world.requests({ method: 'POST', path: '/consumer/checkout' })).toEqual([]);
});

test('a promo code and points each lower the total at once', async ({ page, openGallery, world }) => {
  await openGallery('consumer/AppStack', { world: world.url, ...CHECKOUT });
  const total = page.getByTestId('checkout-total');
  await expect(total).toHaveText('UGX 24,200');
  await tap(page, /^More options: /);
  await page.getByLabel('Enter a promo code').fill('KARIBU');
  await tap(page, 'Apply');
  await expect(total).toHaveText('UGX 22,280');
  await expect(page.getByText('Promo discount')).toBeVisible();
  await tap(page, 'Use the most');
  await expect(total).toHaveText('UGX 19,040');
  await tap(page, 'Do not use points');
  await expect(total).toHaveText('UGX 22,280');
});

test('an item of a nearer merchant takes the place of the old one, once', async ({ page, openGallery, world }) => {
  await openGallery('consumer/AppStack', { world: world.url, ...CHECKOUT });
  await expect(page.getByText(/^Sugar 1 kg: UGX\s4,800 at a merchant already in your order/)).toBeVisible();
  await world.loseAnswer({ method: 'POST', path: '/consumer/cart/items' });
  await page.getByRole('button', { name: 'Switch to the nearer merchant' }).dblclick();
  await expect(page.getByText('2 × Sugar 1 kg')).toHaveCount(1);
  await expect(page.getByText('Same item from a nearer merchant')).toBeHidden();
  await expect(page.getByTestId('checkout-total')).toHaveText('UGX 24,200');
});

test('the merchant brings the order itself, at the price on screen', async ({ page, openGallery, world }) => {
  await world.fillCart({ 'sugar-1-kg--kasozi': 2 });
  await openGallery('consumer/AppStack', { world: world.url, ...CHECKOUT });
  await tap(page, 'Priority delivery');
  await tap(page, 'Delivered by the merchant');
  await expect(page.getByTestId('checkout-delivery')).toHaveText('UGX 3,000');
  const services = page.getByRole('button', { name: /^(Standard|Priority) delivery/ });
  for (const service of await services.all()) await expect(service).toHaveAttribute('aria-selected', 'false');
  await expect(page.getByTestId('checkout-total')).toHaveText('UGX 12,600');
  await tap(page, 'Continue to payment');
  await tap(page, 'MTN Mobile Money');
  await expect(page.getByRole('button', { name: 'Pay UGX 12,600' })).toBeVisible();
});

test('three motorcycles are three, although two stood there', async ({ page, openGallery, world }) => {
  await world.fillCart({ rolex: 2 });
  await openGallery('consumer/AppStack', { world: world.url, ...CHECKOUT });
  await tap(page, 'Change delivery options');
  await tap(page, 'Large order: use more motorcycles');
  const riders = page.getByLabel('Number of motorcycles');
  await riders.click();
  await page.keyboard.type('3');
  await expect(riders).toHaveValue('3');
  await expect.poll(async () => (await world.requests(QUOTES)).at(-1)?.body).toMatchObject({ deliveryRiderCount: 3 });
  // The second tap doesn't select the number, but puts the cursor into it.
  await riders.click();
  await page.keyboard.type('.5');
  await expect(page.getByText('Enter a whole number.')).toBeVisible();
});

test('food: the pickup points come into view, and a second tap on "Other ways to receive" chooses none', async ({
  page,
  openSignedIn,
  world,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await openSignedIn();
  await world.fillCart({ rolex: 2 });
  await shopFor(page, 'Amina Nansubuga');
  await page.getByRole('tab', { name: 'Cart' }).click();
  await page.getByTestId('cart-checkout').click();
  const ways = page.getByRole('button', { name: 'Other ways to receive' });
  await ways.hover();
  // The page has come to rest, and takes taps again.
  await page.waitForTimeout(500);
  await ways.dblclick();
  await expect(page.getByRole('button', { name: 'Hide other ways' })).toBeVisible();
  await expect(page.getByTestId('mode-DOOR')).toHaveAttribute('aria-selected', 'true');
  await page.getByTestId('mode-PUDO').click();
  await expect(page.getByText(/\d km$/).first()).toBeInViewport({ ratio: 1 });
});

test.describe('on a small phone, with the agent', () => {
  test.use({ viewport: { width: 360, height: 640 } });

  const ADDITIONS = { method: 'POST', path: '/consumer/cart/items' };
  const REMOVALS = { method: 'DELETE', path: '/consumer/cart/items' };
  const pay = (page: Page) => page.getByRole('button', { name: 'Continue to payment' });

  test.beforeEach(async ({ page, openSignedIn }) => {
    await openSignedIn();
    await shopFor(page, 'Amina Nansubuga');
    await page.getByRole('tab', { name: 'Cart' }).click();
    await page.getByTestId('cart-checkout').click();
    await expect(pay(page)).toBeEnabled();
  });

  test('an order waits until a nearer merchant has taken the place of the old one', async ({ page, world }) => {
    await world.answerLate({ ...ADDITIONS, ms: 5000 });
    await tap(page, 'Switch to the nearer merchant');
    await page.getByRole('tab', { name: 'Cart' }).click();
    await expect(page.getByTestId('cart-checkout')).toBeDisabled();
    await expect(page.getByText('Changing the merchant…')).toBeVisible();
    await expect(page.getByTestId('cart-checkout')).toBeEnabled({ timeout: 10_000 });
    expect(await world.requests(REMOVALS)).toHaveLength(1);
  });

  test('whoever leaves the shop half-way through the change leaves no item there twice', async ({ page, world }) => {
    await world.answerLate({ ...ADDITIONS, ms: 3000 });
    await tap(page, 'Switch to the nearer merchant');
    await expect.poll(() => world.requests(ADDITIONS)).toHaveLength(1);
    await tap(page, 'Back to Agent');
    await expect.poll(async () => (await world.requests(REMOVALS)).map(({ status }) => status)).toEqual([200]);
    await tap(page, 'Shop for customer');
    await page.getByRole('tab', { name: 'Cart' }).click();
    await expect(page.getByText('Sugar 1 kg', { exact: true })).toHaveCount(1);
  });
});

test('what was chosen, and for whom, is still there after the phone has ended the app', async ({
  page,
  openSignedIn,
}) => {
  await openSignedIn();
  const openCheckout = async () => {
    await shopFor(page, 'Amina Nansubuga');
    await page.getByRole('tab', { name: 'Cart' }).click();
    await page.getByTestId('cart-checkout').click();
  };
  const pickup = page.getByTestId('mode-PUDO');
  const recipient = page.getByLabel('Recipient name (optional)');
  await openCheckout();
  await pickup.click();
  await page.getByRole('button', { name: /^More options/ }).click();
  await recipient.fill('Sister Agnes');
  await page.reload();
  await openCheckout();
  await expect(pickup).toHaveAttribute('aria-selected', 'true');
  await expect(recipient).toHaveValue('Sister Agnes');
});

test('a refused order names the dish that has sold out, there and in the cart', async ({
  page,
  openSignedIn,
  world,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await world.fillCart({ kikomando: 1, rolex: 1 });
  await openSignedIn();
  await shopFor(page, 'Amina Nansubuga');
  await page.getByRole('tab', { name: 'Cart' }).click();
  await page.getByTestId('cart-checkout').click();
  const pay = page.getByRole('button', { name: 'Continue to payment' });
  await expect(pay).toBeEnabled();
  await world.changeDish({ id: 'kikomando', soldOut: true });
  await pay.click();
  const reason = page.getByText('This store has sold out.');
  await expect(reason).toBeInViewport();
  await page.getByRole('link', { name: 'Cart' }).click();
  await expect(reason).toBeInViewport();
});
