import { settings } from '@marevo/device';
import {
  configureAccountKit,
  configureFileLinks,
  healthProbe,
  setMapboxPublicToken,
  startNetworkMonitor,
} from '@marevo/ui';
import { apiAddress, setBaseUrl } from './apiAddress';
import { request } from './request';

/**
 * The network probe, the account kit and the rule for file links exist once for the whole process, as do offline
 * storage and the handler of server challenges. An assisted session sets its own, so this runs at the start and again
 * after each assisted session.
 */
export function startServices(): void {
  setBaseUrl(settings.apiAddress);
  configureAccountKit({
    app: 'MAREVO_AGENT',
    request,
    device: () => ({ label: 'Marevo Agents', platform: 'android' }),
  });
  configureFileLinks((link) => (link.startsWith('/') ? apiAddress() + link : link));
  setMapboxPublicToken(settings.mapToken);
  startNetworkMonitor(healthProbe(apiAddress));
}
