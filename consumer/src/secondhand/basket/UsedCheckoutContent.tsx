import {
  AnswerAlert,
  Button,
  countOf,
  EmptyState,
  failureOf,
  InlineAlert,
  IntoView,
  LoadError,
  LoadingSkeleton,
  Screen,
  Stack,
  TapShield,
  ThemedText,
} from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { PayBitByBitPreview } from '../../payments/instalments/PayBitByBitPreview';
import { PlaceProblem } from '../../places/PlaceProblem';
import { usePlaceWork } from '../../places/PlaceWork';
import { MAKES_ORDER } from '../../texts/paymentTexts';
import { BasketLine } from './BasketLine';
import { DeliveryCost } from './DeliveryCost';
import { DeliveryMethod } from './DeliveryMethod';
import { MissedPurchase } from './MissedPurchase';
import { PickupPointChoice } from './PickupPointChoice';
import { PlaceChoice } from './PlaceChoice';
import { UnclearPurchase } from './UnclearPurchase';
import { type UsedPurchase, usePurchase } from './usePurchase';
import { type UsedCheckout, useUsedCheckout } from './useUsedCheckout';

/** The second-hand basket, or one thing of it, on its way to an order. */
export function UsedCheckoutContent({ route: { params }, navigation }: ConsumerScreenProps<'UsedCheckout'>) {
  const listingId = params?.listingId;
  const checkout = useUsedCheckout(listingId);
  const purchase = usePurchase(checkout);
  const { online, basket, lines, others, isPartsOrder } = checkout;
  const single = isPartsOrder ? 'Buy this part' : 'Buy this item';
  const unclear = <UnclearPurchase purchase={purchase} online={online} />;
  const isUnclearHere = lines.some(({ listing_id }) => purchase.unclear?.request.listingIds.includes(listing_id));
  return (
    <Screen width="reading" title={listingId ? single : 'My basket'}>
      {!online && <InlineAlert tone="warning">Connect to the internet to continue.</InlineAlert>}
      <MissedPurchase />
      {purchase.sendsOthers && (
        <InlineAlert tone="warning" title={purchase.sendsOthers}>
          Your order is still being sent.
        </InlineAlert>
      )}
      {/* While a purchase is unclear, nothing else can be bought: a customer with other things has to see why. */}
      {!isUnclearHere && !basket.isLoading && unclear}
      {basket.isError && (
        <LoadError {...failureOf(basket)} title="Couldn't load your basket" compact={lines.length > 0} />
      )}
      {basket.isLoading && <LoadingSkeleton shape="detail" />}
      {lines.map((line) => (
        <BasketLine
          key={line.listing_id}
          line={line}
          removing={purchase.running === line.listing_id}
          onRemove={online && purchase.isFree ? () => purchase.remove(line.listing_id) : undefined}
        />
      ))}
      {basket.isSuccess && lines.length === 0 && (
        <EmptyState
          icon="cart"
          title={listingId ? 'This item is no longer in your basket' : 'Your basket is empty'}
          // Leads back to the open search, with its words and filters.
          action={{ label: 'Keep shopping', onPress: () => navigation.popTo('Used', undefined, { merge: true }) }}
        />
      )}
      {lines.length > 0 && others > 0 && (
        <InlineAlert tone="warning" action={{ label: 'My basket', onPress: () => navigation.navigate('UsedCheckout') }}>
          {`${countOf(others, 'more item')} in your basket. Here you buy only this one.`}
        </InlineAlert>
      )}
      {lines.length > 0 && <BuyLines listingId={listingId} checkout={checkout} purchase={purchase} />}
      {isUnclearHere && unclear}
      <TapShield key={lines.length} />
    </Screen>
  );
}

interface BuyLinesProps {
  listingId?: string;
  checkout: UsedCheckout;
  purchase: UsedPurchase;
}

/** Where the things go, what that costs, and on to the payment. */
function BuyLines({ listingId, checkout, purchase }: BuyLinesProps) {
  const { choices, lines, quote, isReady, isPartsOrder } = checkout;
  const { running, isFree, pay, unclear, removalFailure, sendsOthers } = purchase;
  const isPickup = choices.method === 'PUDO';
  // A change on "My places" is still being sent, and the order may go elsewhere after it.
  const isPlaceChanging = usePlaceWork().running !== undefined;
  const canPay = pay !== undefined && !isPlaceChanging;
  const way = `${choices.method} ${choices.stationId} ${choices.placeId}`;
  // If something is taken out of the basket, the price is read again, but must not draw the page away from there.
  const [pricedWay, setPricedWay] = useState<string>();
  if (quote.data && pricedWay !== way) setPricedWay(way);
  const sold = lines.flatMap(({ available, title }) => (available ? [] : (title ?? 'Item')));
  return (
    <>
      <DeliveryMethod checkout={checkout} disabled={!isFree} />
      {isPickup ? (
        <PickupPointChoice checkout={checkout} disabled={!isFree} />
      ) : (
        <PlaceChoice checkout={checkout} disabled={!isFree} />
      )}
      <PlaceProblem title="My places" />
      <IntoView on={pricedWay ?? 0} comesLate>
        <Stack gap={5}>
          <DeliveryCost checkout={checkout} />
          <Stack gap={2}>
            <Button
              size="lg"
              block
              loading={running === 'pay' && !unclear && !sendsOthers}
              disabled={!canPay}
              waitsFor={
                isFree && sold.length > 0 && `To go on, remove what can't be bought any more: ${sold.join(', ')}`
              }
              onPress={pay}
            >
              {isPartsOrder ? 'Continue to pay' : 'Continue to payment'}
            </Button>
            {canPay && (
              <ThemedText variant="bodySmall" tone="muted" style={styles.note}>
                {MAKES_ORDER}
              </ThemedText>
            )}
            {/* Once "Review prices again" has gone, this button may come up under the finger. */}
            <TapShield key={String(unclear === undefined)} forNewcomer />
          </Stack>
        </Stack>
      </IntoView>
      {isPlaceChanging && <ThemedText tone="muted">Saving your place…</ThemedText>}
      {removalFailure && <AnswerAlert tone="alert">{removalFailure}</AnswerAlert>}
      {/* Comes late: above the button, it would push that away from the total. */}
      {isPickup && (
        <PayBitByBitPreview
          path={listingId ? 'personal-listing' : 'personal-basket'}
          source={listingId ?? 'basket'}
          revision={JSON.stringify(lines.map(({ listing_id, price, quantity }) => [listing_id, price, quantity]))}
          ready={isReady && isFree}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ note: { textAlign: 'center' } });
