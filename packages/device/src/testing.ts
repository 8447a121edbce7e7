import { createCipheriv, createDecipheriv, randomBytes as nodeRandomBytes, randomUUID } from 'node:crypto';
import { createElement } from 'react';
import type { CameraRefusal } from './askForCamera';
import type { CipherKey } from './cipher';
import type { InstalledVersion } from './installedVersion';
import type { Position } from './location';
import type { Photo } from './pickPhoto';
import type { VideoFile } from './pickVideoFile';
import type { PushTap } from './push';
import type { Accessibility } from './secureStore';

export { appScheme } from './appScheme';
export { withTimeLimit } from './withTimeLimit';

// What component tests get in place of the phone. Each function is a jest mock, so a test can also look at its calls
// or let one of them fail: `jest.mocked(pickPhoto).mockRejectedValueOnce(…)`.

const defaults = () => ({
  /** What the user refuses when the camera is to open. */
  cameraRefusal: null as CameraRefusal | null,
  /** Null: the user cancels. */
  photo: { base64: '/9j/AAAA', mimeType: 'image/jpeg' } as Photo | null,
  /** The photo that the camera of an earlier run has left behind. */
  lostPhoto: null as Photo | null,
  video: {
    uri: 'file:///video.mp4',
    fileName: 'video.mp4',
    mimeType: 'video/mp4',
    size: 8,
    seconds: 12,
  } as VideoFile | null,
  /** The content of every file that is read. */
  fileBytes: Uint8Array.from([0, 1, 2, 3, 4, 5, 6, 7]) as Uint8Array | undefined,

  secureStoreAvailable: true,
  secureItems: new Map<string, { value: string; accessibility: Accessibility }>(),
  storedItems: new Map<string, string>(),

  /** False: as in a browser. */
  authSupported: true,
  authEnrolled: true,
  authPassed: true,

  pushSupported: true,
  pushPermitted: true,
  /** Whether the user allows alerts when asked. */
  pushAllowed: true,
  pushSilenced: false,
  pushToken: 'push-token' as string | null,
  /** The tap that opened the app. */
  lastTap: null as PushTap | null,

  locationAllowed: true,
  /** Null: the phone finds no position. */
  position: { latitude: 0.3136, longitude: 32.5811, accuracyMeters: 10 } as Position | null,

  /** The link that opened the app. */
  openingLink: null as string | null,
  /** The user picks a folder for a file that is saved. */
  folderPicked: true,

  developmentBuild: false,
  version: { versionName: '1.0.0', versionCode: 1, packageName: 'ug.marevo.agents' } as InstalledVersion,
});

/** What the phone answers. Change it in a test; `resetDevice()` puts everything back. */
export const answers = defaults();

const mocks: jest.Mock[] = [];
const linkListeners = new Set<(link: string) => void>();
const tapListeners = new Set<(tap: PushTap) => void>();
const choiceListeners = new Set<() => void>();

function fake<Call extends (...args: never[]) => unknown>(call: Call): Call {
  const mock = jest.fn(call);
  mocks.push(mock as unknown as jest.Mock);
  return mock as unknown as Call;
}

