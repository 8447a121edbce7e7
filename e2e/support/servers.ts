import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { serveWeb } from '../../scripts/lib/serveWeb.mjs';

const ROOT = join(__dirname, '..', '..');

interface Server {
  url: string;
  close: () => void;
}

/** One platform API for all browser tests; each test opens a world of its own in it. */
function startApi(): Promise<Server> {
  const clock = process.env.FIXED_TIME ? ['--time', process.env.FIXED_TIME] : [];
  const api = spawn(process.execPath, ['--import', 'tsx', 'sandbox/main.ts', '--port', '0', ...clock], {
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

const buildOf = (project: string) => join(ROOT, project, 'dist');

/** Without this, each test would wait for a page that never comes. */
function requireBuild(project: string, name: string): void {
  if (process.env[name] || existsSync(join(buildOf(project), 'index.html'))) return;
  throw new Error(
    `There is no build of "${project}". "npm run test:browser" makes one. ` +
      `Or start its development server, and set ${name} to that address.`,
  );
}

/** The build that `npm run test:browser` made, unless `name` holds the address of a running development server. */
async function serve(project: string, name: string): Promise<Server> {
  const running = process.env[name];
  return running ? { url: running, close: () => undefined } : serveWeb(buildOf(project), 0);
}

/** Starts the platform API and serves the app and the gallery. */
export default async function startServers() {
  requireBuild('agents', 'APP_URL');
  requireBuild('gallery', 'GALLERY_URL');
  const [api, app, gallery] = await Promise.all([
    startApi(),
    serve('agents', 'APP_URL'),
    serve('gallery', 'GALLERY_URL'),
  ]);
  process.env.API_URL = api.url;
  process.env.APP_URL = app.url;
  process.env.GALLERY_URL = gallery.url;
  return () => {
    for (const server of [api, app, gallery]) server.close();
  };
}
