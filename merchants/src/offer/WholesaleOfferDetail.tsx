import { Button, failureOf, InlineAlert, LoadError, LoadingSkeleton, Screen } from '@marevo/ui';
import type { WholesaleScreenProps } from '../navigation/WholesaleScreen';
import { useAuth } from '../session/MerchantAuthContext';
import { PanelToggle } from '../shared/PanelToggle';
import { BuyCard } from './BuyCard';
import { CompareCard } from './CompareCard';
import { chooseQuantity } from './offerState';
import { OfferDetails } from './product/OfferDetails';
import { OfferProduct } from './product/OfferProduct';
import { useBackToOffers } from './useBackToOffers';
import { type OfferPartProps, useOffer } from './useOffer';

type Props = WholesaleScreenProps<'WholesaleOfferDetail'>;

/** One offer, priced for a quantity. Nothing chosen under one sign-in stays for the next. */
export function WholesaleOfferDetail(props: Props) {
  const { session } = useAuth();
  return <OfferScreen key={`${session?.merchantId} ${session?.token}`} {...props} />;
}

function OfferScreen({ route, navigation }: Props) {
  const { shown, ...offer } = useOffer(route.params.offerId);
  const { answer, change, isConnected } = offer;
  const back = { label: 'Back to offers', onPress: useBackToOffers() };

  if (!isConnected || !shown) {
    return (
      <Screen title="See product" back={back}>
        {!isConnected && (
          <InlineAlert tone="warning">Connect to the internet to see today's price and stock.</InlineAlert>
        )}
        {isConnected && !answer.isError && <LoadingSkeleton shape="cards" rows={2} />}
        {isConnected && answer.isError && (
          <>
            <LoadError {...failureOf(answer)} />
            <Button variant="secondary" block onPress={() => change(chooseQuantity())}>
              Start with smallest order
            </Button>
          </>
        )}
      </Screen>
    );
  }
  const part = { offer, ...shown };
  const { merchant_id: merchantId } = shown.review.supplier;
  return (
    <Screen title={shown.review.offer.name} back={back}>
      <OfferProduct review={shown.review} />
      <BuyCard {...part} />
      <CompareShops {...part} />
      <Button
        variant="secondary"
        block
        icon="store"
        onPress={() => navigation.navigate('WholesalerCatalogue', { merchantId })}
      >
        See more goods in this shop
      </Button>
      <OfferDetails {...part} />
    </Screen>
  );
}

/** What other shops ask for the same product and quantity. Medicines are not compared. */
function CompareShops({ offer: { state, change, isCurrent }, review }: OfferPartProps) {
  const { product_id: id, name } = review.offer;
  const { quantity } = review.quote;
  const isOpen = state.comparesShops === true;
  if (review.product.health_details || !id) return null;
  return (
    <>
      <PanelToggle
        isOpen={isOpen}
        onToggle={() => change({ comparesShops: !isOpen })}
        disabled={!isCurrent}
        labels={['Compare shop prices', 'Hide other shop prices']}
      />
      {isOpen && (
        <CompareCard
          key={`${id} ${quantity}`}
          product={{ id, name, quantity, offerId: review.offer.wholesale_offer_id }}
        />
      )}
    </>
  );
}
