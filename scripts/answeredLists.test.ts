/*
 * Runs the generator without `--write`, so that it prints the table instead of storing it, and
 * compares the printed text with the stored file character by character.
 */
import { execFileSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

it('knows each list that the server may leave out: if not, run `npm run lists`', () => {
  const needed = execFileSync(process.execPath, [join(__dirname, 'answeredLists.mjs')], { encoding: 'utf8' });
  expect(readFileSync(join(__dirname, '../packages/ui/src/client/answeredLists.ts'), 'utf8')).toBe(needed);
});
