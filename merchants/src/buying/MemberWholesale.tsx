/*
 * Chooses what a member sees of wholesale from the rights of the member and the parameters of the
 * route. A farm purchase takes the whole screen; otherwise `side` decides between buying, selling
 * or applying, and a notice that there is no access. `side` says what is shown now, while `access`
 * says which buttons to another side are offered. Those buttons change the parameters of this same
 * screen instead of opening a new one.
 */
import { Button, Screen } from '@marevo/ui';
import type { ComponentProps } from 'react';
import { useMerchantNavigation } from '../navigation/MerchantNavigation';
import { useMerchantTools } from '../navigation/MerchantTools';
import type { WholesaleScreenProps } from '../navigation/WholesaleScreen';
import { useMyCapabilities } from '../session/capabilities';
import { useAuth } from '../session/MerchantAuthContext';
import { type WholesaleSide, wholesaleAccess, wholesaleExperience } from '../session/wholesaleAccess';
import { NoAccess } from '../shared/NoAccess';
import { BuySection } from './BuySection';

interface MemberWholesaleProps extends WholesaleScreenProps<'Wholesale'> {
  /** Another number for each time that the screen is opened with parameters. */
  opening: number;
  back: ComponentProps<typeof Screen>['back'];
}

const TITLES: Record<WholesaleSide, string> = {
  BUY: 'Buy stock',
  SELL: 'Wholesale tools',
  APPLICATION: 'Sell wholesale',
  NONE: 'Wholesale',
};

/** The `Wholesale` screen for members of the business, who may also sell, and buy for a farm. */
export function MemberWholesale({ route, navigation, opening, back }: MemberWholesaleProps) {
  const { buyTab, wholesaleSide, sellTab, parts = false, restock, specialPriceProduct, farm } = route.params ?? {};
  const { session } = useAuth();
  const capabilities = useMyCapabilities();
  const merchant = useMerchantNavigation();
  const { FarmProcurement, SellSection } = useMerchantTools();
  const side = wholesaleExperience(capabilities, wholesaleSide);
  const access = wholesaleAccess(capabilities);
  const goBack = () => navigation.goBack();

  // Comes after all hooks, so that their order stays the same with and without `farm`. The
  // parameters handed over by `openPurchases` name no farm and ask for the orders tab of the
  // buying side.
  if (farm) {
    const openPurchases = () => navigation.replaceParams({ wholesaleSide: 'BUY', buyTab: 'orders' });
    return (
      <Screen title="Buy for your farm" back={{ label: 'My Farm', onPress: goBack }} testID="farm-procurement-screen">
        {FarmProcurement && <FarmProcurement openPurchases={openPurchases} />}
      </Screen>
    );
  }

  const isBuying = side === 'BUY';
  // Opens the product by its id, whereas `backToPrice` goes one screen back. Either replaces the
  // usual `back` only on its own side: this one while buying, the other while selling.
  const backToProduct = restock && {
    label: parts ? 'Back to part' : 'Back to product',
    onPress: () => merchant.open('ProductWorkspace', { merchantProductId: restock.merchantProductId }),
  };
  const backToPrice = specialPriceProduct && { label: 'Back to product', onPress: goBack };
  // `BuySection` reads its tab only when it mounts. A new opening therefore needs a new key, even
  // with equal parameters, and what was typed in the section is dropped with the old one. A change
  // of business or session starts it afresh in the same way.
  const sectionKey = `${capabilities?.merchantId} ${session?.token} ${opening}`;
  return (
    <Screen
      title={isBuying && parts ? 'Buy spare parts' : TITLES[side]}
      subtitle={isBuying ? 'Restock your business from Ugandan wholesalers' : undefined}
      back={(side === 'SELL' && backToPrice) || (isBuying && backToProduct) || back}
      testID="wholesale-screen"
    >
      {!isBuying && access.buy && (
        <Button
          block
          variant="secondary"
          icon="cart"
          onPress={() => navigation.replaceParams({ wholesaleSide: 'BUY', buyTab: 'shop' })}
        >
          Buy stock
        </Button>
      )}
      {side === 'NONE' && <NoAccess />}
      {isBuying && <BuySection key={sectionKey} parts={parts} restock={restock} initialTab={buyTab} />}
      {isBuying && !restock && !parts && (access.sell || access.setup) && (
        <Button
          block
          variant="secondary"
          icon="store"
          onPress={() => navigation.replaceParams({ wholesaleSide: 'SELL' })}
        >
          {access.sell ? 'Selling tools' : 'Sell wholesale'}
        </Button>
      )}
      {(side === 'SELL' || side === 'APPLICATION') && SellSection && (
        <SellSection key={sectionKey} initialTab={sellTab} focused={specialPriceProduct} />
      )}
    </Screen>
  );
}
