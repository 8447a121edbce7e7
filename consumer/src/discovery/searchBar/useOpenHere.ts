import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useServedCustomer } from '../useServedCustomer';

/** Whether something is open above this screen. It closes with the screen, and when another customer is served. */
export function useOpenHere() {
  const customer = useServedCustomer();
  const [openFor, setOpenFor] = useState<string>();
  const close = useCallback(() => setOpenFor(undefined), []);
  useFocusEffect(useCallback(() => close, [close]));
  return { isOpen: openFor === customer, open: () => setOpenFor(customer), close };
}
