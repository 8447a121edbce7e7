import { ThemedText } from '@marevo/ui';
import { serverMessage } from '../../api/serverMessage';
import type { Checkout } from '../useCheckout';

/** Why nobody brings the order to the place, where it was chosen. The summary tells it aloud, further down. */
export const PlaceRefusal = ({ checkout: { isRefused, quoteRead } }: { checkout: Checkout }) =>
  isRefused && (
    <ThemedText variant="bodySmall" tone="alert">
      {serverMessage(quoteRead.error, 'Could not price this delivery.')}
    </ThemedText>
  );
