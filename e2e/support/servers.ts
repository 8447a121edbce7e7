import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { serveWeb } from '../../scripts/lib/serveWeb.mjs';

const ROOT = join(__dirname, '..', '..');

/** One platform API for all browser tests; each test opens a world of its own in it. */
function startApi(): Promise<{ url: string; close: () => void }> {
  const api = spawn(process.execPath, ['--import', 'tsx', 'sandbox/main.ts', '--port', '0'], {
    cwd: ROOT,
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  return new Promise((resolve, reject) => {
    api.once('exit', (code) => reject(new Error(`The local platform API ended with code ${code}.`)));
    api.stdout.on('data', (text) => {
      const url = /http:\/\/\S+/.exec(String(text))?.[0];
      if (url) resolve({ url, close: () => api.kill() });
    });
  });
}

/** Starts the platform API and serves the builds that `npm run test:browser` made. */
export default async function startServers() {
  const [api, app, gallery] = await Promise.all([
    startApi(),
    serveWeb(join(ROOT, 'agents', 'dist'), 0),
    serveWeb(join(ROOT, 'gallery', 'dist'), 0),
  ]);
  process.env.API_URL = api.url;
  process.env.APP_URL = app.url;
  process.env.GALLERY_URL = gallery.url;
  return () => {
    for (const server of [api, app, gallery]) server.close();
  };
}
