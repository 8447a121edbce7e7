import type { deviceInfo as phone } from './deviceInfo';

export const deviceInfo: typeof phone = () => ({ platform: 'web' });
