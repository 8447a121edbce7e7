import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const ROOT = join(__dirname, '..');
const TABLES = readFileSync(join(ROOT, 'docs/rooms.md'), 'utf8');

/** The sources of a package by their path below `src`. Tests may use any room. */
function sourcesOf(folder: string): Record<string, string> {
  const src = join(ROOT, folder, 'src');
  const paths = readdirSync(src, { recursive: true, encoding: 'utf8' });
  const sources = paths.filter((path) => /\.tsx?$/.test(path) && !path.includes('.test.'));
  return Object.fromEntries(sources.map((path) => [path, readFileSync(join(src, path), 'utf8')]));
}

/** The rooms of a package as its table names them, from the top. */
function roomsOf(folder: string): string[] {
  const [table = ''] = TABLES.split(`| Room of \`${folder}/src\` |`)[1]?.split('\n\n') ?? [];
  return table.split('\n').flatMap((row) => row.split('|')[1]?.match(/[\w-]+(?=`)/g) ?? []);
}

/**
 * Finds imports from rooms that don't stand above the importing one. Entry files and what tests share may need all that
 * is in the table.
 */
function wrongImports(files: Record<string, string>, rooms: string[]): string[] {
  const stair = ['src', 'testing', ...[...rooms].reverse()];
  const roomOf = (path: string) => /^([^\\/]+)[\\/]/.exec(path)?.[1] ?? 'src';
  return Object.entries(files).flatMap(([path, text]) =>
    [...text.matchAll(/\b(?:from|import)\s*\(?\s*'(\.[^']*)'/g)].flatMap(([, source = '']) => {
      const [room, needed] = [roomOf(path), roomOf(join(dirname(path), source))];
      const isRight = needed === room || stair.indexOf(needed) > stair.indexOf(room);
      return isRight ? [] : [`${path}: ${source} (${needed} does not stand above ${room})`];
    }),
  );
}

// If this fails, move what both rooms need to one above them, or let the lower one hand it in.
it.each(['packages/ui', 'consumer', 'merchants', 'agents'])('the rooms of %s need only those above them', (folder) => {
  expect(wrongImports(sourcesOf(folder), roomsOf(folder))).toEqual([]);
});

it('names each import that breaks the order', () => {
  const files = {
    'cart/Cart.tsx': "import { a } from '../orders/total';\nimport { b } from './cartQuery';",
    'orders/list/Orders.tsx':
      "const load = () => import('../../shell/Frame');\nimport { Cart } from '../../cart/Cart';",
    'shell/Frame.tsx': "import { Orders } from '../orders/list/Orders';",
    'index.ts': "export { Frame } from './shell/Frame';",
  };
  expect(wrongImports(files, ['cart', 'orders', 'shell'])).toEqual([
    'cart/Cart.tsx: ../orders/total (orders does not stand above cart)',
    'orders/list/Orders.tsx: ../../shell/Frame (shell does not stand above orders)',
  ]);
});
