import { isOnline, setOnline } from './networkMonitor';

const UNSTEADY = { returns: 5, withinMs: 30_000 } as const;
/** After so long without any answer, a lost call is a lost connection also then. */
const SILENCE_MS = 5000;

let returns: number[] = [];
let answeredAt = 0;

/** The platform API can be reached. */
export function noteAnswer(): void {
  answeredAt = Date.now();
  if (!isOnline()) returns = [...returns, answeredAt].slice(-UNSTEADY.returns);
  setOnline(true);
}

/**
 * A call got no answer, so the connection counts as lost. Each time it comes back, pages read everything again: where some
 * calls are cut off and others answered, they would never stop.
 */
export function noteLostCall(): void {
  const now = Date.now();
  const [first = 0] = returns;
  const isUnsteady = returns.length === UNSTEADY.returns && now - first < UNSTEADY.withinMs;
  if (!isUnsteady || now - answeredAt > SILENCE_MS) setOnline(false);
  // It goes on: the next 30 seconds begin now.
  else returns.fill(now);
}
