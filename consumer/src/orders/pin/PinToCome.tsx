import { ThemedText } from '@marevo/ui';
import { isAssistedCommerce } from '../../api/clientSession';

/** Stands where a PIN will show later: otherwise the agent would leave without knowing that one comes. */
export const PinToCome = ({ pin }: { pin: string | null | undefined }) =>
  isAssistedCommerce() &&
  pin && <ThemedText>Its PIN shows here before the handover. Write it down for the customer then.</ThemedText>;
