/*
 * Builds the card of a sale that is still to be handed over, from its expected proceeds down to
 * the next step. The flags on the sale choose that step: can_mark_direct_ready adds the packing
 * button, and can_confirm_dropoff swaps the explanation of NotYet for the PIN step of
 * HandOverSale. Both steps act through the one work object that the parent passes in, so a running
 * write or an open PIN on one card also affects the others.
 */
import { AnswerAlert, Button, Card, formatDeadline, formatUgx, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import type { SellerSale } from '../../api/calls/sellerSales';
import { isAssistedCommerce } from '../../api/clientSession';
import { ItemHead } from '../ItemHead';
import { HandOverSale } from './HandOverSale';
import type { SalesWork } from './useSales';

interface SaleToHandOverProps {
  sale: SellerSale;
  work: SalesWork;
}

/** A sold thing that its seller still has: what it brings, and where it goes. */
export function SaleToHandOver({ sale, work }: SaleToHandOverProps) {
  const { order_line_id: lineId, item, photo, expected_proceeds: proceeds, dropoff_due_at } = sale;
  // Marking as ready is a separate write from the handover, with its own failure. That failure is
  // shown on this card, while a failed handover is shown inside HandOverSale.
  const { ready } = work;
  const failure = ready.failureOf(lineId);
  return (
    <Card testID={`seller-parcel-${lineId}`}>
      <Stack gap={3}>
        <ItemHead photo={photo} title={item}>
          <ThemedText>{`Parcel: ${sale.parcel_number || sale.order_number || '-'}`}</ThemedText>
          <ThemedText style={styles.bold}>
            {proceeds == null ? 'Earnings not yet confirmed' : `You expect to receive ${formatUgx(proceeds)}`}
          </ThemedText>
        </ItemHead>
        {sale.expected_platform_fee != null && (
          <ThemedText variant="bodySmall" tone="muted">
            {priceLine(sale)}
          </ThemedText>
        )}
        <Destination {...sale} />
        {dropoff_due_at && <ThemedText>{`Hand over by ${formatDeadline(dropoff_due_at)}`}</ThemedText>}
        {sale.can_mark_direct_ready && (
          <Button
            about={item}
            loading={ready.running === lineId}
            disabled={!work.canMarkReady}
            onPress={() => work.markReady(lineId)}
          >
            Packed and ready for collection
          </Button>
        )}
        {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
        {sale.can_confirm_dropoff ? <HandOverSale sale={sale} work={work} /> : <NotYet {...sale} />}
      </Stack>
    </Card>
  );
}

/**
 * Joins the parts of the price into one line. An item price of 1000 and a fee of 50 with no
 * delivery give two parts with one dot between them; a delivery of 200 adds a third. The card
 * calls this only when the fee is known, so the 0 for a missing fee is not reached from there, but
 * a missing item price does show as 0.
 */
function priceLine({ item_price, expected_platform_fee, delivery_fee_you_covered: delivery }: SellerSale): string {
  const parts = [`Item price ${formatUgx(item_price ?? 0)}`, `Marevo fee ${formatUgx(expected_platform_fee ?? 0)}`];
  // Null becomes 0 and undefined becomes NaN, so the delivery part is left out for both.
  if (Number(delivery) > 0) parts.push(`Delivery you cover ${formatUgx(delivery ?? 0)}`);
  return parts.join(' · ');
}

/**
 * Takes the whole sale as its props. Direct delivery is decided first, because the item is then
 * fetched and a missing station does not matter.
 */
function Destination({ direct_delivery, dropoff_station: station }: SellerSale) {
  if (direct_delivery) {
    return (
      <>
        <ThemedText>A delivery agent will collect from your saved place.</ThemedText>
        {isAssistedCommerce() && <ThemedText>That is the customer's saved place: the item has to be there.</ThemedText>}
      </>
    );
  }
  // Has to come before the station is read below: without one there is no name to show, and the
  // seller is told not to set out.
  if (!station) {
    return (
      <InlineAlert tone="warning">
        The pickup point details are unavailable. Contact Marevo Support before travelling.
      </InlineAlert>
    );
  }
  return (
    <Stack gap={1}>
      <ThemedText>{`Take it to ${station.name}`}</ThemedText>
      {station.address && <ThemedText tone="muted">{station.address}</ThemedText>}
    </Stack>
  );
}

/** Why there is no PIN to enter. */
function NotYet({ direct_delivery, can_mark_direct_ready }: SellerSale) {
  // A sale for a pickup point has no step to wait for here, so the seller is warned to keep the
  // item. A direct sale moves from marking it ready, to waiting for an agent, to the PIN step once
  // a later read sets can_confirm_dropoff.
  if (!direct_delivery) {
    return (
      <InlineAlert tone="warning">
        Handover is not currently available. Refresh or contact Marevo Support before leaving the item.
      </InlineAlert>
    );
  }
  return (
    <ThemedText>
      {can_mark_direct_ready
        ? 'Mark the item ready when it is packed.'
        : 'Waiting for a delivery agent. Refresh to see your handover option.'}
    </ThemedText>
  );
}

const styles = StyleSheet.create({ bold: { fontWeight: '700' } });
