import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Modal } from '../controls/dialogs/Modal';
import { useSafeInsets } from '../layout/navigation/useSafeInsets';
import { useKeyboardOverlap } from '../layout/useKeyboardOverlap';
import { TOKENS } from '../theme/tokens';

interface CoverLayerProps {
  label: string;
  color: string;
  onBack?: () => void;
  children: ReactNode;
  testID?: string;
}

/** A card in the middle of a filled window. As a dialog it also covers the dialogs that were open before it. */
export function CoverLayer({ label, color, onBack, children, testID }: CoverLayerProps) {
  const { top, right, bottom, left } = useSafeInsets();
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
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.middle}>
          <View style={styles.card}>{children}</View>
        </ScrollView>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: TOKENS.space[4] },
  card: { width: '100%', maxWidth: 360 },
});
