/*
 * Compares the files in the folder of each set with the names in the set, so that a missing
 * picture fails as well as a left-over one.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { PICTURE_SETS } from './pictureSets.mjs';

it.each(PICTURE_SETS)('has drawn all pictures of $folder: if not, run `npm run thumbnails`', (set) => {
  const names = Object.values<object>(set.pictures).flatMap((pictures) => Object.keys(pictures));
  const files = readdirSync(join(__dirname, '..', set.folder));
  expect(files.filter((file) => file !== 'LICENSE')).toEqual(names.map((name) => `${name}.${set.type}`).sort());
});
