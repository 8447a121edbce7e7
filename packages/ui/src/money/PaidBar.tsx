import { StyleSheet, View } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';
import { TOKENS } from '../theme/tokens';

/** How much of a purchase is paid. */
export function PaidBar({ percent }: { percent: number }) {
  const { border, primaryAction } = useTheme();
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={`${percent}% paid`}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={[styles.track, { backgroundColor: border }]}
    >
      <View style={[styles.fill, { width: `${percent}%`, backgroundColor: primaryAction }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 10, borderRadius: TOKENS.radius.pill, overflow: 'hidden' },
  fill: { height: '100%' },
});
