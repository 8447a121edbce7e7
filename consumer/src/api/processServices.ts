import { cipher, keyValueStore, secureStore } from '@marevo/device';
import {
  configureFileLinks,
  configureOfflineStorage,
  createNativeOfflineSealer,
  startNetworkMonitor,
  trackedFetch,
} from '@marevo/ui';
import { getApiBaseUrl } from './baseUrl';
import { getCustomerScope, sessionRevision } from './clientSession';

// Offline storage, the network probe and the rule for file links exist once for the whole process, and whoever sets one
// last wins. This file sets all three for the feature set, once, when the client is first loaded. After each assisted
// session the agents app sets its own probe and rule again; they reach the same platform API.

const PROBE_MS = 10_000;

configureOfflineStorage({
  storage: keyValueStore,
  app: 'consumer',
  scope: getCustomerScope,
  scopeRevision: sessionRevision,
  exactAccountScope: true,
  sealer: createNativeOfflineSealer('fdecgx_ntozbvxm_adrgxeq_lwh_e6', secureStore, cipher),
});
startNetworkMonitor(() => trackedFetch(`${getApiBaseUrl()}/health`, undefined, { timeoutMs: PROBE_MS }));
configureFileLinks((link) => (link.startsWith('/') ? getApiBaseUrl() + link : link));
