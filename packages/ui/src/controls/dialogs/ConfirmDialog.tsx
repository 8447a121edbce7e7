import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageScroll } from '../../surroundings/PageScroll';
import { TOKENS } from '../../theme/tokens';
import { Button, type ButtonVariant } from '../buttons/Button';
import { isTextOnly } from '../buttons/isTextOnly';
import { ThemedText } from '../text/ThemedText';
import { DialogSheet } from './DialogSheet';

interface ConfirmDialogProps {
  open: boolean;
  title: string;
  body?: ReactNode;
  confirmLabel?: string;
  confirmVariant?: ButtonVariant;
  /** The confirmed work is running. */
  busy?: boolean;
  confirmDisabled?: boolean;
  onConfirm?: () => void;
  onCancel?: () => void;
}

/** A question before something that is hard to undo. It never closes itself: the caller owns `open`. */
export function ConfirmDialog({
  open,
  title,
  body,
  confirmLabel = 'Confirm',
  confirmVariant,
  busy = false,
  confirmDisabled,
  onConfirm,
  onCancel,
}: ConfirmDialogProps) {
  if (!open) return null;
  return (
    <DialogSheet label={title} width={440} padding="lg" onClose={busy ? undefined : onCancel}>
      <PageScroll style={styles.text} contentContainerStyle={styles.question}>
        <ThemedText variant="heading" aria-level={2}>
          {title}
        </ThemedText>
        {isTextOnly(body) ? body != null && <ThemedText tone="muted">{body}</ThemedText> : body}
      </PageScroll>
      <View style={styles.actions}>
        <Button variant="secondary" disabled={busy} onPress={onCancel}>
          Cancel
        </Button>
        <Button variant={confirmVariant} loading={busy} disabled={confirmDisabled} onPress={onConfirm}>
          {busy ? 'Saving…' : confirmLabel}
        </Button>
      </View>
    </DialogSheet>
  );
}

const styles = StyleSheet.create({
  text: { flexGrow: 0 },
  question: { gap: TOKENS.space[2] },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: TOKENS.space[2],
    marginTop: TOKENS.space[5],
  },
});
