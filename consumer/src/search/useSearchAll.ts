import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';
import type { TownChoice } from './towns/townChoice';

/** The way on from a search that found nothing in one marketplace: the same words in all of them. */
export function useSearchAll(q: string | undefined, cityId: TownChoice) {
  const navigation = useNavigation<ConsumerNavigation>();
  return q
    ? { label: 'Search all of Marevo', onPress: () => navigation.navigate('Explore', { q, cityId }) }
    : undefined;
}
