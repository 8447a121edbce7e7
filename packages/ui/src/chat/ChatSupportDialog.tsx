/*
 * Shows a titled, scrollable sheet over the chat with whatever help content the caller passes as
 * children. One title serves both as the sheet's label and as its visible heading. The component
 * holds no state: `onClose` goes straight to the sheet, which leaves the screen once the caller
 * passes `open` as false.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { DialogSheet } from '../controls/dialogs/DialogSheet';
import { ThemedText } from '../controls/text/ThemedText';
import { PageScroll } from '../surroundings/PageScroll';
import { TOKENS } from '../theme/tokens';

interface ChatSupportDialogProps {
  open: boolean;
  onClose: () => void;
  title?: string;
  children?: ReactNode;
}

/** Offers help topics over a chat. The caller owns `open`. */
export function ChatSupportDialog({ open, onClose, title = 'Get help from Marevo', children }: ChatSupportDialogProps) {
  // Returning null unmounts the children too, so anything they hold in state is gone when the
  // dialog opens again.
  if (!open) return null;
  return (
    <DialogSheet
      label={title}
      testID="chat-support-dialog"
      onClose={onClose}
      dismissible
      closeLabel="Close"
      dimColor={`${TOKENS.shadowColor}61`}
      width={360}
    >
      <PageScroll style={styles.scroll} contentContainerStyle={styles.content}>
        <ThemedText variant="heading" aria-level={2}>
          {title}
        </ThemedText>
        {children}
      </PageScroll>
    </DialogSheet>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
  content: { padding: TOKENS.space[4], gap: TOKENS.space[3] },
});
