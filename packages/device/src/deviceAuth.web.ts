import type { deviceAuth as phone } from './deviceAuth';

/**
 * A browser has no screen lock. On a developer's own machine the browser's question stands in for the phone's prompt,
 * so that the lock can be tried and tested; the phone never gets this file.
 */
const isOwnMachine = () => ['localhost', '127.0.0.1'].includes(window.location.hostname);

export const deviceAuth: typeof phone = {
  isSupported: async () => isOwnMachine(),
  isEnrolled: async () => isOwnMachine(),
  authenticate: async (prompt) => isOwnMachine() && window.confirm(prompt),
};
