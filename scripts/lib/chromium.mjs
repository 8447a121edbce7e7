import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { run } from './run.mjs';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const MAC = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

/** Chromium without calls home, which a closed network would refuse one by one. */
export const CHROMIUM_FLAGS = [
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  '--no-first-run',
];

function onThisMachine() {
  const places = (process.env.PATH ?? '').split(delimiter).flatMap((dir) => NAMES.map((name) => join(dir, name)));
  return [...places, ...MAC].find(existsSync);
}

function mayInstallDebianPackages() {
  try {
    accessSync('/usr/bin/apt-get', constants.X_OK);
    return process.getuid?.() === 0;
  } catch {
    return false;
  }
}

/** The path of Chromium; installs Debian's package where that is possible, else says what to install and ends. */
export async function findChromium() {
  const named = process.env.CHROMIUM_PATH;
  if (named && !existsSync(named)) {
    console.error(`CHROMIUM_PATH names ${named}, and there is no such file.`);
    process.exit(1);
  }
  const found = named || onThisMachine();
  if (found) return found;
  if (mayInstallDebianPackages()) {
    console.log("Installing Debian's Chromium for the browser tests …");
    await run('apt-get', ['update']);
    await run('apt-get', ['install', '-y', '--no-install-recommends', 'chromium'], {
      env: { DEBIAN_FRONTEND: 'noninteractive' },
    });
    const installed = onThisMachine();
    if (installed) return installed;
  }
  console.error('The browser tests need Chromium or Chrome: install one, or name its path in CHROMIUM_PATH.');
  process.exit(1);
}
