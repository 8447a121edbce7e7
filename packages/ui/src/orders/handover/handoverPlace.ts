import { location, type Position, withTimeLimit } from '@marevo/device';

/** Where and when something changed hands. Without a position it is the time alone. */
export interface HandoverPlace extends Partial<Position> {
  /** ISO 8601. */
  capturedAt: string;
}

type LocationSource = () => Promise<Position | null | undefined>;

const LIMIT_MS = 10_000;

// One for the whole process: the last caller of `setHandoverLocationSource` wins.
let source: LocationSource | null = () => location.currentPosition({ timeLimitMs: 8000, maxAgeMs: 30_000 });

export function setHandoverLocationSource(next: LocationSource | null): void {
  source = next;
}

/** Never fails: a handover must not wait for a position that the phone can't find. */
export async function captureHandoverPlace(): Promise<HandoverPlace> {
  const capturedAt = new Date().toISOString();
  const position = await withTimeLimit(async () => source?.(), LIMIT_MS).catch(() => undefined);
  if (!position || !Number.isFinite(position.latitude) || !Number.isFinite(position.longitude)) return { capturedAt };
  const { latitude, longitude, accuracyMeters } = position;
  return { latitude, longitude, ...(accuracyMeters != null && { accuracyMeters }), capturedAt };
}
