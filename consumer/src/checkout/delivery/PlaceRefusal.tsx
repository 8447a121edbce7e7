import { ThemedText } from '@marevo/ui';
import { serverMessage } from '../../api/serverMessage';
import type { Checkout } from '../useCheckout';

/** Says below the chosen place why nobody delivers there. Only the summary, further down, has it read out. */
export const PlaceRefusal = ({ checkout: { isRefused, quoteRead } }: { checkout: Checkout }) =>
  isRefused && (
    <ThemedText variant="bodySmall" tone="alert">
      {serverMessage(quoteRead.error, 'Could not price this delivery.')}
    </ThemedText>
  );
