/*
 * Builds complete HTML pages and wraps them in `Content`, so that a handler can return one and
 * `written` passes it on instead of turning it into JSON. Title and text are escaped here, while
 * the body is inserted as it comes.
 */
import { Content } from './answer';

/**
 * The style is part of each page, so a page needs no second request. It goes in unescaped and must
 * stay fixed text.
 */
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
  form { display: grid; gap: 12px; padding: 0 24px 24px }
  input, button { box-sizing: border-box; width: 100%; min-height: 48px; padding: 0 16px; border: 1px solid #8c959f; border-radius: 12px; font: inherit }
  button { border: 0; background: #1a5fb4; color: #fff; font-weight: 600; cursor: pointer }
  footer a { display: inline; padding: 0; border: 0; text-decoration: underline }
`;

/**
 * The signs are replaced in a single pass, so the `&` of a new entity isn't escaped again: `A &
 * "B"` becomes `A &amp; &quot;B&quot;`. The apostrophe is not among them, so attributes that hold
 * such a text need double quotes.
 */
const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/** Makes a text safe for HTML. All that doesn't stand in the code must go through here. */
export const safe = (value: string) => value.replace(/[&<>"]/g, (sign) => ENTITIES[sign] ?? sign);

/**
 * `title` and `about` take plain text; escaping them beforehand would show the entities to the
 * reader. `body` is the opposite: whoever builds it has to pass each inserted value through
 * `safe`.
 */
interface WebPage {
  title: string;
  /** What the page is about, as plain text. */
  about: string;
  /** Below the head, as HTML. */
  body?: string;
}

/** A web page for what people do outside of the apps. */
export const webPage = ({ title, about, body = '' }: WebPage) =>
  new Content(
    'text/html; charset=utf-8',
    `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${safe(title)}</title>
<style>${STYLE}</style>
<body>
  <main>
    <header><h1>${safe(title)}</h1><p>${safe(about)}</p></header>${body}
  </main>
</body>
</html>`,
  );
