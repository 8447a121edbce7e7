import { links } from '@marevo/device';

/**
 * Opens a file in the browser, and ends once that has had time to come to the front: until then the page still takes
 * taps, and a second one would open the file twice.
 */
export async function openDocument(address: string): Promise<void> {
  await links.open(address);
  await new Promise((resolve) => setTimeout(resolve, BROWSER_COMES_MS));
}

const BROWSER_COMES_MS = 800;
