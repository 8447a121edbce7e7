/*
 * Plants one source file per import in a temporary copy of the settings, lints the whole copy in a
 * single run, and reads from the report which rule each import broke. The place of a case in the
 * list numbers its planted file, and by that number `lint` leads every diagnostic back to its
 * case. The test then puts the found rules beside the cases and compares the two lists as a whole,
 * so a failure shows the imports with their rules.
 */
import { spawnSync } from 'node:child_process';
import { copyFileSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';

const ROOT = join(__dirname, '..');
const FOLDERS = {
  device: 'packages/device',
  ui: 'packages/ui',
  consumer: 'consumer',
  merchants: 'merchants',
  agents: 'agents',
};
type Name = keyof typeof FOLDERS;

/**
 * Returns the lint rule that each import breaks. The imports are planted in a copy that holds nothing but our settings
 * and package files.
 */
function lint(imports: [Name, string][]): string[] {
  const copy = mkdtempSync(join(tmpdir(), 'boundaries-'));
  // The folders come first, since neither copying nor writing a file creates them. `write` gets
  // the full path inside the copy.
  const put = (file: string, write: (path: string) => void) => {
    mkdirSync(dirname(join(copy, file)), { recursive: true });
    write(join(copy, file));
  };
  for (const file of [
    'biome.json',
    'scripts/firstTap.grit',
    'package.json',
    ...Object.values(FOLDERS).map((folder) => `${folder}/package.json`),
  ]) {
    put(file, (path) => copyFileSync(join(ROOT, file), path));
  }
  for (const [index, [from, source]] of imports.entries()) {
    const text = `import { a } from '${source}';\n\nexport const b = a;\n`;
    put(`${FOLDERS[from]}/src/planted${index}.ts`, (path) => writeFileSync(path, text));
  }
  // `spawnSync` hands back the output whatever the exit code, while `execFileSync` would throw as
  // soon as the linter reports an error. Without a limit on diagnostics, none of the planted files
  // can drop out of the report.
  const { stdout } = spawnSync(
    process.execPath,
    [
      join(ROOT, 'node_modules/@biomejs/biome/bin/biome'),
      'lint',
      '--vcs-enabled=false',
      '--max-diagnostics=none',
      '--reporter=json',
      '.',
    ],
    { cwd: copy, encoding: 'utf8' },
  );
  rmSync(copy, { recursive: true });
  const { diagnostics } = JSON.parse(stdout) as { diagnostics: { category: string; location: { path: string } }[] };
  // A category such as "lint/style/noRestrictedImports" becomes "style/noRestrictedImports". Other
  // rules are left out, and two broken rules would be joined by a comma.
  return imports.map((_, index) =>
    diagnostics
      .filter(({ location }) => location.path.endsWith(`planted${index}.ts`))
      .map(({ category }) => category.replace('lint/', ''))
      .filter((rule) => /noUndeclaredDependencies|noRestrictedImports/.test(rule))
      .join(),
  );
}

it('lets packages import in one direction only', () => {
  const cases: [Name, string, string][] = [
    ['ui', '@marevo/consumer', 'correctness/noUndeclaredDependencies'],
    ['consumer', '@marevo/merchants', 'correctness/noUndeclaredDependencies'],
    ['merchants', '@marevo/consumer', 'correctness/noUndeclaredDependencies'],
    ['device', '@marevo/ui', 'correctness/noUndeclaredDependencies'],
    ['consumer', '@marevo/ui/src/theme/themes', 'style/noRestrictedImports'],
    ['ui', '../../../consumer/src/cart', 'style/noRestrictedImports'],
    ['ui', 'lucide-react-native', 'style/noRestrictedImports'],
    ['consumer', '@marevo/ui', ''],
    ['agents', '@marevo/consumer', ''],
  ];
  const found = lint(cases.map(([from, source]) => [from, source]));
  expect(cases.map(([from, source], index) => [from, source, found[index]])).toEqual(cases);
});
