// Draws the four pictures of the README from the running app, with sample data and a clock that stands still.
// Run again, it changes only what looks different: npm run pictures
import { mkdirSync, readdirSync } from 'node:fs';
import { join, parse } from 'node:path';
import sharp from 'sharp';
import { findChromium } from './lib/chromium.mjs';
import { ensureInstalled } from './lib/install.mjs';
import { ROOT } from './lib/root.mjs';
import { run, runAll } from './lib/run.mjs';
import { buildWeb } from './lib/webBuild.mjs';

const WIDTH = 618; // one and a half times the phone's: sharp on most screens, and small
const PICTURES = join(ROOT, '.cache', 'pictures');
const TARGET = join(ROOT, 'docs', 'pictures');

ensureInstalled();
const env = {
  CHROMIUM_PATH: await findChromium(),
  PICTURES,
  FIXED_TIME: '2026-05-05T10:20:00+03:00',
  // The pictures show the app alone. Without an address, the gallery would have to be built, too.
  GALLERY_URL: 'about:blank',
};
const args = ['test', '--config', 'e2e/pictures.config.ts'];
const isDrawn =
  (await runAll({ 'web build of the app': () => buildWeb('agents') })) &&
  (await runAll({ 'pictures of the main road': () => run('playwright', args, { env }) }));
if (!isDrawn) process.exit(1);

mkdirSync(TARGET, { recursive: true });
for (const file of readdirSync(PICTURES)) {
  const picture = sharp(join(PICTURES, file)).resize({ width: WIDTH }).webp({ quality: 80, effort: 6 });
  await picture.toFile(join(TARGET, `${parse(file).name}.webp`));
}
