/*
 * Shows one shop's answer in a price comparison: the goods, the shop and its place, the price, the
 * stock and a way to the offer. The amounts and the judgements about quantity, stock and shop
 * minimum come ready in the offer, and the card calculates none of them. A quantity problem takes
 * the place of the price and also hides the badge for an agreed price. The card is memoized, so a
 * list that renders again can skip cards whose offer object and isOnPage are unchanged.
 */
import {
  Badge,
  Button,
  Card,
  countOf,
  Icon,
  InlineAlert,
  MetaText,
  NameText,
  PriceText,
  Row,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { tradeUnitText } from '@marevo/ui/trade';
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WholesaleNavigation } from '../navigation/WholesaleScreen';
import { moneyText } from '../records/moneyText';
import type { ShopPriceOffer } from '../records/WholesaleOffer';
import { FramedPhoto } from '../shared/FramedPhoto';

interface ShopPriceCardProps {
  offer: ShopPriceOffer;
  /** The card stands on the page of this very offer, so it needs no button to it. */
  isOnPage: boolean;
}

/** What one shop asks. */
export const ShopPriceCard = memo(({ offer, isOnPage }: ShopPriceCardProps) => {
  // The button uses push because the card may itself stand on a WholesaleOfferDetail page. The
  // other offer opens on top, and going back returns to the comparison.
  const navigation = useNavigation<WholesaleNavigation>();
  const { wholesale_offer_id: offerId, product_name: name, in_stock } = offer;
  // Area and city may each be missing. One alone stands without a comma, and with neither the line
  // is left out.
  const place = [offer.area, offer.city].filter(Boolean).join(', ');
  return (
    <Card padding="sm">
      <Stack gap={3}>
        <Row align="flex-start">
          <FramedPhoto uri={offer.photo_url} name={name} size={72} fallback={<Icon name="package" size={40} />} />
          <View style={styles.facts}>
            <NameText>{name}</NameText>
            <ThemedText>{offer.wholesaler}</ThemedText>
            {place !== '' && <MetaText>{place}</MetaText>}
            <MetaText>{unitText(offer)}</MetaText>
          </View>
        </Row>
        {offer.quantity_problem ? (
          <InlineAlert>{offer.quantity_problem}</InlineAlert>
        ) : (
          <View>
            <PriceText>{`${moneyText(offer.unit_price)} each selling unit`}</PriceText>
            <ThemedText>{`${moneyText(offer.goods_total)} for goods`}</ThemedText>
          </View>
        )}
        {!offer.quantity_problem && offer.private_price && <Badge tone="info">Your agreed price</Badge>}
        <ThemedText variant="bodySmall">
          {offer.enough_stock ? `${in_stock} available` : `Only ${in_stock} available`}
        </ThemedText>
        {!offer.meets_shop_minimum && (
          <ThemedText variant="bodySmall">
            {`Shop requires an order worth at least ${moneyText(offer.min_order_value)}. Add more goods to meet it.`}
          </ThemedText>
        )}
        {!isOnPage && (
          <Button
            variant="secondary"
            block
            accessibilityLabel={`See product: ${name}, ${offer.wholesaler}`}
            onPress={() => navigation.push('WholesaleOfferDetail', { offerId })}
          >
            See product
          </Button>
        )}
      </Stack>
    </Card>
  );
});

/** Such as "One carton · 6 items · item size 2 litres". */
function unitText({ trade_unit, units_per_trade_unit: pieces, pack }: ShopPriceOffer): string {
  // Missing facts stay in the list as falsy values and are filtered out below. A sack without a
  // count of pieces or a pack size therefore gives its first part alone, with no stray separator.
  const parts = [
    `One ${tradeUnitText(trade_unit, 'selling unit')}`,
    pieces && countOf(pieces, 'item'),
    pack && `item size ${pack.quantity} ${pack.unit ?? ''}`,
  ];
  return parts.filter(Boolean).join(' · ');
}

const styles = StyleSheet.create({ facts: { flex: 1, gap: 2 } });
