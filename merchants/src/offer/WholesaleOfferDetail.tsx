import { Screen } from '@marevo/ui';
import type { WholesaleScreenProps } from '../navigation/WholesaleScreen';

/** One offer, priced for a quantity. */
export const WholesaleOfferDetail = ({ navigation }: WholesaleScreenProps<'WholesaleOfferDetail'>) => (
  <Screen title="Offer" back={{ label: 'Back to offers', onPress: () => navigation.goBack() }} />
);
