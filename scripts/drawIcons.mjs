// Draws the pictures of the icons, and the table by which the bundler finds them, from the app's glyph table.
import { copyFileSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import { ROOT } from './lib/root.mjs';

const SIZE = 96;
const CODE = join(ROOT, 'packages/ui/src/controls/icons');
const PICTURES = join(ROOT, 'packages/ui/assets/icons');
const LUCIDE = join(ROOT, 'node_modules/lucide-static');

const glyphs = [
  ...readFileSync(join(CODE, 'iconGlyphs.ts'), 'utf8').matchAll(
    /^ {2}'?([\w-]+)'?: \(\) => require\('lucide-react-native\/icons\/([\w-]+)'\)/gm,
  ),
].map(([, name, drawing]) => ({ name, drawing }));

mkdirSync(PICTURES, { recursive: true });
for (const { name, drawing } of glyphs) {
  const glyph = sharp(join(LUCIDE, 'icons', `${drawing}.svg`), { density: (72 * SIZE) / 24 });
  // Black in every pixel, however faint: the app replaces the colour and keeps the shape.
  await glyph
    .toColourspace('b-w')
    .png({ compressionLevel: 9 })
    .toFile(join(PICTURES, `${name}.png`));
}

copyFileSync(join(LUCIDE, 'LICENSE'), join(PICTURES, 'LICENSE'));

const wanted = new Set(['LICENSE', ...glyphs.map(({ name }) => `${name}.png`)]);
for (const file of readdirSync(PICTURES)) if (!wanted.has(file)) rmSync(join(PICTURES, file));

const entries = glyphs.map(({ name }) => {
  const key = name.includes('-') ? `'${name}'` : name;
  return `  ${key}: () => require('../../../assets/icons/${name}.png'),\n`;
});
writeFileSync(
  join(CODE, 'iconImages.ts'),
  `// Written by \`npm run icons\`.
import type { ImageRequireSource } from 'react-native';
import type { IconName } from './iconNames';

export const ICON_IMAGES: Record<IconName, () => ImageRequireSource> = {
${entries.join('')}};
`,
);
console.log(`${glyphs.length} icons drawn.`);
