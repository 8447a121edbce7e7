import { Badge, formatDateTime, Icon, Row, Stack, ThemedText, useTheme } from '@marevo/ui';
import { View } from 'react-native';
import type { ReturnEstimate } from '../../../records/orders/returnRecords';
import { Muted } from '../../Muted';

interface EstimateBlockProps {
  e: ReturnEstimate;
  /** The first estimate. */
  original?: ReturnEstimate;
  /** It takes longer than was said first. */
  later?: boolean;
}

/** When a return should be complete, and how far it is. */
export function EstimateBlock({ e, original, later = false }: EstimateBlockProps) {
  const { success, textMuted } = useTheme();
  const first = later && original && rangeText(original);
  const stages = e.stages.map(({ label, done }) => `${label}: ${done ? 'done' : 'not yet'}`).join(', ');
  return (
    <Stack gap={1}>
      <ThemedText variant="subheading">Estimated return completion</ThemedText>
      {later && <Badge tone="alert">Return delayed</Badge>}
      <ThemedText>{completionText(e, later)}</ThemedText>
      {first && <Muted text={`First estimate: ${first}`} />}
      <View accessible accessibilityLabel={stages}>
        <Row wrap gap={2}>
          {e.stages.map(({ label, done }) => (
            <Row key={label} gap={1}>
              <Icon name={done ? 'check-circle' : 'clock'} size={14} color={done ? success : textMuted} />
              <ThemedText variant="caption" tone={done ? 'default' : 'muted'}>
                {label}
              </ThemedText>
            </Row>
          ))}
        </Row>
      </View>
      {e.refund_timing ? (
        <ThemedText variant="caption" tone="muted">
          {e.refund_timing}
        </ThemedText>
      ) : null}
    </Stack>
  );
}

function completionText(estimate: ReturnEstimate, later: boolean): string {
  if (estimate.status === 'DONE') return 'The return has been decided.';
  const range = rangeText(estimate);
  if (!range) return 'A time cannot be estimated yet.';
  return later ? `Updated estimate: ${range}` : range;
}

function rangeText({ completion_earliest: earliest, completion_latest: latest }: ReturnEstimate): string | undefined {
  if (!latest) return undefined;
  return earliest ? `${formatDateTime(earliest)} – ${formatDateTime(latest)}` : formatDateTime(latest);
}
