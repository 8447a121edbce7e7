import { Screen } from '@marevo/ui';
import { useBackTo } from '../navigation/useBackTo';

/** What one shop sells wholesale. */
export const WholesalerCatalogue = () => <Screen title="Shop" back={useBackTo('Wholesale', 'Buy stock')} />;
