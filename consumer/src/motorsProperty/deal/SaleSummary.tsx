/*
 * Shows the agreed price and what it means for the person looking at it. A buyer reads who bears
 * the commission, while a seller sees the proceeds, worked out in one way for vehicles and in
 * another for property. The vehicle part can lose its figures while they are not known, so it
 * remembers its height; the property part simply shows nothing without an allocation.
 */
import { Button, Card, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { motorSaleSummary } from '../dealWords/dealPayment';
import { vehicleMoneyAmount } from '../dealWords/vehicleMoney';
import { motorPrice } from '../facts/motorPrice';
import { sellerMoney, sellerPaidText } from './sellerMoney';
import type { DealProps } from './useDeal';

/** The price, and what it means for the viewer: the buyer or the seller. */
export function SaleSummary({ deal }: DealProps) {
  const { kind, isBuyer, isCalledOff, priceText } = deal;
  const isVehicle = kind.vertical === 'MOTORS';
  // A text about the seller's payment takes precedence, and the general summary stands in when
  // there is none. For a property the headline appears only after the deal is over.
  const headline = sellerPaidText(deal, deal.deal.settlement_state) ?? motorSaleSummary(deal.deal);
  return (
    <Card style={styles.parts}>
      {(isVehicle || deal.isOver) && <ThemedText variant="heading">{headline}</ThemedText>}
      <ThemedText tone="muted">{`Agreed ${kind.noun} price`}</ThemedText>
      <ThemedText variant="title" accessibilityRole="text">
        {priceText}
      </ThemedText>
      {isBuyer && !isCalledOff && (
        <ThemedText>You pay the agreed price. Commission is deducted from the seller's share.</ThemedText>
      )}
      {!isBuyer && (isVehicle ? <VehicleProceeds deal={deal} /> : <PropertyProceeds deal={deal} />)}
    </Card>
  );
}

function VehicleProceeds({ deal }: DealProps) {
  // Both branches below belong to this component, so the choice to show the fee outlasts a spell
  // without known proceeds.
  const [showsFee, setShowsFee] = useState(false);
  /** Kept while the proceeds are not known, so that nothing below moves when the connection comes and goes. */
  const [height, setHeight] = useState(0);
  const money = sellerMoney(deal);
  // No figure is shown from memory here: without `money` the seller is asked to connect and check.
  if (!money) {
    return (
      <View style={{ minHeight: height }}>
        <ThemedText>Connect and check your latest money status.</ThemedText>
      </View>
    );
  }
  return (
    <View style={styles.parts} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <ThemedText>{money.label}</ThemedText>
      {money.amount && <ThemedText variant="heading">{money.amount}</ThemedText>}
      {money.showFee && (
        <Button size="sm" variant="secondary" expanded={showsFee} onPress={() => setShowsFee(!showsFee)}>
          {showsFee ? 'Hide fee' : 'See Marevo fee'}
        </Button>
      )}
      {money.showFee && showsFee && (
        <ThemedText>{`Marevo fee: ${vehicleMoneyAmount(deal.offer.currency, deal.allocation?.commission)}`}</ThemedText>
      )}
    </View>
  );
}

function PropertyProceeds({ deal: { allocation, isCalledOff, offer } }: DealProps) {
  // A called-off sale keeps its allocation, but the proceeds in it must not be promised to the
  // seller any more.
  if (!allocation || isCalledOff) return null;
  const price = (amount: unknown) => motorPrice(amount, offer.currency);
  return (
    <>
      <ThemedText>{`Marevo commission: ${price(allocation.commission)} (${allocation.commissionPercent}%)`}</ThemedText>
      <ThemedText variant="subheading">{`Your agreed proceeds: ${price(allocation.sellerEntitlement)}`}</ThemedText>
    </>
  );
}

const styles = StyleSheet.create({ parts: { gap: 4 } });
