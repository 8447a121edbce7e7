import type { NetworkProbe } from './networkMonitor';
import { trackedFetch } from './trackedFetch';

/** A phone holds only a few connections to one host: probes without an end would take them all. */
const PROBE_MS = 10_000;

/** For `startNetworkMonitor`: asks the platform API at the address of the moment for a sign of life. */
export const healthProbe =
  (address: () => string): NetworkProbe =>
  () =>
    trackedFetch(`${address()}/health`, undefined, { timeoutMs: PROBE_MS });
