import { existsSync, readdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { pathToFileURL } from 'node:url';

/**
 * The sandbox is found from the working directory: jest knows no `import.meta`, and Node's modules know no `__dirname`.
 */
export function sandboxFolder(from = process.cwd()): string {
  const folder = join(from, 'sandbox');
  if (existsSync(join(folder, 'families'))) return folder;
  if (dirname(from) === from) throw new Error('Start the sandbox from within its repository.');
  return sandboxFolder(dirname(from));
}

/** jest and Playwright load modules with `require`; beside it, `import()` would load each a second time. */
function load(file: string): Promise<unknown> {
  return typeof require === 'function' ? Promise.resolve(require(file)) : import(pathToFileURL(file).href);
}

/** What each file of a folder exports, in the order of the file names. */
export async function loadFolder<Module>(name: string): Promise<Module[]> {
  const folder = join(sandboxFolder(), name);
  const files = readdirSync(folder).filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'));
  return Promise.all(files.sort().map((file) => load(join(folder, file)) as Promise<Module>));
}
