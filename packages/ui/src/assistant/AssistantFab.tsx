import { useEffect, useState } from 'react';
import { Animated, Easing, type LayoutChangeEvent, Platform, StyleSheet, View } from 'react-native';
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
  /** Set it if the button's place reaches down to the edge of the display. */
  bottomInset?: boolean;
  /** The name of the current route. When it changes, the words go, and the button checks whether the keyboard is up. */
  routeKey?: string;
  testID?: string;
}

/**
 * Opens the assistant. It floats over the content, and hides while the keyboard is up. On the first page after the start,
 * it shows its words for five seconds. From then on it is an icon, which covers less of what people want to tap.
 */
export function AssistantFab({ onPress, bottomInset = false, routeKey, testID = 'assistant-fab' }: AssistantFabProps) {
  const theme = useTheme();
  const insets = useSafeInsets();
  const { focusRing, handlers } = useHighlight();
  const grown = useEntrance();
  const accent = accentOf(theme);
  const isFolded = useIsFolded(routeKey);
  const { minWidth, onLayout } = useWidthForTaps(isFolded);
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
        onLayout={onLayout}
        {...handlers}
        style={[styles.taps, { minWidth }, focusRing && [focusRing, { outlineWidth: 3, outlineColor: accent }]]}
      >
        {({ pressed }) => (
          <View
            style={[
              styles.pill,
              isFolded && styles.circle,
              { backgroundColor: theme.chrome, borderColor: accent },
              pressed && styles.pressed,
            ]}
          >
            <Icon name="assistant" size={22} color={theme.chromeText} />
            {!isFolded && (
              <ThemedText
                variant="button"
                numberOfLines={1}
                maxFontSizeMultiplier={1.5}
                style={[styles.label, { color: theme.chromeText }]}
              >
                Chat with Marevo AI
              </ThemedText>
            )}
          </View>
        )}
      </Pressable>
    </Animated.View>
  );
}

/** How long the words stay. */
const WORDS_MS = 5000;

/** Whether the button has stood somewhere with its words since the app was started. */
let hadWords = false;

/** Whether only the icon is left. It never unfolds again: a button that grows takes taps that were meant for others. */
function useIsFolded(routeKey: string | undefined): boolean {
  const [isFolded, setFolded] = useState(hadWords);
  const [firstRoute] = useState(routeKey);
  if (!isFolded && routeKey !== firstRoute) setFolded(true);
  useEffect(() => {
    hadWords = true;
    const timer = setTimeout(() => setFolded(true), WORDS_MS);
    return () => clearTimeout(timer);
  }, []);
  return isFolded;
}

/** How long after folding a finger may still be on its way to the words. */
const LATE_TAP_MS = 300;

/**
 * For `LATE_TAP_MS` after folding, the button takes taps over its old width: otherwise, a tap on the words would meet
 * what lay below them.
 */
function useWidthForTaps(isFolded: boolean) {
  const [width, setWidth] = useState(0);
  useEffect(() => {
    if (!isFolded) return;
    const timer = setTimeout(() => setWidth(0), LATE_TAP_MS);
    return () => clearTimeout(timer);
  }, [isFolded]);
  return {
    minWidth: isFolded ? width : undefined,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      if (!isFolded) setWidth(nativeEvent.layout.width);
    },
  };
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
  taps: { alignItems: 'flex-end', borderRadius: TOKENS.radius.pill },
  pill: {
    maxWidth: '100%',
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
  circle: { width: ASSISTANT_FAB_SIZE, justifyContent: 'center', paddingHorizontal: 0 },
  pressed: { opacity: 0.85 },
  label: { flexShrink: 1 },
});
