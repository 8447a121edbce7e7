import type { Locator } from '@playwright/test';

/** Taps Lira on the map of the whole country, which then zooms in. */
export async function tapLira(map: Locator) {
  const { width = 0, height = 0 } = (await map.boundingBox()) ?? {};
  await map.click({ position: { x: width / 2 + 28, y: height / 2 - 40 } });
}
