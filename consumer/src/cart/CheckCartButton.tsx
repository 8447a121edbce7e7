import { Button, useNetworkStatus } from '@marevo/ui';
import type { CartChanges } from './changes/useCartChanges';

/** Reads the cart again after a change of which nobody knows whether it arrived. */
export function CheckCartButton({ changes }: { changes: CartChanges }) {
  const { online } = useNetworkStatus();
  return (
    <Button variant="secondary" disabled={!online || changes.busy} loading={changes.checking} onPress={changes.check}>
      Check my cart
    </Button>
  );
}
