import { keyValueStore } from '@marevo/device';
import { createSessionVault } from '@marevo/ui';

/** Where the sign-in of a merchant on this device outlives the app. */
export const sessionVault = createSessionVault('marevo_merchants_session', keyValueStore);
