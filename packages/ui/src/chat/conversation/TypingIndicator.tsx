import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { ThemedText } from '../../controls/text/ThemedText';
import { useTheme } from '../../theme/ThemeProvider';
import { useReducedMotion } from '../../theme/useReducedMotion';

const STEP_MS = 160;
const FADE_MS = 360;
const DIM = 0.35;

/** Shown while the other side or the assistant is working. */
export function TypingIndicator({ label, testID }: { label: string; testID?: string }) {
  const { textMuted, conversationSurface } = useTheme();
  const dots = useWave();
  return (
    // Android would drop a view that draws nothing.
    <View collapsable={false} accessibilityLiveRegion="polite" style={styles.row}>
      <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.dots}>
        {dots.map(({ key, opacity }) => (
          <Animated.View key={key} style={[styles.dot, { backgroundColor: textMuted, opacity }]} />
        ))}
      </View>
      <ThemedText variant="caption" tone="muted" on={conversationSurface} testID={testID} style={styles.label}>
        {label}
      </ThemedText>
    </View>
  );
}

/** Three opacities that rise and fall one after the other, or stand still if the user has asked for less motion. */
function useWave() {
  const [dots] = useState(() => [0, 1, 2].map((key) => ({ key, opacity: new Animated.Value(DIM) })));
  const still = useReducedMotion();

  useEffect(() => {
    if (still) {
      for (const { opacity } of dots) opacity.setValue(0.6);
      return;
    }
    const wave = dots.map(({ key, opacity }) => {
      const fade = (toValue: number) =>
        Animated.timing(opacity, { toValue, duration: FADE_MS, useNativeDriver: Platform.OS !== 'web' });
      const wait = (steps: number) => Animated.delay(STEP_MS * steps);
      opacity.setValue(DIM);
      return Animated.loop(Animated.sequence([wait(key), fade(1), fade(DIM), wait(2 - key)]));
    });
    for (const dot of wave) dot.start();
    return () => {
      for (const dot of wave) dot.stop();
    };
  }, [dots, still]);

  return dots;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dots: { flexDirection: 'row', gap: 4 },
  dot: { width: 7, height: 7, borderRadius: 4 },
  label: { flexShrink: 1 },
});
