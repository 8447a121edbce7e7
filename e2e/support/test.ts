import { test as base, type Page } from '@playwright/test';
import { tapLikePeople } from './tapLikePeople';
import { BUILT_IN_API, World } from './World';

export { expect } from '@playwright/test';

interface Options {
  /** The start state of the test's world, such as "new person". */
  situation: string;
}

interface Fixtures {
  world: World;
  /** Opens the app, its calls led into the test's own world. */
  openApp: () => Promise<void>;
  /** Opens the app with the situation's first person signed in already. */
  openSignedIn: () => Promise<void>;
  /** Opens a page of the gallery, such as "controls/Table". */
  openGallery: (page: string, query?: Record<string, string>) => Promise<void>;
}

const leadTo = (address: string, page: Page) =>
  page
    .context()
    .route(`${BUILT_IN_API}/**`, (route) =>
      route.continue({ url: route.request().url().replace(BUILT_IN_API, address) }),
    );

export const test = base.extend<Fixtures & Options>({
  situation: ['agent', { option: true }],
  world: async ({ situation }, use) => {
    const world = await World.open(situation);
    await use(world);
    await world.close();
  },
  page: async ({ page }, use) => {
    tapLikePeople(page);
    await use(page);
  },
  openApp: async ({ page, world }, use) => {
    await leadTo(world.url, page);
    await use(async () => void (await page.goto(`${process.env.APP_URL}/`)));
  },
  openSignedIn: async ({ page, world, openApp }, use) => {
    await use(async () => {
      const session = JSON.stringify(await world.signIn());
      await page.addInitScript((text) => {
        // Only at the first start: after a sign-out the app must stay signed out.
        if (!sessionStorage.length) sessionStorage.setItem('secure:marevo.agents.session', text);
      }, session);
      await openApp();
    });
  },
  openGallery: async ({ page }, use) => {
    // Pages whose address names no world open one of their own.
    await leadTo(String(process.env.API_URL), page);
    await use(async (name, query = {}) => {
      await page.goto(`${process.env.GALLERY_URL}/?${new URLSearchParams({ page: name, ...query })}`);
    });
  },
});
