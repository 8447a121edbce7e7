import { Button, useNetworkStatus } from '@marevo/ui';
import type { CartChanges } from './useCartChanges';

/** Looks what the cart holds after a change that nobody can vouch for. */
export function CheckCartButton({ changes }: { changes: CartChanges }) {
  const { online } = useNetworkStatus();
  return (
    <Button variant="secondary" disabled={!online || changes.busy} loading={changes.checking} onPress={changes.check}>
      Check my cart
    </Button>
  );
}
