import { Button, Card, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { motorSaleSummary } from '../dealWords/dealPayment';
import { vehicleMoneyAmount } from '../dealWords/vehicleMoney';
import { motorPrice } from '../facts/motorPrice';
import { lastSellerMoney, sellerMoney, sellerPaidText } from './sellerMoney';
import type { DealProps } from './useDeal';

/** The price, and what it means for whoever looks at it. */
export function SaleSummary({ deal }: DealProps) {
  const { kind, isBuyer, priceText } = deal;
  const isVehicle = kind.vertical === 'MOTORS';
  const isOver = !!deal.deal.withdrawn_at || !!deal.deal.closed_at;
  const headline = sellerPaidText(deal, deal.deal.settlement_state) ?? motorSaleSummary(deal.deal);
  return (
    <Card style={styles.card}>
      {(isVehicle || isOver) && <ThemedText variant="heading">{headline}</ThemedText>}
      <ThemedText tone="muted">{`Agreed ${kind.noun} price`}</ThemedText>
      <ThemedText variant="title" accessibilityRole="text">
        {priceText}
      </ThemedText>
      {isBuyer && <ThemedText>You pay the agreed price. Commission is deducted from the seller's share.</ThemedText>}
      {!isBuyer && (isVehicle ? <VehicleProceeds deal={deal} /> : <PropertyProceeds deal={deal} />)}
    </Card>
  );
}

function VehicleProceeds({ deal }: DealProps) {
  const [showsFee, setShowsFee] = useState(false);
  const money = sellerMoney(deal);
  // While the money is not known, its room is kept: nothing below moves with the connection.
  const { amount, showFee } = lastSellerMoney(deal);
  return (
    <>
      <ThemedText>{money ? money.label : 'Connect and check your latest money status.'}</ThemedText>
      {amount && <ThemedText variant="heading">{money ? amount : ' '}</ThemedText>}
      {showFee && (
        <Button
          size="sm"
          variant="secondary"
          disabled={!money}
          expanded={showsFee}
          onPress={() => setShowsFee(!showsFee)}
        >
          {showsFee ? 'Hide fee' : 'See Marevo fee'}
        </Button>
      )}
      {money?.showFee && showsFee && (
        <ThemedText>{`Marevo fee: ${vehicleMoneyAmount(deal.offer.currency, deal.allocation?.commission)}`}</ThemedText>
      )}
    </>
  );
}

function PropertyProceeds({ deal: { allocation, offer } }: DealProps) {
  if (!allocation) return null;
  const price = (amount: unknown) => motorPrice(amount, offer.currency);
  return (
    <>
      <ThemedText>{`Marevo commission: ${price(allocation.commission)} (${allocation.commissionPercent}%)`}</ThemedText>
      <ThemedText variant="subheading">{`Your agreed proceeds: ${price(allocation.sellerEntitlement)}`}</ThemedText>
    </>
  );
}

const styles = StyleSheet.create({ card: { gap: 4 } });
