import { ThemedText } from '@marevo/ui';
import { isAssistedCommerce } from '../../api/clientSession';

/** Below a PIN: the agent is gone by the time the goods come, and the customer's own phone doesn't show it. */
export const PinForCustomer = () =>
  isAssistedCommerce() && <ThemedText>Write this PIN down for the customer: only this phone shows it.</ThemedText>;
