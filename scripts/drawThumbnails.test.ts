import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { THUMBNAILS } from './thumbnails.mjs';

it('has drawn the picture of every category in the table: if not, run `npm run thumbnails`', () => {
  const slugs = Object.values(THUMBNAILS).flatMap((categories) => Object.keys(categories));
  const files = readdirSync(join(__dirname, '../packages/ui/assets/catalogue-thumbnails'));
  expect(files.filter((file) => file !== 'LICENSE')).toEqual(slugs.map((slug) => `${slug}.jpg`).sort());
});
