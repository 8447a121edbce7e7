import type { ComponentProps } from 'react';
import { ChoiceCard } from '../commerce/ChoiceCard';
import type { IconName } from '../controls/icons/iconNames';
import { isMobileNetwork, networkName } from './mobileNetworks';

const OTHER_METHODS: Record<string, { label?: string; icon: IconName }> = {
  VISA: { label: 'Visa card', icon: 'card' },
  MASTERCARD: { label: 'Mastercard', icon: 'card' },
  CARD: { label: 'Bank card', icon: 'card' },
  PAYOUT_BALANCE: { icon: 'wallet' },
};

/** The name of a way to pay, or the server's code if it has no name. */
export const paymentMethodName = (method: string): string => OTHER_METHODS[method]?.label ?? networkName(method);

interface PaymentMethodChoiceProps
  extends Pick<ComponentProps<typeof ChoiceCard>, 'about' | 'selected' | 'disabled' | 'onPress' | 'testID'> {
  /** The server's code. */
  method: string;
  /** Takes the place of the method's own name. */
  label?: string;
}

/** A way to pay or to be paid, to choose among others. */
export function PaymentMethodChoice({ method, label, ...choice }: PaymentMethodChoiceProps) {
  const icon = isMobileNetwork(method) ? 'smartphone' : OTHER_METHODS[method]?.icon;
  return <ChoiceCard {...choice} label={label || paymentMethodName(method)} icon={icon ?? 'card'} />;
}
