import { Content } from '../server/answer';
import type { Family } from '../server/Family';
import { googleChoices } from '../services/googleRoundTrip';

const STYLE = `
  :root { color-scheme: light; font: 16px/1.5 system-ui, sans-serif; color: #1f2328; background: #f4f5f7 }
  body { margin: 0; padding: 24px 16px }
  main { max-width: 440px; margin: 0 auto; background: #fff; border: 1px solid #dfe1e6; border-radius: 16px; overflow: hidden }
  header, footer { padding: 24px }
  h1 { font-size: 22px; line-height: 28px; margin: 0 0 4px }
  p { margin: 0; color: #57606a }
  a { display: block; padding: 12px 24px; min-height: 24px; color: inherit; text-decoration: none; border-top: 1px solid #ebecf0 }
  a:hover { background: #f6f8fa }
  a:focus-visible { outline: 2px solid #1a5fb4; outline-offset: -2px }
  a.person { display: flex; align-items: center; gap: 16px }
  .initial { flex: none; width: 40px; height: 40px; border-radius: 20px; background: #dbe7f5; color: #174a86; font-weight: 600; line-height: 40px; text-align: center }
  .words { min-width: 0; overflow-wrap: anywhere }
  strong, small, .email { display: block }
  strong { font-weight: 600 }
  .email, small, footer { font-size: 14px; line-height: 20px; color: #57606a }
  footer { border-top: 1px solid #ebecf0 }
  footer a { display: inline; padding: 0; border: 0; text-decoration: underline }
`;

const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };
const safe = (value: string) => value.replace(/[&<>"]/g, (sign) => ENTITIES[sign] ?? sign);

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
      return new Content(
        'text/html; charset=utf-8',
        `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Choose an account</title>
<style>${STYLE}</style>
<body>
  <main>
    <header><h1>Choose an account</h1><p>to continue to ${safe(appName)}</p></header>${rows.join('')}
    <a href="${safe(cancel)}">Cancel</a>
    <a href="${safe(failure)}">Go back with an error</a>
    <footer>Sample people of the local platform API. Codes that it sends are listed <a href="/sandbox/worlds/${world.id}/codes">here</a>.</footer>
  </main>
</body>
</html>`,
      );
    },
  },
};
