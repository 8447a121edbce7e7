import { isOnline, setOnline } from './networkMonitor';

const UNSTEADY = { returns: 5, withinMs: 30_000 } as const;
/** How long no answer must have come before an unsteady connection counts as lost. */
const SILENCE_MS = 5000;

let returns: number[] = [];
let answeredAt = 0;

/** An answer has come, so the platform API can be reached. */
export function noteAnswer(): void {
  answeredAt = Date.now();
  if (!isOnline()) returns = [...returns, answeredAt].slice(-UNSTEADY.returns);
  setOnline(true);
}

/**
 * A call got no answer, so the connection counts as lost, unless it has just come back several times. Each time it
 * does, pages read everything again: if some calls are cut off and others answered, they would never stop.
 */
export function noteLostCall(): void {
  const now = Date.now();
  const [first = 0] = returns;
  const isUnsteady = returns.length === UNSTEADY.returns && now - first < UNSTEADY.withinMs;
  if (!isUnsteady || now - answeredAt > SILENCE_MS) setOnline(false);
  // The connection is still unsteady, so the 30 seconds begin again.
  else returns.fill(now);
}
