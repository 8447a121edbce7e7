import type { ReactNode } from 'react';
import { Animated, type DimensionValue, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useKeyboardOverlap } from '../../surroundings/useKeyboardOverlap';
import { useWindowInsets } from '../../surroundings/WindowInsets';
import { TOKENS } from '../../theme/tokens';
import { useReducedMotion } from '../../theme/useReducedMotion';
import { useSlideIn } from '../../theme/useSlideIn';
import { Card } from '../cards/Card';
import { Pressable } from '../Pressable';
import { Modal } from './Modal';

interface DialogSheetProps {
  /** Names the dialog for screen readers. */
  label?: string;
  /** Called by the phone's back button and the Escape key. */
  onClose?: () => void;
  /** Lets a tap beside the sheet close it too. */
  dismissible?: boolean;
  /** Spoken name of the space beside the sheet. */
  closeLabel?: string;
  dimColor?: string;
  width: number;
  maxWidth?: DimensionValue;
  /** The largest share of the window's height. */
  maxHeight?: number;
  padding?: 'none' | 'lg';
  /** Slides up and stays at the bottom, within reach of a thumb. */
  atBottom?: boolean;
  children: ReactNode;
  testID?: string;
}

/**
 * A sheet over a dimmed screen, in its middle unless told otherwise. Mount it to open and unmount it to close, so that
 * a sheet that has gone takes no second tap. It stays clear of the edges of the display and of the keyboard.
 */
export function DialogSheet({
  label,
  onClose,
  dismissible = false,
  closeLabel = 'Close the list',
  dimColor = '#00000080',
  width,
  maxWidth = '92%',
  maxHeight = 1,
  padding = 'none',
  atBottom = false,
  children,
  testID,
}: DialogSheetProps) {
  const height = useWindowDimensions().height * maxHeight;
  const translateY = useSlideIn(atBottom ? height : 0);
  const { top, right, bottom, left } = useWindowInsets();
  const { view, overlap, onLayout } = useKeyboardOverlap();
  const edges = {
    paddingTop: top + MARGIN,
    paddingRight: right,
    paddingBottom: Math.max(bottom, overlap) + MARGIN,
    paddingLeft: left,
  };
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={useReducedMotion() ? 'none' : 'fade'}
      onRequestClose={onClose}
      accessibilityLabel={label}
    >
      <View
        ref={view}
        onLayout={onLayout}
        // In a browser, `Modal` is a dialog itself, and a screen reader would announce two.
        {...(Platform.OS !== 'web' && { role: 'dialog', accessibilityLabel: label, 'aria-modal': true })}
        style={[styles.screen, atBottom && styles.bottom, edges]}
      >
        <Animated.View style={[styles.sheet, { width, maxWidth, maxHeight: height }, { transform: [{ translateY }] }]}>
          <Card testID={testID} elevation="raised" padding={padding} style={styles.card}>
            {children}
          </Card>
        </Animated.View>
        {/* Lies behind the sheet, but follows it in the order, so that the focus of a keyboard starts in the sheet. */}
        {dismissible ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={closeLabel}
            // TalkBack goes by place on the screen, and would begin with this. The phone's back button closes the sheet
            // as well.
            importantForAccessibility="no"
            onPress={onClose}
            style={[styles.backdrop, { backgroundColor: dimColor }]}
          />
        ) : (
          <View style={[styles.backdrop, { backgroundColor: dimColor }]} />
        )}
      </View>
    </Modal>
  );
}

const MARGIN = TOKENS.space[4];

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
  backdrop: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  sheet: { zIndex: 1, flexShrink: 1 },
  card: { flexShrink: 1, overflow: 'hidden' },
});
