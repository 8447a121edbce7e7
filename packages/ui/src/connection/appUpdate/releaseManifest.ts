import { settings } from '@marevo/device';

/** Where each app of the family is handed out as an installable file. */
export const RELEASE_HOSTS = settings.releaseHosts;

export type ReleasedApp = keyof typeof RELEASE_HOSTS;

export interface AndroidRelease {
  versionCode: number;
  versionName: string;
  /** The installable file. */
  url: string;
  /** Installed builds below it must update. */
  minSupportedVersionCode?: number;
}

export interface ReleaseManifest {
  app: string;
  package: string;
  android: AndroidRelease;
}

const downloads = (app: ReleasedApp) => `https://${RELEASE_HOSTS[app]}/download/`;

export const releaseManifestUrl = (app: ReleasedApp) => `${downloads(app)}release.json`;

/** Whether the address leads to an installable file on the app's own release host. */
export const isReleaseFile = (app: ReleasedApp, url: unknown) =>
  typeof url === 'string' && url.startsWith(downloads(app)) && url.endsWith('.apk');
