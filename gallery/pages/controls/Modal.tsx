/*
 * Opens a modal from a button and closes it through one handler, shared by the Close button and
 * the modal's own close request. The page owns the visibility flag, so without that handler Escape
 * or Back would leave the modal standing.
 */
import { Button, Modal, ThemedText, useTheme } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sample } from '../../frame/Sample';

export function Page() {
  const { elevated } = useTheme();
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <Sample name="Fades in; Escape or Back closes it" row>
      <Button onPress={() => setOpen(true)}>Open</Button>
      <Modal visible={open} transparent animationType="fade" onRequestClose={close}>
        <View style={styles.backdrop}>
          <View style={[styles.content, { backgroundColor: elevated }]}>
            <ThemedText>Anything can stand here.</ThemedText>
            <Button onPress={close}>Close</Button>
          </View>
        </View>
      </Modal>
    </Sample>
  );
}

/**
 * The backdrop is black at about half opacity (hex 80 is 128 of 255). The page shows through it
 * only because the modal is set to transparent.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000080' },
  content: { padding: 24, gap: 16, borderRadius: 12 },
});
