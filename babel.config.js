module.exports = (api) => {
  const isTest = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    plugins: isTest
      ? ['@babel/plugin-transform-dynamic-import']
      : [require('./babel/directImports'), require('./babel/oneScript')],
    overrides: isTest
      ? [
          {
            // A package's index loads each name on first use, so a test of one control loads only that control.
            test: /src[\\/]index\.ts$/,
            plugins: [['@babel/plugin-transform-modules-commonjs', { lazy: () => true }]],
          },
        ]
      : [],
  };
};
