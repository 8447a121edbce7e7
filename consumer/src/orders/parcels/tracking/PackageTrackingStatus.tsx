import { Badge, formatDateTime, Stack, ThemedText } from '@marevo/ui';
import type { PackageTracking } from '../../../records/orders/packageTracking';
import { windowText } from '../../../texts/windowText';
import { Muted } from '../../Muted';

/** Whether a parcel is late, and how current its tracking is. */
export function PackageTrackingStatus({ tracking: { freshness, delay } }: { tracking: PackageTracking }) {
  const { state, explanation, expected_next: next, expected_by: by } = freshness;
  const isExplained = !delay && (state === 'ON_TRACK' || state === 'OVERDUE');
  const notes = [
    isExplained && explanation,
    state === 'ON_TRACK' && next && `Next update expected: ${next}${by ? `, by ${formatDateTime(by)}` : ''}`,
  ].filter((note) => typeof note === 'string');
  if (!delay && notes.length === 0) return null;
  return (
    <Stack gap={1}>
      {delay && <Delay {...delay} />}
      {notes.map((note) => (
        <Muted key={note} text={note} />
      ))}
    </Stack>
  );
}

type DelayProps = NonNullable<PackageTracking['delay']>;

const Delay = ({ reason, updated_estimate: now, previous_estimate: before }: DelayProps) => (
  <>
    <Badge tone="alert">Delayed</Badge>
    <ThemedText>{reason}</ThemedText>
    {now && <ThemedText>{`Updated delivery estimate: ${windowText(now)}`}</ThemedText>}
    {now && before && <Muted text={`Previous estimate: ${windowText(before)}`} />}
  </>
);
