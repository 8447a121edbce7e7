// npm test: every check. npm run test:unit and npm run test:browser: one half; both take file names.
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { findChromium } from './lib/chromium.mjs';
import { ensureInstalled } from './lib/install.mjs';
import { ROOT } from './lib/root.mjs';
import { run, runAll } from './lib/run.mjs';
import { buildWeb } from './lib/webBuild.mjs';

/**
 * `unit a.test.ts` gives the half `unit` and one file. With no argument, `half` is undefined, and
 * both halves run.
 */
const [half, ...files] = process.argv.slice(2);
const unit = half !== 'browser';
const browser = half !== 'unit';
const report = (name) => join(ROOT, '.cache', `${name}.json`);

ensureInstalled();
mkdirSync(join(ROOT, '.cache'), { recursive: true });
// A report left from an earlier run would be added to the counts, even if its half doesn't run
// this time.
for (const name of ['jest', 'browser']) rmSync(report(name), { force: true });
const chromium = browser && (await findChromium());

const checks = {};
// With file names given, only tests run: these checks look at the whole project.
if (unit && files.length === 0) {
  checks.types = () => run('tsc', ['--noEmit']);
  checks.lint = () => run('biome', ['check', '--error-on-warnings', '.']);
  checks['unused code'] = () => run('knip', []);
}
if (unit) {
  checks['unit and component tests'] = () =>
    run('jest', ['--json', `--outputFile=${report('jest')}`, ...files], { live: files.length > 0 });
}
if (browser) {
  // What a development server serves needs no build.
  if (!process.env.APP_URL) checks['web build of the app'] = () => buildWeb('agents');
  if (!process.env.GALLERY_URL) checks['web build of the gallery'] = () => buildWeb('gallery');
}
let ok = await runAll(checks);

// The browser tests wait for all other checks, since they need the web builds; one failure above
// skips them.
if (browser && ok) {
  const args = ['test', '--config', 'e2e/playwright.config.ts', ...files];
  const env = { CHROMIUM_PATH: chromium, BROWSER_REPORT: report('browser') };
  ok = await runAll({ 'browser tests': () => run('playwright', args, { env, live: true }) });
}

const counts = { passed: 0, failed: 0 };
const add = (name, read) => {
  try {
    // Both figures are read before either count changes, so a missing or broken report adds
    // nothing.
    const [passed, failed] = read(JSON.parse(readFileSync(report(name), 'utf8')));
    counts.passed += passed;
    counts.failed += failed;
  } catch {
    // This half did not run.
  }
};
// A test file that crashes before its tests run has no failed tests to count, so it counts as one
// failure itself.
add('jest', ({ numPassedTests, numFailedTests, numRuntimeErrorTestSuites }) => [
  numPassedTests,
  numFailedTests + numRuntimeErrorTestSuites,
]);
// Flaky tests failed at first but passed when repeated, so they count as passed.
add('browser', ({ stats }) => [stats.expected + stats.flaky, stats.unexpected]);

console.log(`\n${counts.passed} passed, ${counts.failed} failed`);
if (ok && counts.passed === 0) console.error('No test ran.');
// A run in which nothing passed fails too, so that a mistyped file name can't look like success.
process.exit(ok && counts.passed > 0 ? 0 : 1);
