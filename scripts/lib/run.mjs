import { spawn } from 'node:child_process';
import { ROOT } from './root.mjs';

/** Settings for every tool: no telemetry, no questions, nothing written into the source tree. */
export const TOOL_ENV = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_TYPESCRIPT_SETUP: '1' };

/**
 * Runs a tool of node_modules and gathers what it prints, so that tools can run side by side.
 * Answers `{ ok, output, seconds }` and never throws.
 */
export function run(command, args, { cwd = ROOT, env = {}, live = false } = {}) {
  const start = Date.now();
  return new Promise((resolve) => {
    const child = spawn(command, args, {
      cwd,
      env: { ...process.env, ...TOOL_ENV, PATH: `${ROOT}/node_modules/.bin:${process.env.PATH}`, ...env },
      stdio: ['ignore', live ? 'inherit' : 'pipe', live ? 'inherit' : 'pipe'],
    });
    const parts = [];
    child.stdout?.on('data', (data) => parts.push(data));
    child.stderr?.on('data', (data) => parts.push(data));
    const end = (ok, extra = '') => {
      const output = Buffer.concat(parts).toString() + extra;
      resolve({ ok, output, seconds: Math.round((Date.now() - start) / 100) / 10 });
    };
    child.on('error', (error) => end(false, `${command}: ${error.message}`));
    child.on('close', (code) => end(code === 0));
  });
}

/** Runs named checks side by side, prints each as it ends, and answers whether all passed. */
export async function runAll(checks) {
  const results = await Promise.all(
    Object.entries(checks).map(async ([name, check]) => {
      const result = await check();
      console.log(`${result.ok ? '✓' : '✗'} ${name} (${result.seconds} s)`);
      if (!result.ok) console.log(result.output);
      return result.ok;
    }),
  );
  return results.every(Boolean);
}
