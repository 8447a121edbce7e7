import { cipher, keyValueStore, secureStore } from '@marevo/device';
import {
  configureFileLinks,
  configureOfflineStorage,
  createNativeOfflineSealer,
  setOfflineQueueSession,
  startNetworkMonitor,
  trackedFetch,
} from '@marevo/ui';
import { getApiBaseUrl } from './baseUrl';
import { getCustomerScope, sessionRevision } from './clientSession';

// Offline storage and its queue, the network probe and the rule for file links exist once for the whole process, and
// whoever sets one last wins. This file sets them for the feature set, once; each entry of the package imports it, since
// a read that began before the storage was set up would count as another account's. After each assisted session the
// agents app sets its own probe and rule again; they reach the same platform API.

const PROBE_MS = 10_000;

configureOfflineStorage({
  storage: keyValueStore,
  app: 'consumer',
  scope: getCustomerScope,
  scopeRevision: sessionRevision,
  exactAccountScope: true,
  sealer: createNativeOfflineSealer('fdecgx_ntozbvxm_adrgxeq_lwh_e6', secureStore, cipher),
});
setOfflineQueueSession(null);
startNetworkMonitor(() => trackedFetch(`${getApiBaseUrl()}/health`, undefined, { timeoutMs: PROBE_MS }));
configureFileLinks((link) => (link.startsWith('/') ? getApiBaseUrl() + link : link));
