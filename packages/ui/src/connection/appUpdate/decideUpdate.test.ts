import { decideUpdate } from './decideUpdate';

const PACKAGE = 'ug.marevo.merchants';
const URL = 'https://merchants.marevo.test/download/marevo-42.apk';
const release = { versionCode: 42, versionName: '4.2', url: URL };

test.each([
  ['a newer version', {}, {}, 'optional'],
  ['an unsupported installed version', { minSupportedVersionCode: 42 }, {}, 'required'],
  ['a supported installed version', { minSupportedVersionCode: 41 }, {}, 'optional'],
  ['the installed version', { versionCode: 41 }, {}, 'none'],
  ['half a version', { versionCode: 42.5 }, {}, 'none'],
  ['a download without encryption', { url: URL.replace('https', 'http') }, {}, 'none'],
  ['a download from elsewhere', { url: URL.replace('.test/', '.test.example/') }, {}, 'none'],
  ['a download outside the folder', { url: URL.replace('download', 'files') }, {}, 'none'],
  ['another kind of file', { url: `${URL}.html` }, {}, 'none'],
  ['another app', {}, { app: 'operations' }, 'none'],
  ['another package', {}, { package: 'ug.marevo.agents' }, 'none'],
  ['no release', {}, { android: undefined }, 'none'],
])('%s', (_, android, manifest, kind) => {
  const answer = { app: 'merchants', package: PACKAGE, android: { ...release, ...android }, ...manifest };
  expect(decideUpdate('merchants', 41, answer, PACKAGE).kind).toBe(kind);
});

test('what is not known about the installed app', () => {
  const manifest = { app: 'merchants', package: PACKAGE, android: release };
  expect(decideUpdate('merchants', null, manifest, PACKAGE).kind).toBe('none');
  expect(decideUpdate('merchants', 41, manifest, null).kind).toBe('optional');
  expect(decideUpdate('merchants', 41, null, PACKAGE).kind).toBe('none');
});
