import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { ROOT } from './root.mjs';
import { run } from './run.mjs';

/** Everything that can change a web build: the files that git knows or would take, and the build settings. */
async function fingerprint() {
  const { ok, output } = await run('git', ['ls-files', '-z', '--cached', '--others', '--exclude-standard']);
  if (!ok) return undefined; // a copy without git: no telling what changed
  const hash = createHash('sha256');
  for (const file of output.split('\0').filter((name) => name && !/^(docs|e2e|sandbox)\/|\.test\.tsx?$/.test(name))) {
    const path = join(ROOT, file);
    if (existsSync(path)) hash.update(file).update(readFileSync(path));
  }
  for (const key of Object.keys(process.env)
    .filter((name) => name.startsWith('EXPO_PUBLIC_'))
    .sort()) {
    hash.update(`${key}=${process.env[key]}`);
  }
  return hash.digest('hex');
}

/** Builds the web form of `agents` or `gallery` into its `dist` folder, unless nothing changed since the last build. */
export async function buildWeb(project) {
  const cwd = join(ROOT, project);
  const mark = join(cwd, 'dist', '.fingerprint');
  const print = await fingerprint();
  if (print && existsSync(mark) && readFileSync(mark, 'utf8') === print) return { ok: true, output: '', seconds: 0 };
  const result = await run('expo', ['export', '--platform', 'web', '--output-dir', 'dist'], { cwd });
  if (result.ok && print) writeFileSync(mark, print);
  return result;
}
