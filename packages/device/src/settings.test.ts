const settingsWith = (environment: Record<string, string>) => {
  const before = process.env;
  process.env = { ...before, ...environment };
  let read: typeof import('./settings') | undefined;
  jest.isolateModules(() => {
    read = require('./settings');
  });
  process.env = before;
  return read?.settings;
};

it.each([
  ['', 'http://127.0.0.1:4010'],
  ['https://api.example.org/', 'https://api.example.org'],
  ['https://api.example.org/v1//', 'https://api.example.org/v1/'],
])('reads the API address "%s" as %s', (value, expected) => {
  expect(settingsWith({ EXPO_PUBLIC_API_ADDRESS: value })?.apiAddress).toBe(expected);
});

it('opens the development sign-in for the word "true" only', () => {
  expect(settingsWith({})?.devLoginEnabled).toBe(false);
  expect(settingsWith({ EXPO_PUBLIC_DEV_LOGIN: '1' })?.devLoginEnabled).toBe(false);
  expect(settingsWith({ EXPO_PUBLIC_DEV_LOGIN: 'true' })?.devLoginEnabled).toBe(true);
});
