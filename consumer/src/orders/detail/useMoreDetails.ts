import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useCustomerForm } from '../../shared/useCustomerForm';

/** The part of an order's page that is closed at first, and the way to one report or request in it. */
export function useMoreDetails(orderId: string) {
  const navigation = useNavigation<ConsumerNavigation>();
  // Stays open: if something that was sent from here fails, a user who comes back must find it.
  const { values, change } = useCustomerForm(`more details ${orderId}`, { open: false });
  return {
    ...values,
    toggle: () => {
      navigation.setParams({ toDetail: undefined });
      change({ open: !values.open });
    },
    show: (id: string) => {
      change({ open: true });
      navigation.setParams({ toDetail: { id, at: Date.now() } });
    },
  };
}
