import { Icon, type IconName, ThemedText, tintForeground, useTheme } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import type { FoodOrderView } from './foodOrderView';

type JourneyStep = [icon: IconName, label: string];

const stepsOf = ({ stage, isForCollection }: FoodOrderView): JourneyStep[] => [
  ['clock', 'Waiting'],
  ['restaurant', stage === 'ACCEPTED' ? 'Accepted' : 'Cooking'],
  isForCollection ? ['bag', 'Collect'] : ['bike', 'Delivery'],
  ['check-circle', 'Received'],
];

/**
 * The way of the food in four steps, as long as the whole order is at the same one. No step is marked while the order
 * may have changed.
 */
export function FoodJourney({ food }: { food: FoodOrderView }) {
  const theme = useTheme();
  const { journeyStep, isFresh } = food;
  if (journeyStep === null) return null;
  const accent = tintForeground(theme.primaryAction, theme);
  return (
    <View style={styles.steps}>
      {stepsOf(food).map(([icon, label], index) => {
        const isHere = isFresh && index === journeyStep;
        const isReached = isFresh && index <= journeyStep;
        return (
          <View key={icon} style={styles.step}>
            <View style={[styles.bar, { backgroundColor: isReached ? accent : theme.border }]} />
            <Icon name={icon} size={24} color={isHere ? accent : theme.textMuted} />
            <ThemedText
              variant="caption"
              tone={isHere ? 'default' : 'muted'}
              style={[styles.label, isHere && styles.here]}
            >
              {isHere ? `● ${label}` : label}
            </ThemedText>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  steps: { flexDirection: 'row', gap: 6 },
  step: { flex: 1, alignItems: 'center', gap: 6 },
  bar: { alignSelf: 'stretch', height: 4, borderRadius: 2 },
  label: { textAlign: 'center' },
  here: { fontWeight: '700' },
});