function listen<Event>(listeners: Set<(event: Event) => void>, listener: (event: Event) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Puts everything back. Call it in `beforeEach`. */
export function resetDevice(): void {
  Object.assign(answers, defaults());
  linkListeners.clear();
  tapListeners.clear();
  choiceListeners.clear();
  for (const mock of mocks) mock.mockClear();
}

/** An app link arrives while the app runs. */
export function receiveLink(link: string): void {
  for (const listener of linkListeners) listener(link);
}

/** The user has chosen a photo, which the phone may still have to make smaller. */
export function choosePhoto(): void {
  for (const listener of choiceListeners) listener();
}

/** The user taps a notification while the app runs. */
export function tapNotification(tap: PushTap): void {
  answers.lastTap = tap;
  for (const listener of tapListeners) listener(tap);
}

/** Fixed, whatever the machine's own settings are. Change one by `jest.replaceProperty(settings, …)`. */
export const settings: typeof import('./settings').settings = {
  apiAddress: 'http://127.0.0.1:4010',
  webHost: 'www.marevo.test',
  agentsAddress: 'https://agents.marevo.test',
  merchantsDownloadAddress: 'https://merchants.marevo.test/download',
  mapAddress: 'https://map.marevo.test',
  mapToken: 'pk.test',
  mapTokenPrefix: 'pk.',
  cardPaymentDomain: 'cards.marevo.test',
  pushProjectId: '',
  releaseHosts: {
    consumer: 'www.marevo.test',
    merchants: 'merchants.marevo.test',
    'delivery-partners': 'delivery.marevo.test',
    'pudo-partners': 'pudo.marevo.test',
    operations: 'operations.marevo.test',
  },
  devLoginEnabled: false,
  devAutoLoginPhone: '',
};

export const askForCamera: typeof import('./askForCamera').askForCamera = fake(async () => answers.cameraRefusal);
export const pickPhoto: typeof import('./pickPhoto').pickPhoto = fake(async () => answers.photo);
export const onPhotoChosen: typeof import('./onPhotoChosen').onPhotoChosen = fake((listener) =>
  listen(choiceListeners, listener),
);
export const takeLostPhoto: typeof import('./takeLostPhoto').takeLostPhoto = fake(async () => answers.lostPhoto);
export const pickVideoFile: typeof import('./pickVideoFile').pickVideoFile = fake(async () => answers.video);
export const discardFile: typeof import('./discardFile').discardFile = fake(() => undefined);
export const forgetPictures: typeof import('./forgetPictures').forgetPictures = fake(() => undefined);
export const fileSize: typeof import('./fileBytes').fileSize = fake(async () => answers.fileBytes?.length);
export const keepPicture: typeof import('./keepPicture').keepPicture = fake(
  async ({ base64, mimeType }) => `data:${mimeType};base64,${base64}`,
);
export const readFileRange: typeof import('./fileBytes').readFileRange = fake(async (uri, position, length) => {
  const kept = uri.startsWith('data:') && Buffer.from(uri.slice(uri.indexOf(',') + 1), 'base64');
  const bytes = kept || Buffer.from(answers.fileBytes ?? []);
  return bytes.subarray(position, position + length).toString('base64');
});

export const secureStore: typeof import('./secureStore').secureStore = {
  available: fake(async () => answers.secureStoreAvailable),
  get: fake(async (key) => answers.secureItems.get(key)?.value ?? null),
  set: fake(async (key, value, accessibility) => void answers.secureItems.set(key, { value, accessibility })),
  remove: fake(async (key) => void answers.secureItems.delete(key)),
};

export const keyValueStore: typeof import('./keyValueStore').keyValueStore = {
  getItem: fake(async (key) => answers.storedItems.get(key) ?? null),
  setItem: fake(async (key, value) => void answers.storedItems.set(key, value)),
  setMany: fake(async (items) => {
    for (const [key, value] of items) answers.storedItems.set(key, value);
  }),
  removeItem: fake(async (key) => void answers.storedItems.delete(key)),
  getAllKeys: fake(async () => [...answers.storedItems.keys()]),
};

// Real AES, so that a test also sees what must not open.
const keyOf = (hex: string) => ({ encoded: async () => hex }) as unknown as CipherKey;
const bytesOf = async (key: CipherKey) => Buffer.from(await key.encoded('hex'), 'hex');

export const cipher: typeof import('./cipher').cipher = {
  generateKey: fake(async () => keyOf(nodeRandomBytes(32).toString('hex'))),
  exportKey: fake((key) => key.encoded('hex')),
  importKey: fake(async (hex) => {
    if (!/^[0-9a-f]{64}$/i.test(hex)) throw new Error('Not an AES-256 key.');
    return keyOf(hex);
  }),
  seal: fake(async (key, bytes, extraData) => {
    const nonce = nodeRandomBytes(12);
    const aes = createCipheriv('aes-256-gcm', await bytesOf(key), nonce).setAAD(extraData);
    return Buffer.concat([nonce, aes.update(bytes), aes.final(), aes.getAuthTag()]).toString('base64');
  }),
  open: fake(async (key, sealed, extraData) => {
    const data = Buffer.from(sealed, 'base64');
    const aes = createDecipheriv('aes-256-gcm', await bytesOf(key), data.subarray(0, 12));
    aes.setAAD(extraData).setAuthTag(data.subarray(-16));
    return new Uint8Array(Buffer.concat([aes.update(data.subarray(12, -16)), aes.final()]));
  }),
};

export const randomUuid: typeof import('./random').randomUuid = fake(() => randomUUID());
export const randomBytes: typeof import('./random').randomBytes = fake(
  (count) => new Uint8Array(nodeRandomBytes(count)),
);

export const deviceAuth: typeof import('./deviceAuth').deviceAuth = {
  isSupported: fake(async () => answers.authSupported),
  isEnrolled: fake(async () => answers.authEnrolled),
  authenticate: fake(async () => answers.authPassed),
};
export const openSecuritySettings: typeof import('./phoneSettings').openSecuritySettings = fake(async () => undefined);
export const openAppSettings: typeof import('./phoneSettings').openAppSettings = fake(async () => undefined);
export const offerAppSettings: typeof import('./phoneSettings').offerAppSettings = fake(() => undefined);

export const push: typeof import('./push').push = {
  isSupported: fake(() => answers.pushSupported),
  isPermitted: fake(async () => answers.pushPermitted),
  askPermission: fake(async () => {
    answers.pushPermitted = answers.pushAllowed;
    return answers.pushAllowed;
  }),
  isSilenced: fake(async () => answers.pushSilenced),
  token: fake(async () => answers.pushToken),
  unregister: fake(async () => undefined),
  onTap: fake((listener) => listen(tapListeners, listener)),
  lastTap: fake(async () => answers.lastTap),
  forgetLastTap: fake(async () => {
    answers.lastTap = null;
  }),
};

export const location: typeof import('./location').location = {
  askPermission: fake(async () => answers.locationAllowed),
  currentPosition: fake(async () => {
    if (!answers.position) throw new Error('No position within the time limit.');
    return answers.position;
  }),
};

export const links: typeof import('./links').links = {
  open: fake(async () => undefined),
  dial: fake(async () => undefined),
  opening: fake(async () => answers.openingLink),
  onLink: fake((listener) => listen(linkListeners, listener)),
};

export const share: typeof import('./share').share = {
  text: fake(async () => undefined),
  file: fake(async () => undefined),
  removeFiles: fake(() => undefined),
};
export const saveFile: typeof import('./saveFile').saveFile = fake(async ({ isStillWanted = () => true }) =>
  answers.folderPicked && isStillWanted() ? 'saved' : 'cancelled',
);

export const deviceInfo: typeof import('./deviceInfo').deviceInfo = fake(() => ({
  platform: 'android',
  maker: 'Tecno',
  model: 'Pop 7',
}));
export const installedVersion: typeof import('./installedVersion').installedVersion = fake(() => answers.version);
export const isDevelopmentBuild: typeof import('./isDevelopmentBuild').isDevelopmentBuild = fake(
  () => answers.developmentBuild,
);
export const loadAppFonts: typeof import('./loadAppFonts').loadAppFonts = fake(() => undefined);

/** The player is a bare element: `fireEvent(screen.getByLabelText('Video: …'), 'fail')` makes the video fail. */
export const loadVideoPlayer: typeof import('./loadVideoPlayer').loadVideoPlayer = fake(
  async () => (props) => createElement('VideoPlayer', props),
);
