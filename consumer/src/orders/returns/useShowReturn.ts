import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';

/** Brings an item into view among the returns, further down on the page of its order. */
export function useShowReturn(): (itemId: string) => void {
  const navigation = useNavigation<ConsumerNavigation>();
  return (itemId) => navigation.setParams({ toReturn: { itemId, at: Date.now() } });
}
