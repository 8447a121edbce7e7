import { keyValueStore } from '@marevo/device';
import { createSessionVault } from '@marevo/ui';

/** Where the sign-in of a customer on this device outlives the app. */
export const sessionVault = createSessionVault('marevo_consumer_session', keyValueStore, {
  strict: true,
  preventRestoreAfterRemove: true,
});
