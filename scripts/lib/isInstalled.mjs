import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const packagesOf = (lockFile) => JSON.parse(readFileSync(lockFile, 'utf8')).packages;

/** Whether all of the lock file is there, whoever installed it. What is optional may be for other systems. */
export function isInstalled(root) {
  // npm writes it last, so an install that was interrupted is done again.
  const notes = join(root, 'node_modules', '.package-lock.json');
  if (!existsSync(notes)) return false;
  const installed = packagesOf(notes);
  const { '': _project, ...needed } = packagesOf(join(root, 'package-lock.json'));
  return Object.entries(needed).every(
    ([path, { version, optional }]) =>
      optional || (installed[path]?.version === version && existsSync(join(root, path))),
  );
}
