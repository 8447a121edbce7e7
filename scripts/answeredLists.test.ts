import { execFileSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Something in the server's answers that is a list or may be null. */
interface Field {
  /** The package that asks for it. */
  client: string;
  file: string;
  /** Empty for a whole answer, and for each entry of a record by names. */
  name: string;
  isList: boolean;
  isNullable: boolean;
}

const SHARED = 'packages/ui/src/client/answeredLists.ts';
const TABLES: Record<string, string> = {
  agents: 'agents/src/session/answeredLists.ts',
  consumer: 'consumer/src/api/answeredLists.ts',
  merchants: 'merchants/src/api/answeredLists.ts',
};

const namesIn = (table: string) =>
  Array.from(readFileSync(join(__dirname, '..', table), 'utf8').matchAll(/'(\w+)'/g), ([, name = '']) => name);

/** The lists that a client would meet as null, and what it would take for a list. */
function problemsOf(client: string, names: string[], fields: Field[]): string[] {
  // What packages/ui asks for may come through any client.
  const read = fields.filter((field) => field.client === client || field.client === 'packages/ui');
  const missing = read.filter(({ name, isList, isNullable }) => isList && !isNullable && !names.includes(name));
  const others = read.filter(({ name, isList, isNullable }) => !isList && isNullable && names.includes(name));
  const tell = (found: Field[], before: string, after: string) => {
    const lines = new Set(found.map(({ file, name }) => `  ${name || 'one without a name'} in ${file}`));
    return found.length > 0 ? [[before, ...lines, after].join('\n')] : [];
  };
  return [
    ...tell(
      missing,
      `Some servers write null for an empty list, and ${client} isn't ready for it here:`,
      `Name it in ${TABLES[client]}, or in ${SHARED} if several clients read it. Where it has no name, \
or another field of that name may be null, let its type say "| null". \`orEmpty\` of @marevo/ui/client reads a whole answer.`,
    ),
    ...tell(
      others,
      `${client} would make an empty list of null here, where no list is meant:`,
      'Take the name out of the table, and let the type of the list that has it say "| null".',
    ),
  ];
}

let fields: Field[];

beforeAll(() => {
  const script = join(__dirname, 'answeredFields.mjs');
  fields = JSON.parse(execFileSync(process.execPath, [script], { encoding: 'utf8' }));
});

it.each(Object.entries(TABLES))('%s takes null for an empty list wherever a record has one', (client, table) => {
  expect(problemsOf(client, [...namesIn(SHARED), ...namesIn(table)], fields).join('\n')).toBe('');
});

it('has one table for what several clients read', () => {
  const names = [SHARED, ...Object.values(TABLES)].flatMap(namesIn);
  expect(names.filter((name, index) => names.indexOf(name) !== index)).toEqual([]);
});

it('names a list that is taken out of its table, and a name that stands for something else, too', () => {
  const names = [...namesIn(SHARED), ...namesIn(TABLES.agents ?? '')];
  const changed = [...names.filter((name) => name !== 'history'), 'subject'];
  expect(problemsOf('agents', changed, fields)).toEqual([
    expect.stringMatching(/here:\n(.*\n)* {2}history in .*\n(.*\n)*Name it in agents/),
    expect.stringMatching(/meant:\n(.*\n)* {2}subject in .*\n(.*\n)*Take the name out/),
  ]);
});
