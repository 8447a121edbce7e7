import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { ROOT } from './root.mjs';

/** This call signs in by a phone number alone, so only development builds may hold it. */
const DEVELOPMENT_ONLY = '/auth/dev-login';

const bundlesIn = (folder) =>
  readdirSync(folder, { recursive: true })
    .filter((name) => /\.(js|hbc)$/.test(name))
    .map((name) => join(folder, name));

/** Searches what `npm run build` has built for phones and for browsers. */
export async function checkReleaseBundles() {
  const problems = ['dist', 'dist-android'].flatMap((name) => {
    const bundles = bundlesIn(join(ROOT, 'agents', name));
    if (bundles.length === 0) return `agents/${name} holds no bundle.`;
    return bundles
      .filter((file) => readFileSync(file).includes(DEVELOPMENT_ONLY))
      .map((file) => `${file} holds ${DEVELOPMENT_ONLY}.`);
  });
  return { ok: problems.length === 0, output: problems.join('\n'), seconds: 0 };
}
