import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { run } from './run.mjs';

/** Chromium without windows. The whole browser loads two hidden pages of its own for each test, and takes twice the time. */
const SHELL = 'chromium-headless-shell';
const BROWSERS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const MAC_AND_WINDOWS = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe',
];

function onPath(names) {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(existsSync);
}

const wholeBrowser = () => onPath(BROWSERS) ?? MAC_AND_WINDOWS.find(existsSync);

function mayInstallDebianPackages() {
  try {
    accessSync('/usr/bin/apt-get', constants.X_OK);
    return process.getuid?.() === 0;
  } catch {
    return false;
  }
}

/** Waits while another program installs something, but not for a network that is closed. */
const APT = ['-o', 'Acquire::Retries=1', '-o', 'Acquire::http::Timeout=20', '-o', 'DPkg::Lock::Timeout=60'];

async function installDebianPackage(name) {
  console.log(`Installing Debian's ${name} for the browser tests …`);
  const env = { DEBIAN_FRONTEND: 'noninteractive' };
  await run('apt-get', [...APT, 'update'], { env });
  const { ok, output } = await run('apt-get', [...APT, 'install', '-y', '--no-install-recommends', name], { env });
  if (!ok) console.log(output.trim().split('\n').at(-1));
}

/**
 * The path of Chromium's headless shell, which is installed if possible. Otherwise any Chromium, Chrome or Edge will
 * do; without one, this says what to install and ends the program.
 */
export async function findChromium() {
  const named = process.env.CHROMIUM_PATH;
  if (named && !existsSync(named)) {
    console.error(`CHROMIUM_PATH names ${named}, and there is no such file.`);
    process.exit(1);
  }
  if (named) return named;
  const mayInstall = mayInstallDebianPackages();
  if (!onPath([SHELL]) && mayInstall) await installDebianPackage(SHELL);
  const found = onPath([SHELL]) ?? wholeBrowser();
  if (found) return found;
  if (mayInstall) await installDebianPackage('chromium');
  const installed = wholeBrowser();
  if (installed) return installed;
  console.error('The browser tests need Chromium, Chrome or Edge: install one, or name its path in CHROMIUM_PATH.');
  process.exit(1);
}
