// Draws the pictures of the categories, and the table by which the bundler finds them.
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { drawPicture } from './lib/drawPicture.mjs';
import { ROOT } from './lib/root.mjs';
import { THUMBNAILS } from './thumbnails.mjs';

const PICTURES = join(ROOT, 'packages/ui/assets/catalogue-thumbnails');
const TABLE = join(ROOT, 'packages/ui/src/catalogue/thumbnails/thumbnailPictures.ts');

mkdirSync(PICTURES, { recursive: true });
const slugs = [];
for (const [ground, categories] of Object.entries(THUMBNAILS)) {
  const drawn = Object.entries(categories).map(async ([slug, emoji]) => {
    writeFileSync(join(PICTURES, `${slug}.jpg`), await drawPicture(emoji, ground));
    return slug;
  });
  slugs.push(...(await Promise.all(drawn)));
}

const wanted = new Set(['LICENSE', ...slugs.map((slug) => `${slug}.jpg`)]);
for (const file of readdirSync(PICTURES)) if (!wanted.has(file)) rmSync(join(PICTURES, file));

const entries = slugs.sort().map((slug) => {
  const key = slug.includes('-') ? `'${slug}'` : slug;
  const picture = `require('../../../assets/catalogue-thumbnails/${slug}.jpg'),`;
  const line = `  ${key}: () => ${picture}`;
  return line.length > 120 ? `  ${key}: () =>\n    ${picture}\n` : `${line}\n`;
});
writeFileSync(
  TABLE,
  `// Written by \`npm run thumbnails\`.
import type { ImageRequireSource } from 'react-native';

/** Each picture is brought in when it is first drawn. */
export const THUMBNAIL_PICTURES: Record<string, () => ImageRequireSource> = {
${entries.join('')}};
`,
);
console.log(`${slugs.length} thumbnails drawn.`);
