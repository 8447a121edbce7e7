import { useNavigation } from '@react-navigation/native';
import type { WholesaleNavigation } from '../navigation/WholesaleScreen';

/** Back to where the offer was found, or to the buying home. */
export function useBackToOffers(): () => void {
  const navigation = useNavigation<WholesaleNavigation>();
  return () =>
    navigation.canGoBack() ? navigation.goBack() : navigation.navigate('Wholesale', { wholesaleSide: 'BUY' });
}
