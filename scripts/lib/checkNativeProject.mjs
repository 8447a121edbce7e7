import { cpSync, existsSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { ROOT } from './root.mjs';
import { run } from './run.mjs';

// Beside `agents`, so that paths of the configuration lead to the same libraries.
const COPY = join(ROOT, '.native-check');
const PERMISSION = /<uses-permission[^>]*android:name="(?:android\.permission\.)?([\w.]+)"[^>]*>/g;

/**
 * The permissions that the app may ask for, each with its use. A new one here means a new line in the store's listing.
 */
const PERMISSIONS = {
  INTERNET: 'the platform API',
  CAMERA: 'photos in chats, searches and listings',
  WRITE_EXTERNAL_STORAGE: 'photos from the camera, Android 9 and older',
  ACCESS_COARSE_LOCATION: 'delivery places',
  ACCESS_FINE_LOCATION: 'delivery places',
  POST_NOTIFICATIONS: 'order alerts',
  VIBRATE: 'order alerts',
  USE_BIOMETRIC: 'the app lock',
  USE_FINGERPRINT: 'the app lock, Android 8 and older',
};

/** Changes that the app must handle by itself: otherwise Android would restart it. */
const OWN_CHANGES = 'density|fontScale|fontWeightAdjustment|locale|layoutDirection';

const permissionsIn = (manifest) => [...manifest.matchAll(PERMISSION)].map(([tag, name]) => ({ tag, name }));

/** Permissions that a library would add while the app is put together. */
function libraryPermissions() {
  const { dependencies } = JSON.parse(readFileSync(join(ROOT, 'agents', 'package.json'), 'utf8'));
  return Object.keys(dependencies)
    .map((name) => join(ROOT, 'node_modules', name, 'android', 'src', 'main', 'AndroidManifest.xml'))
    .filter(existsSync)
    .flatMap((file) => permissionsIn(readFileSync(file, 'utf8')).map(({ name }) => name));
}

function manifestProblems(manifest) {
  const tags = permissionsIn(manifest);
  const removed = tags.filter(({ tag }) => tag.includes('tools:node="remove"')).map(({ name }) => name);
  const asked = new Set(
    [...tags.map(({ name }) => name), ...libraryPermissions()].filter((name) => !removed.includes(name)),
  );
  return [
    ...[...asked].filter((name) => !PERMISSIONS[name]).map((name) => `asks for ${name}, which nothing uses`),
    ...Object.keys(PERMISSIONS)
      .filter((name) => !asked.has(name))
      .map((name) => `does not ask for ${name}`),
    !manifest.includes('android:allowBackup="false"') && 'lets the phone back up stored data',
    !manifest.includes('<data android:scheme="marevo-agents"/>') && 'does not open links of "marevo-agents"',
    !manifest.includes('android:usesCleartextTraffic="false"') && 'lets a release send data in the clear',
    manifest.includes('android:screenOrientation="portrait"') && 'keeps tablets upright',
    !manifest.includes(`|${OWN_CHANGES}"`) && 'begins anew when the letters or the language change',
    !/<activity android:name="\.MainActivity"[^>]* android:taskAffinity=""/.test(manifest) &&
      'lets another app lay its page over ours on Android 7 to 10',
    !manifest.includes('android:supportsRtl="false"') && 'is mirrored on a phone in Arabic',
  ]
    .filter(Boolean)
    .map((problem) => `The app's manifest ${problem}.`);
}

/** What the build file says of releases. */
const RELEASE = /\n {4}buildTypes \{[\s\S]*?\n {8}release \{\n([\s\S]*?)\n {8}\}/;

function problemsIn(app) {
  const read = (...path) => readFileSync(join(app, ...path), 'utf8');
  const release = RELEASE.exec(read('build.gradle'))?.[1] ?? '';
  return [
    ...manifestProblems(read('src', 'main', 'AndroidManifest.xml')),
    !read('src', 'debug', 'AndroidManifest.xml').includes('android:usesCleartextTraffic="true"') &&
      'A development build cannot reach a platform API on the local network.',
    (!release.includes("getenv('RELEASE_KEYSTORE')") || release.includes('signingConfigs.debug')) &&
      'A release is not signed with the key store of the environment.',
  ].filter(Boolean);
}

/** Generates the Android project from the configuration, and reads its manifest and how it is signed. */
export async function checkNativeProject() {
  rmSync(COPY, { recursive: true, force: true });
  cpSync(join(ROOT, 'agents'), COPY, {
    recursive: true,
    filter: (path) => !/[\\/](node_modules|dist|dist-android|android|src)$/.test(path),
  });
  const result = await run('expo', ['prebuild', '--platform', 'android', '--no-install'], { cwd: COPY });
  if (result.ok) {
    const problems = problemsIn(join(COPY, 'android', 'app'));
    result.ok = problems.length === 0;
    result.output = problems.join('\n');
  }
  rmSync(COPY, { recursive: true, force: true });
  return result;
}
