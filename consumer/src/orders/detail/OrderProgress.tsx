import { Icon, InlineAlert, ThemedText, tintForeground, useTheme } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { orderStatusText, TIMELINE_STEPS, timelineReached } from '../../texts/orderTexts';

interface OrderProgressProps {
  state: string;
  /** The order has left the usual way: no step stands out. */
  isOffTrack: boolean;
}

/** The steps of an order, the reached ones marked. */
export function OrderProgress({ state, isOffTrack }: OrderProgressProps) {
  const theme = useTheme();
  const accent = tintForeground(theme.chromeAccent ?? theme.primaryAction, theme);
  const reached = isOffTrack ? -1 : timelineReached(state);
  return (
    <View
      // Drawn anew, since Android keeps a label that is taken away.
      key={`${isOffTrack}`}
      accessible
      accessibilityLabel={isOffTrack ? undefined : `Progress: ${TIMELINE_STEPS[reached]}`}
    >
      {TIMELINE_STEPS.map((step, index) => {
        const isReached = index <= reached;
        const fill = isReached ? { backgroundColor: accent, borderColor: accent } : { borderColor: theme.border };
        const rail = index < reached ? accent : theme.border;
        return (
          <View key={step} style={styles.step}>
            <View style={styles.marks}>
              <View style={[styles.marker, fill]}>
                {isReached && <Icon name="check" size={12} color={theme.surface} />}
              </View>
              {index < TIMELINE_STEPS.length - 1 && <View style={[styles.rail, { backgroundColor: rail }]} />}
            </View>
            <ThemedText
              tone={isReached ? undefined : 'muted'}
              style={index === reached ? styles.current : isReached && styles.passed}
            >
              {step}
            </ThemedText>
          </View>
        );
      })}
      {isOffTrack && (
        <InlineAlert tone="warning">
          {state === 'RESOLVED_REFUND' ? 'Check the refund payment with Marevo.' : orderStatusText(state)}
        </InlineAlert>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 12, minHeight: 40 },
  marks: { alignItems: 'center', width: 20 },
  marker: { width: 20, height: 20, borderRadius: 10, borderWidth: 2, alignItems: 'center', justifyContent: 'center' },
  rail: { flex: 1, width: 2 },
  current: { fontWeight: '700' },
  passed: { fontWeight: '600' },
});
