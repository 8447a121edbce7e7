import { useEffect, useState } from 'react';
import { Animated, type DimensionValue, Platform, type StyleProp, type ViewStyle } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';
import { TOKENS } from '../theme/tokens';
import { useReducedMotion } from '../theme/useReducedMotion';

interface SkeletonProps {
  width?: DimensionValue;
  height?: number;
  radius?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A block in the place and size of something that is loading. */
export function Skeleton({ width = '100%', height = 14, radius = TOKENS.radius.sm, style, testID }: SkeletonProps) {
  const { neutralBg } = useTheme();
  const opacity = usePulse();
  return (
    <Animated.View
      testID={testID}
      aria-hidden
      style={[{ width, height, borderRadius: radius, backgroundColor: neutralBg, opacity }, style]}
    />
  );
}

/** An opacity that fades and returns without end, or stands still if the user wants less motion. */
function usePulse() {
  const [opacity] = useState(() => new Animated.Value(1));
  const still = useReducedMotion();

  useEffect(() => {
    if (still) return;
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 700, useNativeDriver: Platform.OS !== 'web' });
    const pulse = Animated.loop(Animated.sequence([fade(0.55), fade(1)]));
    pulse.start();
    return () => {
      pulse.stop();
      opacity.setValue(1);
    };
  }, [opacity, still]);

  return opacity;
}
