/*
 * Shows the head of an offer card, from the price down to the campaign terms. The large price is
 * worked out without a number of items, so a price that needs several is told in words by
 * `campaignLines` at the end. Stock is judged from the offer and its details together, since
 * either can rule out an order.
 */
import { Badge, CampaignSavings, formatUgx, Row, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { campaignFromOnePiece, effectivePrice, type MerchantOffer } from '../../records/goods/merchantOffer';
import { isOrderable, type OfferDetails, usedCondition } from '../../records/goods/productDetail';
import { VisitStoreLink } from '../../shared/VisitStoreLink';
import { FactLines } from '../FactLines';
import { offerStockLabel } from './offerStockLabel';

interface OfferHeadProps {
  offer: MerchantOffer;
  details?: OfferDetails;
  /**
   * Hides the store link in the badge row. `PartFacts` shows a `MerchantPanel` for the shop of a
   * spare part.
   */
  isSparePart: boolean;
  isBestMatch: boolean;
}

/** Price, shop, stock and campaign of an offer. */
export function OfferHead({ offer, details, isSparePart, isBestMatch }: OfferHeadProps) {
  const { merchant_id, business_name, merchant_city, availability_status, sponsored } = offer;
  const campaign = campaignFromOnePiece(offer.campaign_label);
  const condition = usedCondition(details);
  // Sets just the colour of the stock badge; its words come from `offerStockLabel`. An offer
  // listed as 'AVAILABLE' stays neutral if its details say that it can't be ordered.
  const isInStock = availability_status === 'AVAILABLE' && isOrderable(offer, details);
  return (
    <Stack gap={3}>
      <Stack gap={1}>
        <ThemedText variant="title" accessibilityRole="text">
          {formatUgx(effectivePrice(offer))}
        </ThemedText>
        {campaign && <CampaignSavings label={campaign} />}
      </Stack>
      <Stack gap={1}>
        <ThemedText variant="subheading" accessibilityRole="text">
          {isBestMatch ? `${business_name} · Best match` : business_name}
        </ThemedText>
        {merchant_city ? <ThemedText variant="bodySmall">{`Store town: ${merchant_city}`}</ThemedText> : null}
        <ThemedText variant="bodySmall" tone="muted">
          Delivery options and fees at checkout.
        </ThemedText>
      </Stack>
      <Row gap={2} wrap>
        {sponsored && <Badge>Sponsored</Badge>}
        <Badge tone={isInStock ? 'success' : 'neutral'}>{offerStockLabel(offer, details)}</Badge>
        {condition && <Badge tone="alert">{condition}</Badge>}
        {!isSparePart && (
          <View style={styles.link}>
            <VisitStoreLink merchantId={merchant_id} merchantName={business_name} />
          </View>
        )}
      </Row>
      <FactLines lines={campaignLines(offer)} />
    </Stack>
  );
}

/**
 * Gives the terms as lines, where false stands for a line to leave out. A campaign price of 4000
 * from 3 items reads 'UGX 4,000 each when you buy 3 or more'; with a minimum of 1 that line is
 * dropped.
 */
function campaignLines({ campaign_label }: MerchantOffer): (string | false)[] {
  if (!campaign_label) return [];
  // The conditions are filtered by their opening words. If that wording changes where they are
  // written, the minimum is told twice.
  const { name, campaign_price, min_quantity, conditions } = campaign_label;
  return [
    min_quantity > 1 && `${formatUgx(campaign_price)} each when you buy ${min_quantity} or more`,
    name,
    // The first line says this already.
    ...(conditions ?? []).filter((condition) => !condition.startsWith('Campaign price when')),
  ];
}

const styles = StyleSheet.create({
  // The link is higher than its text, to be tapped easily.
  link: { marginVertical: -8 },
});
