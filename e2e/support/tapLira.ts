import type { Locator } from '@playwright/test';

/** Lira stands here on the map of the whole country, which a tap brings closer. */
export async function tapLira(map: Locator) {
  const { width = 0, height = 0 } = (await map.boundingBox()) ?? {};
  await map.click({ position: { x: width / 2 + 28, y: height / 2 - 40 } });
}
