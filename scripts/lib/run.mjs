import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { ROOT } from './root.mjs';

/** Settings for every tool: no telemetry, no questions, nothing written into the source tree. */
export const TOOL_ENV = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_TYPESCRIPT_SETUP: '1' };

/**
 * The tools' own scripts in node_modules: Windows starts the commands that npm puts beside them only through a shell.
 */
const SCRIPTS = {
  biome: '@biomejs/biome/bin/biome',
  expo: 'expo/bin/cli',
  jest: 'jest/bin/jest.js',
  knip: 'knip/bin/knip.js',
  playwright: '@playwright/test/cli.js',
  tsc: 'typescript/bin/tsc',
};

/**
 * Runs one of these tools, or a program of the machine, and gathers what it prints, so that tools can run side by side.
 * Returns `{ ok, output, seconds }` and never throws.
 */
export function run(command, args, { cwd = ROOT, env = {}, live = false } = {}) {
  const start = Date.now();
  return new Promise((resolve) => {
    const script = SCRIPTS[command] && join(ROOT, 'node_modules', SCRIPTS[command]);
    const child = spawn(script ? process.execPath : command, script ? [script, ...args] : args, {
      cwd,
      env: { ...process.env, ...TOOL_ENV, ...env },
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

/** Runs named checks side by side, prints each as it ends, and returns whether all passed. */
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
