import type { installedVersion as phone } from './installedVersion';

export const installedVersion: typeof phone = () => ({
  versionName: '1.0.0',
  versionCode: 1,
  packageName: 'ug.marevo.agents',
});
