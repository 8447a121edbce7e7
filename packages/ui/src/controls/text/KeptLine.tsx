import { useState } from 'react';
import { View } from 'react-native';
import { TYPE } from '../../theme/typeScale';
import { ThemedText } from './ThemedText';

interface KeptLineProps {
  small?: boolean;
  children?: string | false;
}

/**
 * A line that comes and goes by itself, such as why a button takes no taps. It keeps the room of the longest text that
 * it has held, so that nothing below moves.
 */
export function KeptLine({ small = false, children }: KeptLineProps) {
  const variant = small ? 'bodySmall' : 'body';
  const [minHeight, setMinHeight] = useState<number>(TYPE[variant].lineHeight);
  return (
    <View
      style={{ minHeight }}
      onLayout={({ nativeEvent }) => setMinHeight(Math.max(minHeight, nativeEvent.layout.height))}
    >
      {children ? (
        <ThemedText variant={variant} tone="muted" accessibilityLiveRegion="polite">
          {children}
        </ThemedText>
      ) : null}
    </View>
  );
}
