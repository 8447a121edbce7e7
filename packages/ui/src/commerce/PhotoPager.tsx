import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '../controls/buttons/Button';
import { ThemedText } from '../controls/text/ThemedText';
import { useScrollFollower } from '../surroundings/useScrollFollower';
import { useTheme } from '../theme/ThemeProvider';
import { useReducedMotion } from '../theme/useReducedMotion';

interface PhotoPagerProps {
  count: number;
  /** The width of the pager, and of each photo. */
  width: number;
  children: ReactNode;
}

/** Photos side by side, turned by swiping or with the buttons below them. */
export function PhotoPager({ count, width, children }: PhotoPagerProps) {
  const { text, border } = useTheme();
  const reducedMotion = useReducedMotion();
  const scroller = useRef<ScrollView>(null);
  const [turnedTo, setTurnedTo] = useState(0);
  const position = Math.min(turnedTo, count - 1);
  /** The photo to which a button is scrolling. Those that it passes on the way must not count. */
  const target = useRef<number>(undefined);

  const goTo = (next: number) => {
    const to = Math.max(0, Math.min(next, count - 1));
    setTurnedTo(to);
    target.current = to;
    scroller.current?.scrollTo({ x: to * width, animated: !reducedMotion });
  };

  const following = useScrollFollower(({ contentOffset }) => {
    const passed = Math.round(contentOffset.x / width);
    if (target.current === undefined) setTurnedTo(passed);
    else if (target.current === passed) target.current = undefined;
  });

  return (
    <View testID="product-gallery" style={styles.gallery}>
      <ScrollView
        ref={scroller}
        horizontal
        keyboardShouldPersistTaps="handled"
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        {...following}
        onScrollBeginDrag={() => {
          target.current = undefined;
        }}
        // When the width changes, every photo moves: bring the present one back.
        onContentSizeChange={() => scroller.current?.scrollTo({ x: position * width, animated: false })}
      >
        {children}
      </ScrollView>
      <View style={styles.controls}>
        <Button
          size="sm"
          variant="secondary"
          disabled={position === 0}
          onPress={() => goTo(position - 1)}
          testID="gallery-previous"
        >
          Previous
        </Button>
        <ThemedText variant="caption" tone="muted" testID="gallery-position">
          {`${position + 1} of ${count}`}
        </ThemedText>
        <Button
          size="sm"
          variant="secondary"
          disabled={position === count - 1}
          onPress={() => goTo(position + 1)}
          testID="gallery-next"
        >
          Next
        </Button>
      </View>
      <View aria-hidden style={styles.dots}>
        {Array.from({ length: count }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
          <View key={index} style={[styles.dot, { backgroundColor: index === position ? text : border }]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  gallery: { gap: 8 },
  controls: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  dots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
