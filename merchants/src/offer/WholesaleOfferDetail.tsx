/*
 * Shows the page of one wholesale offer, from loading and failure to the product, buying and
 * comparison parts. OfferScreen gets everything from useOffer: shown holds what can be drawn, and
 * the rest is handed down as offer, through which the parts read and change the choice. Before
 * anything can be shown, Unread takes the place of the content. Once there is something to show, a
 * lost connection covers it but does not remove it.
 */
import { Button, Covered, failureOf, InlineAlert, LoadError, LoadingSkeleton, Screen, Stack } from '@marevo/ui';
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
  // Another merchant or token gives another key, and React then builds the screen anew. State held
  // below this point is dropped, such as a quantity chosen by the person signed in before.
  return <OfferScreen key={`${session?.merchantId} ${session?.token}`} {...props} />;
}

function OfferScreen({ route, navigation }: Props) {
  // shown is split off because its fields, such as review, are spread as props of their own, while
  // the remaining fields travel together as offer.
  const { shown, ...offer } = useOffer(route.params.offerId);
  const { answer, change, isConnected } = offer;
  const back = { label: 'Back to offers', onPress: useBackToOffers() };

  // One page for all states: if the connection drops for a moment, the buyer must not be back at the top.
  return (
    <Screen title={shown?.review.offer.name ?? 'See product'} back={back}>
      {!isConnected && (
        <InlineAlert tone="warning">Connect to the internet to see today's price and stock.</InlineAlert>
      )}
      {shown ? (
        <Covered isCovered={!isConnected}>
          <Offer
            offer={offer}
            {...shown}
            onShop={(merchantId) => navigation.navigate('WholesalerCatalogue', { merchantId })}
          />
        </Covered>
      ) : (
        isConnected && <Unread answer={answer} onStartAgain={() => change(chooseQuantity())} />
      )}
    </Screen>
  );
}

interface UnreadProps {
  answer: OfferPartProps['offer']['answer'];
  onStartAgain: () => void;
}

function Unread({ answer, onStartAgain }: UnreadProps) {
  // Without an error the answer counts as still on its way. After a failure there are two ways on:
  // the retry from failureOf, or a fresh start with chooseQuantity() and no number, in case the
  // chosen quantity is what failed.
  if (!answer.isError) return <LoadingSkeleton shape="cards" rows={2} />;
  return (
    <>
      <LoadError {...failureOf(answer)} />
      <Button variant="secondary" block onPress={onStartAgain}>
        Start with smallest order
      </Button>
    </>
  );
}

function Offer({ onShop, ...part }: OfferPartProps & { onShop: (merchantId: string) => void }) {
  return (
    <Stack gap={5}>
      <OfferProduct review={part.review} />
      <BuyCard {...part} />
      <CompareShops {...part} />
      <Button variant="secondary" block icon="store" onPress={() => onShop(part.review.supplier.merchant_id)}>
        See more goods in this shop
      </Button>
      <OfferDetails {...part} />
    </Stack>
  );
}

/** What other shops ask for the same product and quantity. Medicines are not compared. */
function CompareShops({ offer: { state, change, isCurrent }, review }: OfferPartProps) {
  const { product_id: id, name } = review.offer;
  const { quantity } = review.quote;
  // The flag is undefined until the buyer first uses the toggle, and that counts as closed.
  const isOpen = state.comparesShops === true;
  // An offer without a product id has nothing to compare by, so not even the toggle appears.
  if (review.product.health_details || !id) return null;
  // The toggle is disabled while the quote is not current, but an open comparison stays in place.
  // Its key holds product and quantity: going from 10 to 20 builds a new CompareCard that asks for
  // 20, since its own fields take the product's quantity just once.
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
