import { applicationId, nativeApplicationVersion, nativeBuildVersion } from 'expo-application';

export type InstalledVersion = {
  versionName: string | null;
  /** The number by which Android compares builds. */
  versionCode: number | null;
  packageName: string | null;
};

export function installedVersion(): InstalledVersion {
  const code = Number(nativeBuildVersion);
  return {
    versionName: nativeApplicationVersion,
    versionCode: Number.isInteger(code) && code > 0 ? code : null,
    packageName: applicationId,
  };
}
