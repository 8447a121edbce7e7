import { Icon, type IconName, statusColors, ThemedText, useTheme } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';

const STEPS: readonly (readonly [label: string, icon: IconName])[] = [
  ['Order sent', 'receipt'],
  ['Shop accepted', 'store'],
  ['Paid — shop prepares', 'boxes'],
  ['Goods sent', 'truck'],
  ['Handover confirmed', 'package-check'],
];

interface BuyerOrderStepsProps {
  /** The step that the order has reached. */
  step: number;
  /** Nothing is left to do after the handover. */
  isComplete: boolean;
}

/** The way of an order from sending it to the handover. */
export function BuyerOrderSteps({ step, isComplete }: BuyerOrderStepsProps) {
  const theme = useTheme();
  return (
    <View style={styles.steps}>
      {STEPS.map(([name, icon], index) => {
        const label = isComplete && index === STEPS.length - 1 ? 'Order complete' : name;
        const isDone = index < step;
        const isNow = index === step;
        const color = isDone ? statusColors(theme, 'success').fg : isNow ? theme.text : theme.textMuted;
        return (
          <View key={name} style={styles.step}>
            <Icon name={isDone ? 'check-circle' : icon} size={24} color={color} />
            <ThemedText tone={index > step ? 'muted' : 'default'} style={[styles.label, isNow && styles.now]}>
              {isNow ? `${label} — now` : label}
            </ThemedText>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  // Close together, so that what to do next stands on the first screen.
  steps: { gap: 8 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flexShrink: 1 },
  now: { fontWeight: '700' },
});
