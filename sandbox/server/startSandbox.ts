/*
 * Loads the families, levers and situations from their folders, builds the server from them and
 * starts listening. Callers get the URL to reach it and a function to close it.
 */
import type { AddressInfo } from 'node:net';
import type { Family, OpenRoutes, Situation } from './Family';
import { loadFolder } from './loadFolder';
import { createServer } from './server';
import { Worlds } from './Worlds';

export interface Sandbox {
  url: string;
  close: () => Promise<void>;
}

interface Options {
  /** 0 takes any free port. */
  port?: number;
  /** Only this machine reaches the sandbox unless another address is named. */
  host?: string;
}

const LOOPBACK = '127.0.0.1';
const EVERYWHERE = '0.0.0.0';

export async function startSandbox({ port = 0, host = LOOPBACK }: Options = {}): Promise<Sandbox> {
  const [families, levers, situations] = await Promise.all([
    loadFolder<{ family: Family }>('families'),
    loadFolder<{ levers: OpenRoutes }>('levers'),
    loadFolder<{ situation: Situation }>('situations'),
  ]);
  // Each module must export its part under the fixed name `family`, `levers` or `situation`.
  const app = createServer({
    worlds: new Worlds(situations.map(({ situation }) => situation)),
    families: families.map(({ family }) => family),
    levers: levers.map((one) => one.levers),
  });
  await app.listen({ port, host });
  // With port 0 the system picks the port, so the real number is known only after `listen`. The
  // cast holds because a TCP server reports an object here, not a pipe's name.
  const address = app.server.address() as AddressInfo;
  const name = host === LOOPBACK || host === EVERYWHERE ? 'localhost' : host;
  return { url: `http://${name}:${address.port}`, close: () => app.close() };
}
