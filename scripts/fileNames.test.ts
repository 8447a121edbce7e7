import { execFileSync } from 'node:child_process';
import { join } from 'node:path';

/** Some disks, such as a Mac's, take two names for the same if they differ only in capitals. */
it('names no two files apart by a capital letter alone', () => {
  const root = join(__dirname, '..');
  const files = execFileSync('git', ['ls-files', '-co', '--exclude-standard'], { cwd: root, encoding: 'utf8' });
  const names = new Map<string, string[]>();
  for (const path of files.trim().split('\n')) {
    // An import names the file without its ending.
    const name = path.toLowerCase().replace(/\.tsx?$/, '');
    names.set(name, [...(names.get(name) ?? []), path]);
  }
  expect([...names.values()].filter(({ length }) => length > 1)).toEqual([]);
});
