import { Button, IntoView, Stack, ThemedText } from '@marevo/ui';
import type { usePaymentLink } from './usePaymentLink';

interface PaymentLinkActionsProps {
  link: ReturnType<typeof usePaymentLink>;
  disabled: boolean;
}

export function PaymentLinkActions({ link, disabled }: PaymentLinkActionsProps) {
  const actions = (
    <Stack gap={3}>
      <ThemedText>A payment link has been created. Never share your payment or collection PIN.</ThemedText>
      {link.ownId && (
        <Button block icon="send" disabled={disabled} onPress={link.share}>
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
