// npm run build: the Android bundle, the web build, and proof that the native project can be generated.
import { join } from 'node:path';
import { checkNativeProject } from './lib/checkNativeProject.mjs';
import { checkReleaseBundles } from './lib/checkReleaseBundles.mjs';
import { ensureInstalled } from './lib/install.mjs';
import { ROOT } from './lib/root.mjs';
import { run, runAll } from './lib/run.mjs';
import { buildWeb } from './lib/webBuild.mjs';

const android = () =>
  run('expo', ['export', '--platform', 'android', '--output-dir', 'dist-android'], { cwd: join(ROOT, 'agents') });

ensureInstalled();
const built = await runAll({
  'Android bundle (agents/dist-android)': android,
  'web build (agents/dist)': () => buildWeb('agents'),
  'native Android project': checkNativeProject,
});
const ok = built && (await runAll({ 'no development sign-in in the bundles': checkReleaseBundles }));
process.exit(ok ? 0 : 1);
