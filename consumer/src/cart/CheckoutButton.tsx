import { Button } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { deliveryLocationQuery, savedLocationsQuery } from '../places/placeQueries';
import type { CartChanges } from './useCartChanges';
import { useOpenCheckout } from './useOrderWork';

interface CheckoutButtonProps extends Pick<ComponentProps<typeof Button>, 'icon' | 'disabled'> {
  label: string;
  changes: Pick<CartChanges, 'sendNow'>;
}

/** Leads from the cart to its order. Whoever reaches for it, also while it is closed, has done with the steppers. */
export function CheckoutButton({ label, changes, ...button }: CheckoutButtonProps) {
  const openCheckout = useOpenCheckout();
  // The checkout asks for no price before it knows them.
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
