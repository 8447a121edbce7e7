import { KeyboardFrame, Modal, useReducedMotion, useSafeInsets, useTheme } from '@marevo/ui';
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Platform, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

interface SidePanelProps {
  label: string;
  /** Names the space beside the panel, which closes it. */
  closeLabel: string;
  onClose: () => void;
  /** The phone's back button. */
  onBack: () => void;
  children: ReactNode;
}

const SLIDE_MS = 180;

/** Slides in from the right edge, over the darkened screen. */
export function SidePanel({ label, closeLabel, onClose, onBack, children }: SidePanelProps) {
  const { surface } = useTheme();
  const { top, right, bottom } = useSafeInsets();
  const window = useWindowDimensions().width;
  const width = Math.min(440, Math.round(0.82 * window));
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      onRequestClose={onBack}
      accessibilityLabel={label}
    >
      <View style={styles.screen}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={closeLabel}
          onPress={onClose}
          style={styles.backdrop}
        />
        <Animated.View style={[styles.panel, { width, transform: [{ translateX: useSlideIn(width) }] }]}>
          <KeyboardFrame>
            <View
              style={[
                styles.content,
                { backgroundColor: surface, paddingTop: top, paddingRight: right, paddingBottom: bottom },
              ]}
            >
              {children}
            </View>
          </KeyboardFrame>
        </Animated.View>
      </View>
    </Modal>
  );
}

/** From the panel's width to 0, and again when the window gets another size. */
function useSlideIn(width: number) {
  const [offset] = useState(() => new Animated.Value(width));
  const duration = useReducedMotion() ? 0 : SLIDE_MS;
  useEffect(() => {
    offset.setValue(width);
    const slide = Animated.timing(offset, { toValue: 0, duration, useNativeDriver: Platform.OS !== 'web' });
    slide.start();
    return () => slide.stop();
  }, [offset, width, duration]);
  return offset;
}

const styles = StyleSheet.create({
  screen: { flex: 1, flexDirection: 'row', overflow: 'hidden' },
  backdrop: { flex: 1, backgroundColor: '#00000080' },
  panel: { height: '100%' },
  content: { flex: 1, minHeight: 0 },
});
