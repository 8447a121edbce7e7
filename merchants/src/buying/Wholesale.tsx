import { Screen } from '@marevo/ui';
import { ShoppingLists } from '../lists/ShoppingLists';
import { useBackTo } from '../navigation/useBackTo';
import type { WholesaleScreenProps } from '../navigation/WholesaleScreen';
import { WholesaleSectors } from './sectors/WholesaleSectors';

/** The first screen: goods and shops, orders, the cart and the saved lists. */
export function Wholesale({ route }: WholesaleScreenProps<'Wholesale'>) {
  const { buyTab = 'shop' } = route.params ?? {};
  return (
    <Screen title="Buy stock" back={useBackTo('Home')} testID="wholesale-screen">
      {buyTab === 'shop' && <WholesaleSectors />}
      {(buyTab === 'lists' || buyTab === 'saved') && <ShoppingLists initialSaved={buyTab === 'saved'} />}
    </Screen>
  );
}
