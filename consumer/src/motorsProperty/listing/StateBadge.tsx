import { Badge, type BadgeTone, lookUp } from '@marevo/ui';

const TONES: Record<string, BadgeTone> = { ACTIVE: 'success', UNDER_OFFER: 'warning' };

/** Whether a listing can still be bought. */
export const StateBadge = ({ state, children }: { state: string; children: string }) => (
  <Badge tone={lookUp(TONES, state)}>{children}</Badge>
);
