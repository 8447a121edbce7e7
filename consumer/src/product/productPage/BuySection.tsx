/*
 * Puts together the buying part of a product page: heading, shop comparison, protection text,
 * errors and the card of the chosen offer. The page model holds the selection and the error, while
 * `offer` is what that selection still leads to among the offers. When there is no such offer, or
 * it can't be ordered, a button to similar products takes the place of a dead end. The offer card
 * is keyed by its offer, so another choice mounts a new card, and a spare part is never marked as
 * best match.
 */
import { AnswerAlert, Button, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { openScreen } from '../../navigation/openScreen';
import type { MerchantOffer } from '../../records/goods/merchantOffer';
import { isOrderable, type ProductDetailRecord } from '../../records/goods/productDetail';
import { SPONSORED_DISCLOSURE } from '../../texts/offerComparison';
import { BUYER_PROTECTION_COPY } from '../../texts/paymentTexts';
import { isCodeQuery } from '../offerType/isCodeQuery';
import { isBestMatch } from './defaultOffer';
import { ProductOfferCard } from './ProductOfferCard';
import type { ProductKind } from './productKind';
import { ShopComparison } from './ShopComparison';
import { similarProducts } from './similarProducts';
import type { ProductPageModel } from './useProductPage';

interface BuySectionProps {
  page: ProductPageModel;
  record: ProductDetailRecord;
  kind: ProductKind;
  /** The offers that can be chosen. */
  offers: readonly MerchantOffer[];
  /** The chosen offer, unless it is gone. */
  offer?: MerchantOffer;
  presentation?: string;
}

/** Where the product can be had, and the chosen offer. */
export function BuySection({ page, record, kind, offers, offer, presentation }: BuySectionProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { state, adding } = page;
  // Undefined without an offer, and also when the record has no details for it. `isOrderable` and
  // the card have to cope with both.
  const details = offer && record.offer_details?.[offer.merchant_product_id];
  // The chosen offer counts at all times, the others just while they are on view in the
  // comparison.
  const showsSponsored = offer?.sponsored || (state.isComparing && offers.some(({ sponsored }) => sponsored));
  const similar = similarProducts({ product: record.product, kind, presentation });
  return (
    <Stack>
      <ThemedText variant="heading">{headingOf(offer, state.selectedId)}</ThemedText>
      <ShopComparison page={page} record={record} kind={kind} offers={offers} offer={offer} />
      {offer && <BuyerProtection offerId={offer.merchant_product_id} />}
      {showsSponsored && (
        <ThemedText variant="caption" tone="muted">
          {SPONSORED_DISCLOSURE}
        </ThemedText>
      )}
      {state.error && <AnswerAlert tone="alert">{state.error}</AnswerAlert>}
      {offer && (
        <ProductOfferCard
          key={offer.merchant_product_id}
          page={page}
          record={record}
          kind={kind}
          offer={offer}
          details={details}
          isBestMatch={!kind.isSparePart && offer === offers.find(isBestMatch)}
        />
      )}
      {!(offer && isOrderable(offer, details)) && (
        <Button
          variant="secondary"
          icon="search"
          disabled={adding !== undefined}
          onPress={() => openScreen(navigation, similar.target)}
        >
          {similar.label}
        </Button>
      )}
    </Stack>
  );
}

/** When the merchant gets the money. A code, such as airtime, comes without a delivery PIN. */
function BuyerProtection({ offerId }: { offerId: string }) {
  // The chosen offer reads its type.
  const { data: isCode } = useQuery({ ...isCodeQuery(offerId), enabled: false });
  // The query is disabled and just reads what the cache holds for this offer. Until the type is
  // known `isCode` is undefined and the text shows; it goes once the answer says that the offer is
  // a code.
  if (isCode) return null;
  return (
    <ThemedText variant="bodySmall" tone="muted">
      {BUYER_PROTECTION_COPY}
    </ThemedText>
  );
}

function headingOf(offer: MerchantOffer | undefined, selectedId: string): string {
  // The order matters: an id without an offer means that the choice has gone, as when a fresh read
  // no longer lists that shop. Without an id there was nothing to choose.
  if (offer) return 'Buy from this shop';
  return selectedId ? 'This offer is no longer available' : 'No shops currently offer this item';
}
