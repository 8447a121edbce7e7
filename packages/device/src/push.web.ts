import type { push as phone } from './push';

export const push: typeof phone = {
  isSupported: () => false,
  isPermitted: async () => false,
  askPermission: async () => false,
  isSilenced: async () => false,
  token: async () => null,
  unregister: async () => undefined,
  onTap: () => () => undefined,
  lastTap: async () => null,
  forgetLastTap: async () => undefined,
};
