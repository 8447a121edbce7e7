// Draws the pictures of categories, marketplaces, property, goods and trade units, and the tables by which they are found.
import { copyFileSync, mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { drawPicture, drawSvg } from './lib/drawPicture.mjs';
import { ROOT } from './lib/root.mjs';
import { PICTURE_SETS } from './pictureSets.mjs';
import { TRADE_UNIT_PICTURES } from './tradeUnitPictures.mjs';

const LICENSE = join(ROOT, 'scripts/lib/emojiLicense.txt');

/**
 * Draws one set into its folder and returns the sorted names, from which `tableText` makes its
 * rows. All grounds share that folder, so if a name stood under two grounds, the later picture
 * would replace the earlier.
 */
async function draw({ pictures, folder, type, scale }) {
  const target = join(ROOT, folder);
  mkdirSync(target, { recursive: true });
  copyFileSync(LICENSE, join(target, 'LICENSE'));
  const names = [];
  for (const [ground, entries] of Object.entries(pictures)) {
    // The pictures of one ground are drawn side by side; the next ground waits until they are
    // done.
    const drawn = Object.entries(entries).map(async ([name, emoji]) => {
      writeFileSync(join(target, `${name}.${type}`), await drawPicture(emoji, { ground, type, scale }));
      return name;
    });
    names.push(...(await Promise.all(drawn)));
  }
  // Removes what the set no longer names, such as the picture of a renamed entry. The folder must
  // therefore hold nothing but these pictures and the license.
  const wanted = new Set(['LICENSE', ...names.map((name) => `${name}.${type}`)]);
  for (const file of readdirSync(target)) if (!wanted.has(file)) rmSync(join(target, file));
  return names.sort();
}

/** The file that names each picture to the bundler. */
function tableText(names, { folder, type, table }) {
  // The way from the table up to `packages/ui`, then down to the pictures. A table at
  // `packages/ui/src/trade/a.ts` has five parts, which gives two steps up. Both table and folder
  // must lie in `packages/ui`.
  const path = `${'../'.repeat(table.file.split('/').length - 3)}${folder.replace('packages/ui/', '')}`;
  const entries = names.map((name) => {
    const key = table.keyOf?.(name) ?? name;
    const start = `  ${key.includes('-') ? `'${key}'` : key}: () =>`;
    const picture = `require('${path}/${name}.${type}'),`;
    // The space between the two counts as well: 119 characters make a line of 120, which still
    // fits, and from 120 on the picture moves to a line of its own.
    return `${start}${start.length + picture.length >= 120 ? '\n    ' : ' '}${picture}\n`;
  });
  return `// Written by \`npm run thumbnails\`.
import type { ImageRequireSource } from 'react-native';

/** Each picture is brought in when it is first drawn. */
export const ${table.name}: Record<string, () => ImageRequireSource> = {
${entries.join('')}};
`;
}

for (const set of PICTURE_SETS) {
  const names = await draw(set);
  if (set.table) writeFileSync(join(ROOT, set.table.file), tableText(names, set));
  console.log(`${set.folder}: ${names.length} pictures drawn.`);
}

/** These pictures are so small that they stand in the code. */
async function writeTradeUnits() {
  const drawn = Object.entries(TRADE_UNIT_PICTURES).map(async ([unit, drawing]) => {
    const picture = await drawSvg(drawing, { width: 200, height: 152 });
    // The formatter leaves what follows a short name on its line, however long it is.
    return `  ${unit}:${unit.length < 5 ? ' ' : '\n    '}'data:image/png;base64,${picture.toString('base64')}',\n`;
  });
  // `Promise.all` keeps the order of the entries, whichever drawing is finished first, so the
  // table follows the order of `TRADE_UNIT_PICTURES`.
  const text = `// Written by \`npm run thumbnails\`.
import type { TradeUnit } from './tradeUnits';

/** The picture of each unit, in the order in which they are offered. */
export const TRADE_UNIT_IMAGES: Record<TradeUnit, string> = {
${(await Promise.all(drawn)).join('')}};
`;
  writeFileSync(join(ROOT, 'packages/ui/src/trade/tradeUnitImages.ts'), text);
  console.log(`packages/ui/src/trade: ${drawn.length} pictures drawn.`);
}

await writeTradeUnits();
