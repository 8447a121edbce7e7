// Prints the table of `packages/ui/src/client/answeredLists.ts`, made of the types of our calls. `--write` stores it.
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { SyntaxKind } from 'typescript/ast';
import { API, SymbolFlags, TypeFlags } from 'typescript/sync';
import { ROOT } from './lib/root.mjs';

const TABLE = 'packages/ui/src/client/answeredLists.ts';

/** Leaves out `offline`: what the phone keeps has come through a client before. */
const SOURCES = /^(agents|consumer|merchants|packages\/ui)\/src\/(?!offline\/|.*(\btesting\/|\.test\.))/;

const api = new API({ cwd: ROOT });
const [{ program, checker }] = api.createSnapshot({ openProjects: [`${ROOT}/tsconfig.json`] }).getProjects();

const kinds = (type) => (type.isUnionType() ? type.getTypes() : [type]);
const isNull = ({ flags }) => (flags & TypeFlags.Null) !== 0;
const isNone = ({ flags }) => (flags & (TypeFlags.Null | TypeFlags.Undefined)) !== 0;
const isText = ({ flags }) => (flags & TypeFlags.StringLiteral) !== 0;
const isObject = ({ flags }) => (flags & (TypeFlags.Object | TypeFlags.Intersection)) !== 0;
const nameOf = (type) => (isObject(type) && type.getSymbol()?.name) || '';
const isList = (type) => type.isTupleType() || /^(Readonly)?Array$/.test(nameOf(type));

/** Whether a function asks the server: its caller names the type of the answer, which no argument tells. */
const isAsker = ({ typeParameters = [], parameters = [] }) =>
  typeParameters.some(({ name }) => !parameters.some(({ type }) => mentions(type, name.text)));

const mentions = (node, name) =>
  node?.text === name || node?.forEachChild((child) => mentions(child, name) || undefined) === true;

/** The name of the function that is called, also in `(isLive ? getLive : get)<Page>(…)`. */
const calledName = (node) => node && (node.text ?? calledName(node.name ?? node.whenTrue ?? node.expression));

function readSources() {
  const found = { calls: [], casts: [], askers: new Set() };
  for (const file of program.getSourceFileNames()) {
    const visit = (node) => {
      if (node.kind === SyntaxKind.CallExpression) found.calls.push({ file, node });
      if (node.kind === SyntaxKind.AsExpression) found.casts.push({ file, node });
      if (isAsker(node)) found.askers.add((node.name ?? node.parent.name)?.text);
      node.forEachChild(visit);
    };
    if (SOURCES.test(file.slice(ROOT.length + 1))) visit(program.getSourceFile(file));
  }
  return found;
}

/** What a constant holds, or a function returns. */
function meaningOf(name) {
  const symbol = name.kind === SyntaxKind.Identifier ? checker.getSymbolAtLocation(name) : undefined;
  const isImported = symbol && (symbol.flags & SymbolFlags.Alias) !== 0;
  const { initializer } = (isImported ? checker.getAliasedSymbol(symbol) : symbol)?.valueDeclaration?.resolve() ?? {};
  return initializer?.body ?? initializer;
}

/** What a path is made of, the end first. */
function partsOf(node) {
  switch (node.kind) {
    case SyntaxKind.TemplateExpression:
      return [node.head, ...node.templateSpans.flatMap(({ expression, literal }) => [expression, literal])].reverse();
    case SyntaxKind.TaggedTemplateExpression:
      return [node.template];
    case SyntaxKind.BinaryExpression:
      return [node.right, node.left];
    case SyntaxKind.CallExpression:
      return [...node.arguments, meaningOf(node.expression)];
    case SyntaxKind.Identifier:
      return [meaningOf(node)];
    default:
      return [node.expression];
  }
}

const isTemplatePart = ({ kind }) =>
  kind === SyntaxKind.TemplateHead || kind === SyntaxKind.TemplateMiddle || kind === SyntaxKind.TemplateTail;

/** The last word of a path, without ids and query; all possible ones if it depends on something. */
function lastWords(node) {
  if (!node) return [];
  if (node.kind === SyntaxKind.ConditionalExpression) return [node.whenTrue, node.whenFalse].flatMap(lastWords);
  const types = isTemplatePart(node) ? [] : kinds(checker.getTypeAtLocation(node));
  const texts = types.every(isText) ? types.map(({ value }) => value) : [];
  if (isTemplatePart(node)) texts.push(node.text);
  const words = texts.flatMap((text) => /^(?:[^?]*\/)?([a-z][\w-]*)\/?(?:\?|$)/.exec(text)?.[1] ?? []);
  if (words.length > 0) return words;
  for (const part of partsOf(node)) {
    const found = lastWords(part);
    if (found.length > 0) return found;
  }
  return [];
}

/** In these fields, null says something else than an empty list: nobody knows the hours. */
const NULL_SPEAKS = new Set(['today_hours']);

