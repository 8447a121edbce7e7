import { type AndroidRelease, isReleaseFile, type ReleasedApp, type ReleaseManifest } from './releaseManifest';

export type UpdateDecision = { kind: 'none' } | { kind: 'optional' | 'required'; release: AndroidRelease };

export const NO_UPDATE: UpdateDecision = { kind: 'none' };

/** What the manifest means for the installed build. A manifest that is unfit, or meant for another app, is ignored. */
export function decideUpdate(
  app: ReleasedApp,
  installedCode: number | null,
  manifest: Partial<ReleaseManifest> | null,
  installedPackage: string | null,
): UpdateDecision {
  const release = manifest?.android;
  if (!installedCode || !release || !Number.isInteger(release.versionCode)) return NO_UPDATE;
  if (manifest.app !== app || (installedPackage && manifest.package !== installedPackage)) return NO_UPDATE;
  if (!isReleaseFile(app, release.url) || release.versionCode <= installedCode) return NO_UPDATE;
  return { kind: installedCode < (release.minSupportedVersionCode ?? 0) ? 'required' : 'optional', release };
}
