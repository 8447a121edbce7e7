import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { safe, webPage } from '../server/webPage';

const PAGES = [
  {
    at: /^https:\/\/([^/]+\.)?cards\./,
    title: 'Card payment',
    about:
      'Here the card provider would ask for the card. Nobody needs one on the local platform: go back to the app, where the payment goes through within a minute. If it still waits then, tap “Check payment”.',
  },
  { at: /\/terms$/, title: 'Terms', about: 'Here people would read the terms of Marevo.' },
  { at: /\/privacy$/, title: 'Privacy', about: 'Here people would read what Marevo does with their data.' },
  { at: /download|\.apk$/, title: 'Download', about: 'Here the phone would fetch the newest app.' },
];

const ANY = { title: 'A page of Marevo', about: 'It stands outside of the apps, and the local platform has none.' };

/** Nothing answers at the sample addresses in ".test": this page says what would happen there. */
export const family: Family = {
  base: '/elsewhere',
  open: {
    'GET /': ({ query }) => {
      const address = text(query.address);
      const page = PAGES.find(({ at }) => at.test(address.replace(/[?#].*/, ''))) ?? ANY;
      return webPage({ ...page, body: `\n    <footer>${safe(address)}</footer>` });
    },
  },
};
