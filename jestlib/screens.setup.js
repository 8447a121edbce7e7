jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

// Each read that is on its way listens for the end of its session. There are 24 at most: more would be a leak.
require('node:events').setMaxListeners(24);
