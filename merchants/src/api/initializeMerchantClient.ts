import { cipher, keyValueStore, secureStore } from '@marevo/device';
import {
  configureFileLinks,
  configureOfflineStorage,
  createNativeOfflineSealer,
  healthProbe,
  migrateOfflineStorageToEncrypted,
  startNetworkMonitor,
} from '@marevo/ui';
import { currentSession, getAuthToken, sessionRevision } from './clientSession';

const offlineSealer = createNativeOfflineSealer('ruoalk_klfycozai_tzcpauv_nnh_u3', secureStore, cipher);

let isStarted = false;

/** Starts what a merchant's own sign-in needs of the device, once for the process. An agent's session needs none of it. */
export function initializeMerchantClient(): void {
  if (isStarted) return;
  isStarted = true;
  const address = (path: string) => currentSession().merchantBase + path;
  configureOfflineStorage({
    storage: keyValueStore,
    app: 'merchants',
    // The phone names what it keeps by a hash of this token, never by the token itself.
    scope: getAuthToken,
    scopeRevision: sessionRevision,
    sealer: offlineSealer,
  });
  migrateOfflineStorageToEncrypted().catch(() => undefined);
  startNetworkMonitor(healthProbe(() => address('')));
  configureFileLinks((link) => (link.startsWith('/') ? address(link) : link));
}
