import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet } from 'react-native';
import { Icon } from '../controls/icons/Icon';
import { Pressable } from '../controls/Pressable';
import { ThemedText } from '../controls/text/ThemedText';
import { useHighlight } from '../controls/useHighlight';
import { ASSISTANT_FAB_SIZE } from '../layout/navigation/floatingAssistant';
import { useKeyboardShown } from '../surroundings/useKeyboardShown';
import { useSafeInsets } from '../surroundings/useSafeInsets';
import { accentOf } from '../theme/accentOf';
import { useTheme } from '../theme/ThemeProvider';
import { TOKENS } from '../theme/tokens';
import { useReducedMotion } from '../theme/useReducedMotion';

interface AssistantFabProps {
  onPress: () => void;
  /** For a place that reaches down to the edge of the display. */
  bottomInset?: boolean;
  /** Name of the current route: a change looks at the keyboard afresh. */
  routeKey?: string;
  testID?: string;
}

/** Opens the assistant. It floats over the content and leaves the room to the keyboard. */
export function AssistantFab({ onPress, bottomInset = false, routeKey, testID = 'assistant-fab' }: AssistantFabProps) {
  const theme = useTheme();
  const insets = useSafeInsets();
  const { focusRing, handlers } = useHighlight();
  const grown = useEntrance();
  const accent = accentOf(theme);
  if (useKeyboardShown(routeKey)) return null;

  const scale = grown.interpolate({ inputRange: [0, 1], outputRange: [0.6, 1] });
  const bottom = TOKENS.space[4] + (bottomInset ? insets.bottom : 0);
  return (
    <Animated.View style={[styles.place, { bottom, opacity: grown, transform: [{ scale }] }]}>
      <Pressable
        testID={testID}
        accessibilityRole="button"
        accessibilityLabel="Open Marevo AI"
        accessibilityHint="Opens Marevo AI full screen. Go back to return here."
        onPress={onPress}
        {...handlers}
        style={({ pressed }) => [
          styles.pill,
          { backgroundColor: theme.chrome, borderColor: accent },
          pressed && styles.pressed,
          focusRing && [focusRing, { outlineWidth: 3, outlineColor: accent }],
        ]}
      >
        <Icon name="assistant" size={22} color={theme.chromeText} />
        <ThemedText
          variant="button"
          numberOfLines={1}
          maxFontSizeMultiplier={1.5}
          style={[styles.label, { color: theme.chromeText }]}
        >
          Chat with Marevo AI
        </ThemedText>
      </Pressable>
    </Animated.View>
  );
}

/** Rises to 1 once, when the button comes on screen. */
function useEntrance() {
  const still = useReducedMotion();
  const [grown] = useState(() => new Animated.Value(still ? 1 : 0));
  useEffect(() => {
    if (still) {
      grown.setValue(1);
      return;
    }
    const growth = Animated.timing(grown, {
      toValue: 1,
      duration: TOKENS.motion.base,
      easing: Easing.out(Easing.back(1.6)),
      useNativeDriver: Platform.OS !== 'web',
    });
    growth.start();
    return () => growth.stop();
  }, [grown, still]);
  return grown;
}

const styles = StyleSheet.create({
  place: { position: 'absolute', right: TOKENS.space[4], maxWidth: '90%', pointerEvents: 'box-none' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: TOKENS.space[2],
    height: ASSISTANT_FAB_SIZE,
    paddingHorizontal: 20,
    borderWidth: 2,
    borderRadius: TOKENS.radius.pill,
    shadowColor: TOKENS.shadowColor,
    ...TOKENS.elevation.raised,
  },
  pressed: { opacity: 0.85 },
  label: { flexShrink: 1 },
});
