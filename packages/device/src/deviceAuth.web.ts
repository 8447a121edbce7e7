import type { deviceAuth as phone } from './deviceAuth';

export const deviceAuth: typeof phone = {
  isSupported: async () => false,
  isEnrolled: async () => false,
  authenticate: async () => false,
};
