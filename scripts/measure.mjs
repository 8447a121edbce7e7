// npm run measure: the start of our app against an empty app of the same framework, in Chromium.
import { readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { findChromium } from './lib/chromium.mjs';
import { CHROMIUM_FLAGS } from './lib/chromiumFlags.mjs';
import { ensureInstalled } from './lib/install.mjs';
import { ROOT } from './lib/root.mjs';
import { run } from './lib/run.mjs';
import { serveWeb } from './lib/serveWeb.mjs';

/**
 * Each app is opened this many times, and the table shows the least of each figure. Fewer rounds
 * leave less chance that one of them ran undisturbed.
 */
const ROUNDS = 12;
const APPS = { ours: join(ROOT, 'agents'), empty: join(ROOT, 'scripts', 'emptyApp') };

/**
 * Exports one app for the web and weighs the scripts that its index.html names, which are the ones
 * a browser loads first. `later` counts the others: with five scripts in the folder and two in the
 * page, it is 3.
 */
async function build(name) {
  const out = join(ROOT, '.cache', `measure-${name}`);
  // Scripts left from an earlier export could be counted in `later`. With `force`, a folder that
  // doesn't exist yet is no error.
  rmSync(out, { recursive: true, force: true });
  const args = ['export', '--platform', 'web', '--source-maps', '--output-dir', out];
  const { ok, output } = await run('expo', args, { cwd: APPS[name] });
  if (!ok) throw new Error(output);
  const html = readFileSync(join(out, 'index.html'), 'utf8');
  const scripts = [...html.matchAll(/src="(\/_expo\/[^"]+\.js)"/g)].map(([, path]) => join(out, path));
  const text = Buffer.concat(scripts.map((script) => readFileSync(script)));
  const sources = scripts.flatMap((script) => JSON.parse(readFileSync(`${script}.map`, 'utf8')).sources);
  const all = readdirSync(join(out, '_expo', 'static', 'js', 'web')).filter((file) => file.endsWith('.js'));
  return { out, sources, later: all.length - scripts.length, size: text.length, packed: gzipSync(text).length };
}

async function open(browser, url) {
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  // Runs ahead of the page's own scripts, so no text can appear unseen. It watches the whole
  // document, as `root` doesn't exist yet at that time.
  await page.addInitScript(() => {
    new MutationObserver((_, observer) => {
      if (!document.getElementById('root')?.textContent) return;
      observer.disconnect();
      requestAnimationFrame(() => {
        window.firstText = performance.now();
      });
    }).observe(document, { childList: true, subtree: true });
  });
  // The slowdown is set before `goto`, so that it holds for the whole start.
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 }); // a cheap phone is about that much slower
  await page.goto(url);
  await page.waitForFunction(() => window.firstText > 0);
  const firstText = await page.evaluate(() => window.firstText);
  // Without this, the figure would also count garbage that merely waits to be collected.
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  await page.close();
  return { firstText, memory: usedSize };
}

/** Stops the page with its first text, and adds up the code that ran until then. */
async function codeBeforeFirstText(browser, url) {
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  await page.addInitScript(() => {
    new MutationObserver((_, observer) => {
      if (!document.getElementById('root')?.textContent) return;
      observer.disconnect();
      // biome-ignore lint/suspicious/noDebugger: the measurement waits for it
      debugger;
    }).observe(document, { childList: true, subtree: true });
  });
  const session = await page.context().newCDPSession(page);
  // While the debugger is off, the page runs past its `debugger` statement and `Debugger.paused`
  // never comes.
  await session.send('Debugger.enable');
  await session.send('Profiler.enable');
  // `detailed` reports blocks within functions too, so a branch not taken doesn't count as run. It
  // starts before `goto` to catch the first script.
  await session.send('Profiler.startPreciseCoverage', { callCount: true, detailed: true });
  const firstText = new Promise((resolve) => session.once('Debugger.paused', resolve));
  // Waits only until the navigation is committed: the page halts at its first text, perhaps before
  // its load event, and waiting for that event could then hang.
  await page.goto(url, { waitUntil: 'commit' });
  await firstText;
  const { result } = await session.send('Profiler.takePreciseCoverage');
  await session.send('Debugger.resume');
  await page.close();
  return result.filter((script) => script.url.endsWith('.js')).reduce((sum, script) => sum + codeThatRan(script), 0);
}

