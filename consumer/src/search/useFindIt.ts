import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';
import { isRouteOpen } from '../session/isRouteOpen';

/** Leads customers, but no agents, on to "Find it for me" with the words that found nothing. "C2C" asks only people. */
export function useFindIt(productName: string, channel?: 'C2C') {
  const navigation = useNavigation<ConsumerNavigation>();
  if (!isRouteOpen('ProductRequests')) return undefined;
  return { label: 'Find it for me', onPress: () => navigation.navigate('ProductRequests', { productName, channel }) };
}
