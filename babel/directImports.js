// A name taken from a package's index is imported from the module that defines it. Without this, the first script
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
  return {
    visitor: {
      ImportDeclaration(path, { filename }) {
        const names = indexOf(path.node.source.value);
        if (!names || path.node.importKind === 'type') return;
        const direct = [];
        const rest = path.node.specifiers.filter((specifier) => {
          const found = t.isImportSpecifier(specifier) && names.get(specifier.imported.name);
          if (!found || specifier.importKind === 'type') return true;
          const from = relative(dirname(filename), found.file).split(sep).join('/');
          const source = t.stringLiteral(from.startsWith('.') ? from : `./${from}`);
          direct.push(t.importDeclaration([t.importSpecifier(specifier.local, t.identifier(found.own))], source));
          return false;
        });
        if (direct.length === 0) return;
        if (rest.length > 0) direct.push(t.importDeclaration(rest, path.node.source));
        path.replaceWithMultiple(direct);
      },
    },
  };
};

/** Part of the bundler's cache key: a name that moved to another module must not be served from the cache. */
module.exports.cacheVersion = () =>
  Object.values(INDEXES)
    .map((file) => readFileSync(file, 'utf8'))
    .join('\n');
