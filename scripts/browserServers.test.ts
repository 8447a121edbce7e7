/*
 * Starts the servers of the browser tests while every file seems to be missing, and expects an
 * error that names the build, before any process is spawned.
 */
import { spawn } from 'node:child_process';
import startServers from '../e2e/support/servers';

jest.mock('node:fs', () => ({ ...jest.requireActual('node:fs'), existsSync: () => false }));
jest.mock('node:child_process', () => ({ spawn: jest.fn() }));

it.each([
  ['agents', { GALLERY_URL: 'http://localhost:8082' }],
  ['gallery', { APP_URL: 'http://localhost:8081' }],
])('browser tests without a build of %s say so, and start nothing', async (project, running) => {
  // Each row gives the address of one server only, so the build of the other is the one that is
  // missed.
  jest.replaceProperty(process, 'env', running as unknown as NodeJS.ProcessEnv);
  await expect(startServers()).rejects.toThrow(`There is no build of "${project}". "npm run test:browser" makes one.`);
  expect(spawn).not.toHaveBeenCalled();
});
