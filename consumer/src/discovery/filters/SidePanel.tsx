/*
 * Shows its children in a panel at the right edge of a transparent modal. The space left of the
 * panel is one large button that calls `onClose`, while the system's back request goes to
 * `onBack`, so the caller can step back inside the panel first. The modal's own animation is off
 * because the panel itself slides in.
 */
import { KeyboardFrame, Modal, Pressable, useSlideIn, useTheme, useWindowInsets } from '@marevo/ui';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';

interface SidePanelProps {
  label: string;
  /** Names the space beside the panel, which closes it. */
  closeLabel: string;
  onClose: () => void;
  /** Called by the phone's back button. */
  onBack: () => void;
  children: ReactNode;
}

/** Slides in from the right edge, over the darkened screen. */
export function SidePanel({ label, closeLabel, onClose, onBack, children }: SidePanelProps) {
  const { surface } = useTheme();
  // There is no left inset, as the panel's left side lies inside the screen.
  const { top, right, bottom } = useWindowInsets();
  const window = useWindowDimensions().width;
  // A window 360 wide gives 295 and leaves 65 for the backdrop; at 600 the result of 492 is capped
  // to 440.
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

const styles = StyleSheet.create({
  screen: { flex: 1, flexDirection: 'row', overflow: 'hidden' },
  backdrop: { flex: 1, backgroundColor: '#00000080' },
  panel: { height: '100%' },
  content: { flex: 1, minHeight: 0 },
});
