import { ThemedText } from '@marevo/ui';
import { isAssistedCommerce } from '../../api/clientSession';

interface PinForCustomerProps {
  /** The PIN is for a returned thing: no page shows it again. */
  isShownOnce?: boolean;
}

/**
 * Stands below a PIN, so that somebody writes it down: the agent is gone by the time the goods come, and the customer's
 * own phone doesn't show it.
 */
export function PinForCustomer({ isShownOnce = false }: PinForCustomerProps) {
  if (isAssistedCommerce()) {
    return <ThemedText>Write this PIN down for the customer: only this phone shows it.</ThemedText>;
  }
  return isShownOnce && <ThemedText>Write this PIN down: it is shown only once.</ThemedText>;
}
