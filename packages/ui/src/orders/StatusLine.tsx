import { StyleSheet, View } from 'react-native';
import { Badge, type BadgeTone } from '../controls/cards/Badge';
import { ThemedText } from '../controls/text/ThemedText';
import { formatDateTime } from '../format/formatDate';
import { useTheme } from '../theme/ThemeProvider';
import { TOKENS } from '../theme/tokens';

export interface StatusLineProps {
  label: string;
  /** "alert" stands for a status that needs somebody. */
  tone?: BadgeTone;
  hideLabel?: boolean;
  steps?: readonly string[];
  /** The position of the step reached. */
  reached?: number | null;
  /** Shown in place of the steps if none is reached. */
  offTrackNote?: string;
  waitingOn?: string | null;
  at?: string | null;
  atLabel?: string;
}

/** Where something stands: its status, the steps of its way, and whom it waits for. */
export function StatusLine({
  label,
  tone = 'neutral',
  hideLabel = false,
  steps = [],
  reached,
  offTrackNote,
  waitingOn,
  at,
  atLabel = 'Since',
}: StatusLineProps) {
  const shown = reached != null && steps[reached] !== undefined ? reached : null;
  if (hideLabel && shown === null && !offTrackNote && !waitingOn && !at) return null;
  return (
    <View style={styles.column}>
      {!hideLabel && (
        <View style={styles.head}>
          <ThemedText variant="subheading" accessibilityRole="header">
            {label}
          </ThemedText>
          <Badge tone={tone}>{tone === 'alert' ? 'Needs attention' : 'On track'}</Badge>
        </View>
      )}
      {shown !== null && <Steps steps={steps} reached={shown} />}
      {shown === null && offTrackNote ? <ThemedText variant="bodySmall">{offTrackNote}</ThemedText> : null}
      {waitingOn ? <ThemedText variant="bodySmall" tone="muted">{`Waiting on: ${waitingOn}`}</ThemedText> : null}
      {at ? <ThemedText variant="bodySmall" tone="muted">{`${atLabel} ${formatDateTime(at)}`}</ThemedText> : null}
    </View>
  );
}

function Steps({ steps, reached }: { steps: readonly string[]; reached: number }) {
  const theme = useTheme();
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={`Step ${reached + 1} of ${steps.length}: ${steps[reached]}`}
      accessibilityValue={{ min: 1, max: steps.length, now: reached + 1 }}
      style={styles.steps}
    >
      {steps.map((step, index) => (
        <View key={step} style={styles.step}>
          <View style={[styles.bar, { backgroundColor: index <= reached ? theme.primaryAction : theme.border }]} />
          <ThemedText
            variant="caption"
            tone={index <= reached ? undefined : 'muted'}
            style={index === reached && styles.current}
          >
            {step}
          </ThemedText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 8 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  steps: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  step: { minWidth: 84, flexGrow: 1, flexBasis: 0, gap: 4 },
  bar: { height: 4, borderRadius: TOKENS.radius.pill },
  current: { fontWeight: '700' },
});
