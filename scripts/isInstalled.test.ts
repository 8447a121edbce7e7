/*
 * Tries `isInstalled` on a temporary folder: each case writes a lock file and npm's notes, makes
 * the folders of the installed packages, and compares the answer.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { isInstalled } from './lib/isInstalled.mjs';

const root = mkdtempSync(join(tmpdir(), 'installed-'));
afterAll(() => rmSync(root, { recursive: true }));

const LIBRARY = { 'node_modules/react': { version: '19.2.3' } };
const OUR_OWN = { 'node_modules/@marevo/ui': { resolved: 'packages/ui', link: true } };
/**
 * Stands in the lock file but in no case's installed packages, so the first case holds only if
 * optional ones are skipped.
 */
const FOR_A_MAC = { 'node_modules/fsevents': { version: '2.3.3', optional: true } };

const write = (path: string, packages: object) => writeFileSync(join(root, path), JSON.stringify({ packages }));

it.each([
  ['all but what other systems need', { ...LIBRARY, ...OUR_OWN }, true],
  ['an older version', { ...OUR_OWN, 'node_modules/react': { version: '19.2.2' } }, false],
  ['no link to a new package of ours', LIBRARY, false],
])('knows whether all is there: %s', (_, installed, isAll) => {
  write('package-lock.json', { '': { version: '1.0.0' }, ...LIBRARY, ...OUR_OWN, ...FOR_A_MAC });
  rmSync(join(root, 'node_modules'), { recursive: true, force: true });
  for (const path of Object.keys(installed)) mkdirSync(join(root, path), { recursive: true });
  write('node_modules/.package-lock.json', installed);
  expect(isInstalled(root)).toBe(isAll);
  // npm was stopped while it wrote its notes.
  writeFileSync(join(root, 'node_modules/.package-lock.json'), '{"packages":{"node_mod');
  expect(isInstalled(root)).toBe(false);
});
