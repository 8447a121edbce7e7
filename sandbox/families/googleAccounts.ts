import type { Family } from '../server/Family';
import { safe, webPage } from '../server/webPage';
import { googleChoices } from '../services/googleRoundTrip';

/** The page that stands in for Google's own: one link for each person and each way it can end. */
export const family: Family = {
  base: '/google-accounts',
  open: {
    'GET /:browserToken': ({ world, params }) => {
      const { appName, people, cancel, failure } = googleChoices(world, params.browserToken);
      const rows = people.map(
        ({ person: { name, email, hint }, address }) => `
    <a class="person" href="${safe(address)}">
      <span class="initial" aria-hidden="true">${safe(name.slice(0, 1))}</span>
      <span class="words"><strong>${safe(name)}</strong><span class="email">${safe(email)}</span><small>${safe(hint)}</small></span>
    </a>`,
      );
      return webPage({
        title: 'Choose an account',
        about: `to continue to ${appName}`,
        body: `${rows.join('')}
    <a href="${safe(cancel)}">Cancel</a>
    <a href="${safe(failure)}">Go back with an error</a>
    <footer>Sample people of the local platform API. Codes that it sends are listed <a href="/sandbox/worlds/${world.id}/codes">here</a>.</footer>`,
      });
    },
  },
};
