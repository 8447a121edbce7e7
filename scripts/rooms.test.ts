import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

/** The sources of a package by their path below `src`. Tests may use any room. */
function sourcesOf(folder: string): Record<string, string> {
  const src = join(__dirname, '..', folder, 'src');
  const paths = readdirSync(src, { recursive: true, encoding: 'utf8' });
  const sources = paths.filter((path) => /\.tsx?$/.test(path) && !path.includes('.test.'));
  return Object.fromEntries(sources.map((path) => [path, readFileSync(join(src, path), 'utf8')]));
}

/** The imports between rooms: room, needed room, and the lines to show. */
type Needs = Map<string, Map<string, string[]>>;

function needsOfRooms(files: Record<string, string>): Needs {
  const needs: Needs = new Map();
  const roomOf = (path: string) => (path.includes('/') ? dirname(path).split('/')[0] : undefined) ?? 'src';
  for (const [path, text] of Object.entries(files)) {
    const room = roomOf(path);
    const needed = needs.get(room) ?? new Map<string, string[]>();
    needs.set(room, needed);
    for (const [, source = ''] of text.matchAll(/\b(?:from|import)\s*\(?\s*'(\.[^']*)'/g)) {
      const other = roomOf(join(dirname(path), source));
      if (other !== room) needed.set(other, [...(needed.get(other) ?? []), `  ${path}: ${source}`]);
    }
  }
  return needs;
}

/** The shortest way from a room over others back to itself. */
function circleFrom(room: string, needs: Needs): string[] | undefined {
  const seen = new Set<string>();
  // It grows while it is walked.
  const ways = [[room]];
  for (const way of ways) {
    for (const next of needs.get(way.at(-1) ?? '')?.keys() ?? []) {
      if (next === room) return [...way, room];
      if (!seen.has(next)) ways.push([...way, next]);
      seen.add(next);
    }
  }
}

/** Which rooms need each other, and the imports that are the quickest to mend. */
function problemOf(files: Record<string, string>): string | undefined {
  const needs = needsOfRooms(files);
  const circles = [...needs.keys()]
    .flatMap((room) => [circleFrom(room, needs) ?? []])
    .filter(({ length }) => length > 0);
  const [circle] = circles.sort((one, other) => one.length - other.length);
  if (!circle) return undefined;
  const steps = circle.slice(1).map((to, index) => needs.get(circle[index] ?? '')?.get(to) ?? []);
  const [fewest = []] = steps.sort((one, other) => one.length - other.length);
  return [
    `These rooms need each other: ${circle.join(' → ')}.`,
    'Move what both need to a room below them, or hand it in from above. The fewest imports to mend:',
    ...fewest,
  ].join('\n');
}

it.each(['packages/ui', 'consumer', 'merchants', 'agents'])('no two rooms of %s need each other', (folder) => {
  expect(problemOf(sourcesOf(folder))).toBeUndefined();
});

it('names the rooms of a circle and its weakest place', () => {
  const files = {
    'cart/Cart.tsx': "import { a } from '../orders/total';\nimport { b } from './cartQuery';",
    'orders/list/Orders.tsx': "const load = () => import('../../shell/Frame');",
    'shell/Frame.tsx': "import { Cart } from '../cart/Cart';\nimport type { C } from '../cart/cartQuery';",
    'shell/Stack.tsx': "import { Orders } from '../orders/list/Orders';\nimport { d } from '../orders/total';",
    'index.ts': "export { Frame } from './shell/Frame';",
  };
  expect(problemOf(files)).toContain('orders → shell → orders');
  expect(problemOf(files)).toMatch(/mend:\n {2}orders\/list\/Orders\.tsx: \.\.\/\.\.\/shell\/Frame$/);
  expect(problemOf({ ...files, 'orders/list/Orders.tsx': '' })).toBeUndefined();
});
