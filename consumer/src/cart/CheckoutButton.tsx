import { Button } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { deliveryLocationQuery, savedLocationsQuery } from '../places/placeQueries';
import type { CartChanges } from './changes/useCartChanges';
import { useOpenCheckout } from './placed/useOrderWork';

interface CheckoutButtonProps extends Pick<ComponentProps<typeof Button>, 'icon' | 'disabled'> {
  label: string;
  changes: Pick<CartChanges, 'sendNow'>;
}

/**
 * Leads from the cart to the checkout. A user who reaches for it, even while it is closed, has done with the steppers:
 * what was tapped there is sent at once.
 */
export function CheckoutButton({ label, changes, ...button }: CheckoutButtonProps) {
  const openCheckout = useOpenCheckout();
  // Reads the customer's places early: without them, the checkout can't ask for a price.
  useQuery({ ...savedLocationsQuery, notifyOnChangeProps: [] });
  useQuery({ ...deliveryLocationQuery, notifyOnChangeProps: [] });
  const noteTouch = () => {
    changes.sendNow();
    return false;
  };
  return (
    <View onStartShouldSetResponderCapture={noteTouch}>
      <Button size="lg" block testID="cart-checkout" onPress={openCheckout} {...button}>
        {label}
      </Button>
    </View>
  );
}