/**
 * All fields in the server's answers, each with the word under which its record stands: the name of a field or, with
 * "/", a word of a path.
 */
const fields = [];

/**
 * The words whose records may have any names, as in `options: { Colour: 'white' }`: a list added there would look like
 * one more entry.
 */
const byNames = new Set();

/** Finds all fields in the answers, level by level: asking the compiler for one type after the other would be slow. */
function readFields(answers) {
  const seen = new Set();
  for (let level = answers; level.length > 0; ) {
    const held = [];
    const properties = [];
    for (const { word, file, type } of level) {
      for (const kind of kinds(type).filter(isObject)) {
        if (seen.has(`${word} ${kind.id}`)) continue;
        seen.add(`${word} ${kind.id}`);
        if (isList(kind)) {
          held.push(...checker.getTypeArguments(kind).map((row) => ({ word, file, type: row })));
          continue;
        }
        const entry = kind.getStringIndexType();
        if (entry) {
          byNames.add(word);
          fields.push({ name: 'each entry of a record by names', file, type: entry });
          held.push({ file, type: entry });
        }
        properties.push(...kind.getProperties().map((property) => ({ word, file, property })));
      }
    }
    const types = checker.getTypeOfSymbol(properties.map(({ property }) => property));
    for (const [index, { word, file, property }] of properties.entries()) {
      const { name, declarations } = property;
      const field = { word, name, file: declarations[0]?.path ?? file, type: types[index] };
      fields.push(field);
      held.push({ ...field, word: name });
    }
    level = held;
  }
}

const { calls, casts, askers } = readSources();
const named = calls.filter(({ node }) => askers.has(calledName(node.expression)));
const signatures = api.batch(...named.map(({ node }) => checker.getResolvedSignature.gen(node)));
const asked = [...named.filter((_, index) => signatures[index].getTypeArguments().length > 0), ...casts];
const promises = checker.getTypeAtLocation(asked.map(({ node }) => node));
const answers = asked.flatMap(({ file, node }, index) => {
  const [type] = nameOf(promises[index]) === 'Promise' ? checker.getTypeArguments(promises[index]) : [];
  if (!type) return [];
  fields.push({ name: 'a whole answer', file, type });
  const words = lastWords(node).map((word) => `/${word}`);
  return (words.length > 0 ? words : [undefined]).map((word) => ({ word, file, type }));
});
readFields(answers);

const has = ({ type }, is) => kinds(type).some(is);
const placeOf = ({ word, name }) => `${word} ${name}`;
const lists = fields.filter((field) => has(field, isList));
const others = new Set(fields.filter((field) => !has(field, isList) && has(field, isNone)).map(placeOf));
const isHelped = (field) =>
  field.word && !byNames.has(field.word) && !others.has(placeOf(field)) && !NULL_SPEAKS.has(field.name);
const forgotten = lists.filter((field) => !isHelped(field) && !has(field, isNull));
api.close();

if (forgotten.length > 0) {
  const places = forgotten.map(({ file, name }) => `  ${name} in ${file.slice(ROOT.length + 1)}`);
  console.error(`Some servers leave out an empty list, or write null for it, and no table can help here:
${[...new Set(places)].join('\n')}
Let its type say "| null", and the compiler asks for "?? []". \`orEmpty\` of @marevo/ui/client reads a whole answer.`);
  process.exit(1);
}

const table = new Map();
for (const { word, name } of lists.filter(isHelped)) table.set(word, new Set(table.get(word)).add(name));

// An answer without an entry takes the lists of an earlier word in its path. If that would change what it holds, it
// gets an empty entry.
const isAnswer = (word) => word?.startsWith('/');
const names = new Set([...table].filter(([word]) => isAnswer(word)).flatMap(([, held]) => [...held]));
const changed = fields.filter((field) => isAnswer(field.word) && names.has(field.name) && others.has(placeOf(field)));
for (const word of [...changed.map((field) => field.word), ...[...byNames].filter(isAnswer)]) {
  table.set(word, new Set(table.get(word)));
}

/** The rows as the formatter would write them. */
const rows = [...table.keys()].sort().map((word) => {
  const key = word.startsWith('/') ? `'${word}'` : word;
  const names = [...table.get(word)].sort().map((name) => `'${name}'`);
  const row = `  ${key}: [${names.join(', ')}],`;
  return row.length <= 120 ? row : `  ${key}: [\n    ${names.join(',\n    ')},\n  ],`;
});
const source = `// Written by \`npm run lists\`.

/** The lists of a record, by the field that holds it or, with "/", by the last of these words in the path of its answer. */
export const ANSWERED_LISTS: Record<string, readonly string[]> = {
${rows.join('\n')}
};
`;
if (process.argv.includes('--write')) writeFileSync(join(ROOT, TABLE), source);
else process.stdout.write(source);
