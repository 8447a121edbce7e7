/*
 * Asks for a second tap before an action on a problem is sent, with a text field if the action
 * needs a reason. The parent owns the reason and all flags, and hears of typing and taps through
 * the callbacks. A changed problem blocks confirming but not going back; a request on its way
 * blocks going back.
 */
import { Button, InlineAlert, IntoView, Stack, TextInput, ThemedText } from '@marevo/ui';
import type { ClaimAction } from './claimActions';

interface ConfirmClaimActionProps {
  action: ClaimAction;
  /** Somebody has moved the problem on since the action was chosen. */
  hasChanged: boolean;
  reason: string;
  onReason: (text: string) => void;
  disabled: boolean;
  isSending: boolean;
  onConfirm: () => void;
  onBack: () => void;
}

export function ConfirmClaimAction(props: ConfirmClaimActionProps) {
  const { action, hasChanged, reason, onReason, disabled, isSending, onConfirm, onBack } = props;
  // Spaces alone are no reason. An action that needs none is not held up by an empty text.
  const lacksReason = action.needsReason && reason.trim() === '';
  return (
    <IntoView>
      <Stack gap={2}>
        <ThemedText variant="subheading">{action.question}</ThemedText>
        {action.needsReason && (
          <TextInput label="Reason" multiline maxLength={1000} value={reason} onChangeText={onReason} />
        )}
        {hasChanged && !isSending && (
          <InlineAlert tone="warning">This problem changed. Go back and check it again.</InlineAlert>
        )}
        <Button block disabled={disabled || hasChanged || lacksReason} loading={isSending} onPress={onConfirm}>
          Yes, continue
        </Button>
        <Button block variant="secondary" disabled={isSending} onPress={onBack}>
          Go back
        </Button>
      </Stack>
    </IntoView>
  );
}
