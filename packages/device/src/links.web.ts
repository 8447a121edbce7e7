import type { links as phone } from './links';
import { settings } from './settings';

/** No address in ".test" exists: the local platform API says what would happen there. */
function existing(address: string): string {
  const { hostname, href } = new URL(address, window.location.href);
  return hostname.endsWith('.test') ? `${settings.apiAddress}/elsewhere?address=${encodeURIComponent(href)}` : address;
}

/** The page's own address stands for the link that opened the app. */
export const links: typeof phone = {
  async open(address) {
    if (!window.open(existing(address), '_blank')) throw new Error('The browser did not open the page.');
  },
  dial: async (number) => window.location.assign(`tel:${number}`),
  opening: async () => window.location.href,
  onLink(listener) {
    const report = () => listener(window.location.href);
    window.addEventListener('hashchange', report);
    return () => window.removeEventListener('hashchange', report);
  },
};
