/*
 * Starts the sandbox server from the command line with an optional port, host and fixed time, and
 * prints where it answers. Any failure on the way ends the process with exit code 1.
 */
import { parseArgs } from 'node:util';
import { startSandbox } from './index';
import { stopClock } from './server/stopClock';

function problem(error: unknown, port: string): string {
  const { code, message } = error as NodeJS.ErrnoException;
  if (code === 'EADDRINUSE')
    return `Port ${port} is in use. End the program that holds it, or choose another with --port.`;
  return message;
}

/**
 * Declared outside the try block so that the catch block can name the port that was in use.
 */
let port = '4010';
try {
  const { values } = parseArgs({
    options: { port: { type: 'string', default: port }, host: { type: 'string' }, time: { type: 'string' } },
  });
  port = values.port;
  // The clock is stopped before the server starts, so that the start already runs at the given
  // time.
  if (values.time) stopClock(values.time);
  const { url } = await startSandbox({ port: Number(port), host: values.host });
  console.log(`The local platform API answers on ${url}`);
  console.log(`Codes that it "sends" by mail or SMS: ${url}/sandbox/worlds/demo/codes`);
} catch (error) {
  console.error(problem(error, port));
  process.exit(1);
}
