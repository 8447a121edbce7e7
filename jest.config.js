process.env.TZ = 'Africa/Kampala'; // where the app is used, whatever the machine
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1'; // keeps Node's fetch, which can talk to the local platform API
const native = require('@react-native/jest-preset');
const { watchPlugins, ...expo } = require('jest-expo/android/jest-preset'); // a project can't have `watchPlugins`
const { '^.+\\.(js|ts|tsx)$': _, ...assets } = native.transform;

const screens = {
  ...native,
  displayName: 'screens',
  testEnvironment: '<rootDir>/jestlib/TestedPhone.js',
  rootDir: __dirname,
  haste: { defaultPlatform: 'android', platforms: ['android', 'native'] },
  setupFiles: [
    ...native.setupFiles,
    '<rootDir>/jestlib/screens.setup.js',
    require.resolve('@shopify/flash-list/jestSetup'),
  ],
  setupFilesAfterEnv: [...(native.setupFilesAfterEnv ?? []), '<rootDir>/jestlib/brokenScreens.js'],
  moduleNameMapper: {
    ...native.moduleNameMapper,
    '^react-native-svg$': '<rootDir>/jestlib/svg.js',
    '^@marevo/device$': '<rootDir>/packages/device/src/testing.ts',
  },
  transform: {
    '\\.(m?js|jsx?|tsx?)$': ['babel-jest', { caller: { name: 'metro', bundler: 'jest', platform: 'android' } }],
    ...assets,
  },
  transformIgnorePatterns: [
    '/node_modules/(?!((jest-)?react-native|@react-native|@react-navigation/|lucide-react-native/|@shopify/flash-list/))',
  ],
  testMatch: ['**/src/**/*.test.ts?(x)'],
  testPathIgnorePatterns: ['/node_modules/', '/packages/device/'],
};

const device = {
  ...expo,
  displayName: 'device',
  rootDir: __dirname,
  setupFiles: [...expo.setupFiles, '<rootDir>/jestlib/device.setup.js'],
  testMatch: ['<rootDir>/packages/device/src/**/*.test.ts?(x)'],
};

const tools = {
  displayName: 'tools',
  rootDir: __dirname,
  testEnvironment: 'node',
  testMatch: ['<rootDir>/sandbox/**/*.test.ts', '<rootDir>/scripts/**/*.test.ts'],
  transform: { '\\.(m?js|tsx?)$': 'babel-jest' },
};

// The first test of a file also loads its screens. That may take long on a machine that is busy with others.
module.exports = { projects: [screens, device, tools], testTimeout: 120_000 };
