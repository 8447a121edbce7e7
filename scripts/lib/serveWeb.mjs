/*
 * Serves the files of one folder over HTTP: each request's address is turned into a path in that
 * folder, whose file is streamed with a type chosen by its extension, or answered with 404.
 */
import { createReadStream, existsSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join, normalize } from 'node:path';

const TYPES = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.css': 'text/css',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.ico': 'image/x-icon',
  '.mp4': 'video/mp4',
};

function fileFor(folder, address) {
  let path = '';
  try {
    path = normalize(decodeURIComponent(new URL(address, 'http://localhost').pathname));
  } catch {
    // Broken escapes such as `/%E0` make the decoding throw; the request then gets a 404.
    return undefined;
  }
  const file = join(folder, path);
  if (file.startsWith(folder) && existsSync(file) && statSync(file).isFile()) return file;
  // `/orders/5` has no extension and gets `index.html`, while a missing `/logo.png` gets a 404.
  return extname(path) ? undefined : join(folder, 'index.html');
}

/** Serves a web build on the loopback address. Pages of the app that are no files get its start page. */
export function serveWeb(folder, port) {
  const server = createServer((request, response) => {
    const shown = fileFor(folder, request.url);
    if (!shown) {
      response.writeHead(404).end();
      return;
    }
    response.writeHead(200, { 'content-type': TYPES[extname(shown)] ?? 'application/octet-stream' });
    createReadStream(shown).pipe(response);
  });
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', () => {
      // With port 0 the system picks a free port, so the real one is read from the server.
      resolve({ url: `http://127.0.0.1:${server.address().port}`, close: () => server.close() });
    });
  });
}
