import { cipher, keyValueStore, secureStore } from '@marevo/device';
import {
  configureFileLinks,
  configureOfflineStorage,
  createNativeOfflineSealer,
  healthProbe,
  setOfflineQueueSession,
  startNetworkMonitor,
} from '@marevo/ui';
import { getApiBaseUrl } from './baseUrl';
import { getCustomerScope, sessionRevision } from './clientSession';

const sealer = createNativeOfflineSealer('fdecgx_ntozbvxm_adrgxeq_lwh_e6', secureStore, cipher);

/**
 * Offline storage and its queue, the network probe and the rule for file links exist once for the whole process, and
 * the last caller sets them. The agents app sets its own after each assisted session, so this runs whenever the shop
 * opens. It runs before the first read, which would otherwise be kept under another account.
 */
export function startProcessServices(): void {
  configureOfflineStorage({
    storage: keyValueStore,
    app: 'consumer',
    scope: getCustomerScope,
    scopeRevision: sessionRevision,
    exactAccountScope: true,
    sealer,
  });
  setOfflineQueueSession(null);
  startNetworkMonitor(healthProbe(getApiBaseUrl));
  configureFileLinks((link) => (link.startsWith('/') ? getApiBaseUrl() + link : link));
}
