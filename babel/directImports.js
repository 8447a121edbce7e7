// A name taken from a package's index comes straight from the module that defines it. Without this, the first script
// would hold the whole package as soon as one screen imports one control.
const { readFileSync } = require('node:fs');
const { dirname, join, relative, sep } = require('node:path');
const { parse } = require('@babel/parser');

const PACKAGES = join(__dirname, '..', 'packages');
const INDEXES = {
  '@marevo/device': join(PACKAGES, 'device', 'src', 'index.ts'),
  '@marevo/ui': join(PACKAGES, 'ui', 'src', 'index.ts'),
};

/** Public name → the module's file and its own name for it. */
function readIndex(file) {
  const { program } = parse(readFileSync(file, 'utf8'), { sourceType: 'module', plugins: ['typescript'] });
  const names = new Map();
  for (const { type, source, specifiers = [] } of program.body) {
    if (type !== 'ExportNamedDeclaration' || !source) continue;
    for (const { local, exported } of specifiers) {
      names.set(exported.name, { file: join(dirname(file), source.value), own: local.name });
    }
  }
  return names;
}

module.exports = ({ types: t }) => {
  const indexes = new Map();
  const indexOf = (source) => {
    if (INDEXES[source] && !indexes.has(source)) indexes.set(source, readIndex(INDEXES[source]));
    return indexes.get(source);
  };
  /** The statement for each module behind the names, and a last one for names that the index does not lead on. */
  const split = (path, { filename }, { isName, lead, build }) => {
    const names = indexOf(path.node.source?.value);
    if (!names) return;
    const direct = [];
    const rest = path.node.specifiers.filter((specifier) => {
      const found = isName(specifier) && names.get(lead(specifier).name);
      if (!found) return true;
      const from = relative(dirname(filename), found.file).split(sep).join('/');
      direct.push(build(specifier, found.own, t.stringLiteral(from.startsWith('.') ? from : `./${from}`)));
      return false;
    });
    if (direct.length === 0) return;
    if (rest.length > 0) direct.push({ ...path.node, specifiers: rest });
    path.replaceWithMultiple(direct);
  };
  return {
    visitor: {
      ImportDeclaration(path, file) {
        split(path, file, {
          isName: t.isImportSpecifier,
          lead: ({ imported }) => imported,
          build: ({ local }, own, source) => t.importDeclaration([t.importSpecifier(local, t.identifier(own))], source),
        });
      },
      ExportNamedDeclaration(path, file) {
        split(path, file, {
          isName: t.isExportSpecifier,
          lead: ({ local }) => local,
          build: ({ exported }, own, source) =>
            t.exportNamedDeclaration(null, [t.exportSpecifier(t.identifier(own), exported)], source),
        });
      },
    },
  };
};

/** Part of the bundler's cache key: a name that moved to another module must not be served from the cache. */
module.exports.cacheVersion = () =>
  [__filename, join(__dirname, 'oneScript.js'), ...Object.values(INDEXES)]
    .map((file) => readFileSync(file, 'utf8'))
    .join('\n');
