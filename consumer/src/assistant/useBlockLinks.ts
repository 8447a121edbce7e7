/*
 * Turns the links in an assistant's answer into navigation calls. The two hooks split the `open…`
 * callbacks of the block context between them: one covers the shop's own screens, the other the
 * listings, services and restaurants of other markets. `useShopTalk` spreads both results into one
 * context, so a key in both would be taken from the market links. Both memoize their objects,
 * because a new object on each render would rebuild that context too.
 */
import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { useOpenCheckout } from '../cart/placed/useOrderWork';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';
import type { MarketSearch, ServiceSearch, ShopAssistantBlockContext } from './blocks/BlockContext';

/**
 * Picks the context's keys that begin with `open`. `useMarketLinks` must return those that
 * `useBlockLinks` leaves out, so a new `open…` key in the context fails type checking until one of
 * the hooks provides it.
 */
type Link = Extract<keyof ShopAssistantBlockContext, `open${string}`>;

/** Where the parts of an answer lead. */
export function useBlockLinks() {
  const navigation = useNavigation<ConsumerNavigation>();
  const openCheckout = useOpenCheckout();
  return useMemo(
    () => ({
      openCart: () => navigation.navigate('Cart'),
      openCheckout,
      openOrder: (orderId: string) => navigation.navigate('OrderDetail', { orderId }),
      openMission: (missionId: string) => navigation.navigate('MissionDetail', { missionId }),
      openProduct: (productId: string, merchantProductId?: string) =>
        navigation.navigate('ProductDetail', { productId, ...(merchantProductId && { merchantProductId }) }),
      openBrowse: () => navigation.navigate('Browse'),
    }),
    [navigation, openCheckout],
  );
}

/** Where the parts of an answer about other marketplaces lead. */
export function useMarketLinks(): Pick<
  ShopAssistantBlockContext,
  Exclude<Link, keyof ReturnType<typeof useBlockLinks>>
> {
  const navigation = useNavigation<ConsumerNavigation>();
  return useMemo(() => {
    const openListing = (listingId: string) => navigation.navigate('AssetListing', { listingId });
    const openProfessional = (partnerId: string) => navigation.navigate('ProfessionalProfile', { partnerId });
    // Curried so that one function serves both verticals. It renames `words` to `q`, the name of
    // the route's parameter, and passes the other search fields on as they are.
    const openMarket =
      (vertical: 'MOTORS' | 'PROPERTY') =>
      ({ words: q, ...search }: MarketSearch) =>
        navigation.navigate('AssetMarket', { vertical, q, ...search });
    const openServices = (vertical: string) => (search: ServiceSearch) =>
      navigation.navigate('AssetProfessionals', { vertical, ...search });
    return {
      openFood: (q?: string) => navigation.navigate('Restaurants', q ? { q } : undefined),
      openRestaurant: (restaurant) => navigation.navigate('RestaurantMenu', restaurant),
      openMotor: openListing,
      openProperty: openListing,
      openMotors: openMarket('MOTORS'),
      openPropertyMarket: openMarket('PROPERTY'),
      openMotorServices: openServices('MOTORS'),
      openPropertyServices: openServices('PROPERTY'),
      openMotorProfessional: openProfessional,
      openPropertyProfessional: openProfessional,
    };
  }, [navigation]);
}
