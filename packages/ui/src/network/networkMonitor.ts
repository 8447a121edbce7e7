export interface NetworkStatus {
  online: boolean;
  /** When the answer now shown was kept on the device, in ms since the epoch; null while no kept answer is shown. */
  servedFromCacheAt: number | null;
}

/** If it succeeds, the platform API can be reached. */
export type NetworkProbe = () => Promise<unknown>;

const PROBE_INTERVAL_MS = 15_000;

// One state for the whole process, shared by every feature set. Only browsers know at the start whether they are
// online; a phone counts as online until a call gets no answer.
const knownAtStart: unknown = globalThis.navigator?.onLine;
let status: NetworkStatus = { online: knownAtStart !== false, servedFromCacheAt: null };
let probe: NetworkProbe | undefined;
let probeInterval = PROBE_INTERVAL_MS;
let probeTimer: ReturnType<typeof setInterval> | undefined;
let hearsPlatform = false;
const listeners = new Set<() => void>();

/** Returns the same object until the status changes. */
export const networkStatus = () => status;

/** Whether the platform API could be reached when it was last tried. */
export const isOnline = () => status.online;

export function setOnline(online: boolean): void {
  if (online === status.online) return;
  // Back online, screens read afresh: nothing is shown from the device any more.
  status = { online, servedFromCacheAt: online ? null : status.servedFromCacheAt };
  probeWhileOffline();
  notify();
}

export function markServedFromCache(keptAt: number): void {
  status = { ...status, servedFromCacheAt: keptAt };
  notify();
}

/** Calls the listener after each change, until the returned function is called. */
export function subscribeNetwork(listener: () => void): () => void {
  const call = () => listener();
  listeners.add(call);
  return () => void listeners.delete(call);
}

/**
 * Tries the probe again and again while the device is offline. There is one probe for the whole process and the last
 * caller wins: the agents app sets its own at the start, and again after an assisted session has set another.
 */
export function startNetworkMonitor(next: NetworkProbe, intervalMs = PROBE_INTERVAL_MS): void {
  probe = next;
  probeInterval = intervalMs;
  hearPlatform();
  probeWhileOffline();
}

function notify(): void {
  for (const call of [...listeners]) call();
}

function probeWhileOffline(): void {
  if (status.online) {
    clearInterval(probeTimer);
    probeTimer = undefined;
  } else if (probe) {
    probeTimer ??= setInterval(() => void tryProbe(), probeInterval);
  }
}

async function tryProbe(): Promise<void> {
  try {
    await probe?.();
  } catch {
    return;
  }
  setOnline(true);
}

/** Browsers tell when the connection comes and goes; on a phone there is nothing to listen to. */
function hearPlatform(): void {
  if (hearsPlatform) return;
  hearsPlatform = true;
  globalThis.addEventListener?.('online', () => setOnline(true));
  globalThis.addEventListener?.('offline', () => setOnline(false));
}
