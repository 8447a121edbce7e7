import { cipher, keyValueStore, secureStore, settings } from '@marevo/device';
import {
  configureAccountKit,
  configureFileLinks,
  configureOfflineStorage,
  createNativeOfflineSealer,
  startNetworkMonitor,
  trackedFetch,
} from '@marevo/ui';
import { apiAddress, setBaseUrl } from './apiAddress';
import { signedInAgent } from './bearerToken';
import { request } from './request';

const PROBE_MS = 10_000;
const sealer = createNativeOfflineSealer('marevo.agents.offline_key', secureStore, cipher);

/**
 * Offline storage, the network probe, the account kit and the rule for file links exist once for the whole process, as
 * does the handler of server challenges; whoever sets one last wins. An assisted session sets its own, so this runs at
 * the start and again after each assisted session.
 */
export function startServices(): void {
  setBaseUrl(settings.apiAddress);
  configureAccountKit({
    app: 'MAREVO_AGENT',
    request,
    device: () => ({ label: 'Marevo Agents', platform: 'android' }),
  });
  configureOfflineStorage({
    storage: keyValueStore,
    app: 'agents',
    scope: signedInAgent,
    exactAccountScope: true,
    sealer,
  });
  configureFileLinks((link) => (link.startsWith('/') ? apiAddress() + link : link));
  startNetworkMonitor(() => trackedFetch(`${apiAddress()}/health`, undefined, { timeoutMs: PROBE_MS }));
}
