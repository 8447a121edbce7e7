// npm start: the local platform API with sample data, the app and the gallery in the browser. Ctrl-C ends all.
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { ensureInstalled } from './lib/install.mjs';
import { ROOT } from './lib/root.mjs';
import { runAll } from './lib/run.mjs';
import { serveWeb } from './lib/serveWeb.mjs';
import { buildWeb } from './lib/webBuild.mjs';

const PORTS = { api: 4010, app: 8081, gallery: 8082 };

function giveUp(message) {
  console.error(message);
  process.exit(1);
}

/**
 * Finds out by listening on the port itself. It answers true only once the probe has closed, so
 * the real server can take the port at once. Any error counts as taken.
 */
function isFree(port) {
  return new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, '127.0.0.1', () => probe.close(() => resolve(true)));
  });
}

async function startApi() {
  const args = ['--import', 'tsx', join(ROOT, 'sandbox', 'main.ts'), '--port', String(PORTS.api)];
  const api = spawn(process.execPath, args, { cwd: ROOT, stdio: ['ignore', 'ignore', 'inherit'] });
  // A child process can outlive its parent, so each way out through `process.exit`, `giveUp`
  // included, also ends the API.
  process.on('exit', () => api.kill());
  // The API's end ends the command, with the same code. The code is null if a signal ended the
  // API, which then gives 1.
  api.on('exit', (code) => process.exit(code ?? 1));
  const url = `http://127.0.0.1:${PORTS.api}`;
  // The first start of the API compiles hundreds of files, which takes minutes on some machines. If it fails, it ends
  // this command.
  for (;;) {
    // Until the API listens, `fetch` rejects. That becomes `undefined` and, like an answer that
    // isn't ok, leads to another try after 100 ms.
    const answer = await fetch(`${url}/health`).catch(() => undefined);
    if (answer?.ok) return url;
    await pause(100);
  }
}

// Checked before anything starts: otherwise a program already on the API's port could answer
// `/health` in its place.
for (const port of Object.values(PORTS)) {
  if (await isFree(port)) continue;
  giveUp(`Port ${port} is taken, perhaps by another "npm start". End that program and try again.`);
}
ensureInstalled();
// A signal's default action would end the process without its `exit` handlers, and so without
// `api.kill()`.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(0));
console.log('Starting the local platform API …');
const api = await startApi();
console.log('Building the app and the gallery (the first time, this may take some minutes) …');
const built = await runAll({ app: () => buildWeb('agents'), gallery: () => buildWeb('gallery') });
if (!built) giveUp('The build failed; the reason stands above.');
const app = await serveWeb(join(ROOT, 'agents', 'dist'), PORTS.app);
const gallery = await serveWeb(join(ROOT, 'gallery', 'dist'), PORTS.gallery);

console.log(`
  Open       ${app.url}, in a window as narrow as a phone
  Sign in    "Continue with Google", then Grace Nakato: a sample page, not Google's
  Try first  Customers, Amina Nansubuga, "Shop for customer", search for "rice", add it to her cart
             and pay for all of it: no money moves, and the payment approves itself in some seconds
  Then       ${gallery.url}, the apps of customers, shops and partners
  Stop       Ctrl-C

Codes that the app asks for: ${api}/sandbox/worlds/demo/codes
PINs and all else: docs/sandbox.md`);