/** Each range tells whether its code ran; those inside it tell it more exactly for their own part. */
function codeThatRan({ functions }) {
  const ranges = functions.flatMap((one) => one.ranges);
  const edges = ranges.flatMap(({ startOffset, endOffset, count }) => {
    const length = endOffset - startOffset;
    return [
      { at: startOffset, length, count, opens: true },
      { at: endOffset, length, count, opens: false },
    ];
  });
  // Keeps the ranges nested where edges meet: closings come before openings, the longer range
  // opens first and the shorter closes first. So each closing edge pops its own range from
  // `around`.
  edges.sort((a, b) => a.at - b.at || a.opens - b.opens || (a.opens ? b.length - a.length : a.length - b.length));
  const around = [];
  let ran = 0;
  let last = 0;
  for (const { at, count, opens } of edges) {
    // The innermost open range decides. With 0–100 run once and 20–50 within it never run, the
    // steps add 20, 0 and 50: 70 ran. Outside all ranges, `undefined > 0` is false.
    if (around.at(-1) > 0) ran += at - last;
    if (opens) around.push(count);
    else around.pop();
    last = at;
  }
  return ran;
}

/** The least figure comes closest: other work on the machine only ever adds to it. */
const least = (values) => Math.min(...values);

ensureInstalled();
const executablePath = await findChromium();
/**
 * Imported only here, since a static import would be resolved before `ensureInstalled` runs.
 */
const { chromium } = await import('@playwright/test');
const [ours, empty] = [await build('ours'), await build('empty')];
const servers = [await serveWeb(ours.out, 0), await serveWeb(empty.out, 0)];
const browser = await chromium.launch({ executablePath, args: CHROMIUM_FLAGS });
const seen = [[], []];
// The apps take turns within a round, so that a slow spell of the machine doesn't fall on one of
// them alone.
for (let round = 0; round < ROUNDS; round++) {
  for (const [index, server] of servers.entries()) seen[index].push(await open(browser, server.url));
}
const ran = [];
for (const { url } of servers) ran.push(await codeBeforeFirstText(browser, url));
await browser.close();
for (const server of servers) server.close();

const row = (name, a, b, unit) =>
  console.log(
    `${name.padEnd(28)} ${a.toFixed(0).padStart(7)} ${b.toFixed(0).padStart(7)} ${unit.padEnd(3)} ${(a / b).toFixed(2)} ×`,
  );
/**
 * Each figure is picked by itself, so the least time and the least memory may come from different
 * rounds.
 */
const pick = (index, key) => least(seen[index].map((one) => one[key]));
console.log(`${' '.repeat(28)}    ours   empty     ratio`);
row('first scripts', ours.size / 1024, empty.size / 1024, 'KB');
row('first scripts, compressed', ours.packed / 1024, empty.packed / 1024, 'KB');
row('ran before the first text', ran[0] / 1024, ran[1] / 1024, 'KB');
row('first text (4 × slowed)', pick(0, 'firstText'), pick(1, 'firstText'), 'ms');
row('memory after the start', pick(0, 'memory') / 1024, pick(1, 'memory') / 1024, 'KB');
console.log(`scripts loaded on first use: ${ours.later}`);

/**
 * Matches paths in the source maps, such as `../consumer/src/cart/Cart.tsx`. A hit among the first
 * scripts makes the command fail, after the table is printed.
 */
const LATER = /\/((consumer|merchants)\/src|catalogue\/thumbnails|catalogue-thumbnails)\//;
const early = ours.sources.filter((source) => LATER.test(source));
if (early.length > 0) {
  console.error(
    `In the first scripts, though they belong to feature sets that load on first use:\n${early.join('\n')}`,
  );
  process.exitCode = 1;
}
