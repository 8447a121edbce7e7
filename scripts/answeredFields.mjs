// Prints as JSON what the server's answers may hold by the types of our calls: each field that is a list or may be null.
import { SyntaxKind } from 'typescript/ast';
import { API, TypeFlags } from 'typescript/sync';
import { ROOT } from './lib/root.mjs';

/** What the phone keeps has come through a client before. */
const SOURCES = /^(agents|consumer|merchants|packages\/ui)\/src\/(?!offline\/|.*(\btesting\/|\.test\.))/;

const api = new API({ cwd: ROOT });
const [{ program, checker }] = api.createSnapshot({ openProjects: [`${ROOT}/tsconfig.json`] }).getProjects();

const kinds = (type) => (type.isUnionType() ? type.getTypes() : [type]);
const isNull = ({ flags }) => (flags & TypeFlags.Null) !== 0;
const isObject = ({ flags }) => (flags & (TypeFlags.Object | TypeFlags.Intersection)) !== 0;
const nameOf = (type) => (isObject(type) && type.getSymbol()?.name) || '';
const isList = (type) => type.isTupleType() || /^(Readonly)?Array$/.test(nameOf(type));

/** What `scripts/answeredLists.test.ts` calls a field, by all that it says. */
const fields = new Map();

function note({ client, file, name, type }) {
  const [hasList, isNullable] = [isList, isNull].map((is) => kinds(type).some(is));
  const field = { client, file: file.slice(ROOT.length + 1), name, isList: hasList, isNullable };
  if (hasList || isNullable) fields.set(JSON.stringify(field), field);
}

/** Goes from the answers to all that they hold, level by level: to ask for one type after the other takes its time. */
function noteFields(answers) {
  const seen = new Set();
  for (let level = answers; level.length > 0; ) {
    level.filter(({ name }) => name !== undefined).forEach(note);
    const held = [];
    const properties = [];
    for (const { client, file, type } of level) {
      for (const kind of kinds(type).filter(isObject)) {
        if (seen.has(client + kind.id)) continue;
        seen.add(client + kind.id);
        if (isList(kind)) {
          held.push(...checker.getTypeArguments(kind).map((row) => ({ client, file, type: row })));
        } else {
          const entry = kind.getStringIndexType();
          if (entry) held.push({ client, file, name: '', type: entry });
          properties.push(...kind.getProperties().map((property) => ({ client, file, property })));
        }
      }
    }
    const types = checker.getTypeOfSymbol(properties.map(({ property }) => property));
    for (const [index, { client, file, property }] of properties.entries()) {
      const { name, declarations } = property;
      held.push({ client, file: declarations[0]?.path ?? file, name, type: types[index] });
    }
    level = held;
  }
}

/** No argument tells one of its types: its caller says what the server answers. */
const isAsker = ({ typeParameters = [], parameters = [] }) =>
  typeParameters.some(({ name }) => !parameters.some(({ type }) => mentions(type, name.text)));

const mentions = (node, name) =>
  node?.text === name || node?.forEachChild((child) => mentions(child, name) || undefined) === true;

/** Of `get<Page>(…)`, and of `(isLive ? getLive : get)<Page>(…)`. */
const calledName = (node) => node && (node.text ?? calledName(node.name ?? node.whenTrue ?? node.expression));

function readSources() {
  const found = { calls: [], casts: [], askers: new Set() };
  for (const file of program.getSourceFileNames()) {
    const [, client] = SOURCES.exec(file.slice(ROOT.length + 1)) ?? [];
    const visit = (node) => {
      if (node.kind === SyntaxKind.CallExpression) found.calls.push({ client, file, node });
      if (node.kind === SyntaxKind.AsExpression) found.casts.push({ client, file, node });
      if (isAsker(node)) found.askers.add((node.name ?? node.parent.name)?.text);
      node.forEachChild(visit);
    };
    if (client) visit(program.getSourceFile(file));
  }
  return found;
}

const { calls, casts, askers } = readSources();
const named = calls.filter(({ node }) => askers.has(calledName(node.expression)));
const signatures = api.batch(...named.map(({ node }) => checker.getResolvedSignature.gen(node)));
const asked = [...named.filter((_, index) => signatures[index].getTypeArguments().length > 0), ...casts];
const promises = checker.getTypeAtLocation(asked.map(({ node }) => node));
const answers = asked.flatMap(({ client, file }, index) => {
  const [type] = nameOf(promises[index]) === 'Promise' ? checker.getTypeArguments(promises[index]) : [];
  return type ? [{ client, file, name: '', type }] : [];
});
noteFields(answers);
api.close();
console.log(JSON.stringify([...fields.values()]));
