import { Button, IntoView, Stack, ThemedText } from '@marevo/ui';
import type { usePaymentLink } from './usePaymentLink';

interface PaymentLinkActionsProps {
  link: ReturnType<typeof usePaymentLink>;
  disabled: boolean;
  /** A payment of the user's own waits, or may have gone out: urged to share the link, they would have two people pay. */
  isPaying: boolean;
}

export function PaymentLinkActions({ link, disabled, isPaying }: PaymentLinkActionsProps) {
  const actions = (
    <Stack gap={3}>
      <ThemedText>A payment link has been created. Never share your payment or collection PIN.</ThemedText>
      {link.ownId && (
        <Button block icon="send" variant={isPaying ? 'secondary' : 'primary'} disabled={disabled} onPress={link.share}>
          Share payment link
        </Button>
      )}
      <Button block variant="secondary" disabled={disabled} onPress={link.cancel}>
        Cancel payment link
      </Button>
    </Stack>
  );
  return link.ownId ? <IntoView key={link.ownId}>{actions}</IntoView> : actions;
}
