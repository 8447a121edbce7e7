import { installedVersion } from '@marevo/device';

export function installedAndroidVersion(): { versionCode: number | null; package: string | null } {
  const { versionCode, packageName } = installedVersion();
  return { versionCode, package: packageName };
}
