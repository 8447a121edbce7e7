// The feature sets are one script: were they or their screens scripts of their own, what they share would move to the
// first script of the app. Each screen still runs only when it is first opened.
const FEATURE_SETS = /[\\/]((consumer|merchants)[\\/]src[\\/]|assisted[\\/]featureSets)/;

module.exports = ({ template }) => {
  const loadInPlace = template.expression('Promise.resolve().then(() => require(MODULE))');
  return {
    visitor: {
      CallExpression(path, { filename }) {
        const { callee, arguments: args } = path.node;
        if (callee.type === 'Import' && FEATURE_SETS.test(filename)) path.replaceWith(loadInPlace({ MODULE: args[0] }));
      },
      ImportExpression(path, { filename }) {
        if (FEATURE_SETS.test(filename)) path.replaceWith(loadInPlace({ MODULE: path.node.source }));
      },
    },
  };
};
