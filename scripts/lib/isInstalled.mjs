import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const packagesOf = (lockFile) => JSON.parse(readFileSync(lockFile, 'utf8')).packages;

/**
 * The packages that npm has noted as installed. It writes its notes last: after an install that was interrupted, they
 * are missing or torn.
 */
function packagesNoted(root) {
  try {
    return packagesOf(join(root, 'node_modules', '.package-lock.json'));
  } catch {
    return {};
  }
}

/**
 * Whether all packages of the lock file are there, whichever program installed them. Optional ones may be for other
 * systems.
 */
export function isInstalled(root) {
  const installed = packagesNoted(root);
  const { '': _project, ...needed } = packagesOf(join(root, 'package-lock.json'));
  return Object.entries(needed).every(
    ([path, { version, optional }]) =>
      optional || (installed[path]?.version === version && existsSync(join(root, path))),
  );
}
