import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageScroll } from '../../surroundings/PageScroll';
import { useKeyboardOverlap } from '../../surroundings/useKeyboardOverlap';
import { useWindowInsets } from '../../surroundings/WindowInsets';
import { StatusBarOn } from '../../theme/StatusBarOn';
import { TOKENS } from '../../theme/tokens';
import { Modal } from './Modal';

interface CoverLayerProps {
  /** Names the layer for screen readers. */
  label: string;
  color: string;
  /** Called by the phone's back button, which never reaches what is covered. */
  onBack?: () => void;
  children: ReactNode;
  testID?: string;
}

/** Fills the window, with a card in its middle. As a dialog it also covers the dialogs that were open before it. */
export function CoverLayer({ label, color, onBack, children, testID }: CoverLayerProps) {
  const { top, right, bottom, left } = useWindowInsets();
  const { view, overlap, onLayout } = useKeyboardOverlap();
  const edges = {
    paddingTop: top,
    paddingRight: right,
    paddingBottom: Math.max(bottom, overlap),
    paddingLeft: left,
  };
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onBack} accessibilityLabel={label}>
      <View ref={view} testID={testID} onLayout={onLayout} style={[styles.window, edges, { backgroundColor: color }]}>
        <StatusBarOn color={color} />
        <PageScroll contentContainerStyle={styles.middle}>
          <View style={styles.card}>{children}</View>
        </PageScroll>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: TOKENS.space[4] },
  card: { width: '100%', maxWidth: 360 },
});
