import { spawnSync } from 'node:child_process';
import { isInstalled } from './isInstalled.mjs';
import { ROOT } from './root.mjs';

/** Installs from the lock file, unless all of it is installed already. */
export function ensureInstalled() {
  if (isInstalled(ROOT)) return;
  console.log('Installing the libraries of the lock file …');
  const { status } = spawnSync('npm ci --no-audit --no-fund --loglevel=error', {
    cwd: ROOT,
    stdio: 'inherit',
    shell: true, // npm is no program on Windows
  });
  if (status !== 0) {
    console.error('The libraries could not be installed. Check the connection and run the command again.');
    process.exit(1);
  }
}
