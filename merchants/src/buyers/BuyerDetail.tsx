/*
 * Shows one buyer with its standing, its special prices and the changes that can be made to it.
 * The price form takes the place of the price list and the other actions while it is open, and
 * closing it brings them back. The children share one `work`, so a lock held by one write also
 * disables the button here.
 */
import { Button, Card, InlineAlert, Row, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WholesaleRelationship } from '../records/RegularBuyer';
import { SupplierPhoto } from '../shared/SupplierPhoto';
import { BuyerChanges } from './BuyerChanges';
import { isActive } from './buyerState';
import { PriceForm } from './prices/PriceForm';
import { SpecialPrices } from './prices/SpecialPrices';
import type { PricedGoods } from './prices/usePricedGoods';
import type { BuyerWork } from './useBuyerWork';

interface BuyerDetailProps {
  buyer: WholesaleRelationship;
  work: BuyerWork;
  /** The only product that the card is about. Left out if it is about all prices of the buyer. */
  focused?: PricedGoods;
}

/** One buyer: how it stands with the shop, and what it pays. */
export function BuyerDetail({ buyer, work, focused }: BuyerDetailProps) {
  // Kept in this component, so the form's place in the card is lost if the card is unmounted.
  const [isPricing, setIsPricing] = useState(false);
  // The restriction is itself the text to show. While there is one, the line about the status and
  // the buyer changes are left out, but the special prices remain.
  const { buyer: name, buyer_area, status, suspended_by_operations: restriction } = buyer;
  // Without `focused` all prices pass. With it, just those of its offer do: for offer "a", prices
  // for "a" and "b" leave "a", and the button then says "Change special price". If `focused` has
  // no product, no offer id matches and the list is empty.
  const prices = buyer.negotiated_prices.filter(
    ({ wholesale_offer_id: id }) => !focused || id === focused.product?.offerId,
  );
  // Clears the finished state in `work` first, so that the form does not open with the outcome of
  // an earlier write.
  const openForm = () => {
    work.clearDone();
    setIsPricing(true);
  };
  return (
    <Card>
      <Stack>
        <Row>
          <SupplierPhoto name={name} logo={buyer.logo_url} banner={buyer.banner_url} />
          <View style={styles.words}>
            <ThemedText variant="heading">{name}</ThemedText>
            {buyer_area && <ThemedText tone="muted">{buyer_area}</ThemedText>}
          </View>
        </Row>
        {restriction && <InlineAlert tone="alert">{restriction}</InlineAlert>}
        {!restriction && status !== 'ACTIVE' && (
          <ThemedText tone="muted">
            {status === 'REQUESTED' ? 'Wants regular-buyer benefits' : 'Regular-buyer benefits off'}
          </ThemedText>
        )}
        {isPricing ? (
          <PriceForm buyer={buyer} work={work} focused={focused} onClose={() => setIsPricing(false)} />
        ) : (
          <>
            {isActive(buyer) && (
              <Button
                block
                size="lg"
                icon="tag"
                disabled={work.isLocked || focused?.isPriceable === false}
                onPress={openForm}
              >
                {focused && prices.length > 0 ? 'Change special price' : 'Set a special price'}
              </Button>
            )}
            <SpecialPrices buyer={buyer} prices={prices} work={work} />
            {!focused && !restriction && <BuyerChanges buyer={buyer} work={work} />}
          </>
        )}
      </Stack>
    </Card>
  );
}

/**
 * Lets the name and area fill the row beside the photo and wrap there.
 */
const styles = StyleSheet.create({ words: { flex: 1 } });
