/*
 * Draws the card of one shop's offer from top to bottom: head, facts by kind, sizes, options with
 * the purchase block, videos, shop details. What the buyer has set is not kept here. It is read
 * from the page state under the offer's id, and a change of options goes back through
 * `page.dispatch`. OfferType0161 passes the choices, what they lack and the cost of a piece to
 * `renderPurchase`, so PurchaseBlock gets the price with the options counted in.
 */
import { Card, Divider, Stack, tintForeground, useTheme } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { effectivePrice, type MerchantOffer } from '../../records/goods/merchantOffer';
import type { OfferDetails, ProductDetailRecord } from '../../records/goods/productDetail';
import { parseBuildQuantity } from '../../texts/buildContents';
import { MerchantPanel } from '../merchantPanel/MerchantPanel';
import { OfferDetailsSection } from '../offerDetails/OfferDetailsSection';
import { VariantPicker } from '../offerDetails/VariantPicker';
import { OfferType0161 } from '../offerType/OfferType0161';
import { ProductVideoGallery } from '../videos/ProductVideoGallery';
import { BuildFacts } from './BuildFacts';
import { HealthFacts } from './HealthFacts';
import { OfferHead } from './OfferHead';
import { PartFacts } from './PartFacts';
import { PurchaseBlock } from './PurchaseBlock';
import type { ProductKind } from './productKind';
import { NOTHING_SET } from './productPageState';
import type { ProductPageModel } from './useProductPage';
import { WhatTheAssistantSaid } from './WhatTheAssistantSaid';

interface ProductOfferCardProps {
  page: ProductPageModel;
  record: ProductDetailRecord;
  /**
   * The flags may overlap, for example health and medicine, so each section below asks for its own
   * flag. Only a spare part and a building material exclude each other, as productKind sees to.
   */
  kind: ProductKind;
  offer: MerchantOffer;
  /**
   * May be missing, and so may the facts in it. Sections that need them must cope with undefined.
   */
  details?: OfferDetails;
  isBestMatch: boolean;
}

/** What one shop offers: its price, what must be known of it, and the way into the cart. */
export function ProductOfferCard({ page, record, kind, offer, details, isBestMatch }: ProductOfferCardProps) {
  const theme = useTheme();
  const { merchant_product_id: offerId, merchant_id: merchantId, business_name, videos, video } = offer;
  const { isSparePart, isBuildMaterial, isHealth, isMedicine } = kind;
  const { product_id: productId, name } = record.product;
  // Kept for each offer by its id, so a quantity set at one shop does not move to another when the
  // buyer changes shops. An offer that nobody has touched has no entry and takes NOTHING_SET.
  const wanted = page.state.wanted[offerId] ?? NOTHING_SET;
  const accent = { borderWidth: 2, borderColor: tintForeground(theme.chromeAccent ?? theme.text, theme) };
  // The picker is left out for medicine and for prepared food. Without details the food test
  // cannot apply, so the picker is drawn for anything but medicine.
  const hasVariants = !isMedicine && !details?.facts?.prepared_food;
  // For these two kinds the picker is told to offer exact matches only, and it is busy while any
  // offer is being added, not just this one.
  const isExact = isBuildMaterial || isSparePart;
  // Building materials are typed as text, other goods are counted. Text that reads as 12 gives the
  // price for 12 pieces. Text that cannot be read counts as 1 here, so that there is still a price
  // to show, while PurchaseBlock takes the same text as 0 and holds its button back.
  const quantity = isBuildMaterial ? (parseBuildQuantity(wanted.typed) ?? 1) : wanted.quantity;
  // Once a size is in the cart, the next size begins at one piece.
  const isTaken = page.adding === offerId || page.state.addedId === offerId;

  return (
    <Card style={[styles.card, isBestMatch && accent]}>
      <OfferHead offer={offer} details={details} isSparePart={isSparePart} isBestMatch={isBestMatch} />
      {record.health_detail && <HealthFacts health={record.health_detail} facts={details?.facts} />}
      {isBuildMaterial && <BuildFacts facts={details?.facts} pack={record.build_purchase?.pack} />}
      {isSparePart && <PartFacts offer={offer} productId={productId} facts={details?.facts} />}
      <Divider />
      {hasVariants && (
        <VariantPicker
          merchantProductId={offerId}
          chosenId={page.chosenId}
          quantity={isTaken ? 1 : quantity}
          lost={page.lostFor(offerId)}
          exactOnly={isExact}
          busy={isExact && page.adding !== undefined}
        />
      )}
      <OfferType0161
        merchantProductId={offerId}
        price={effectivePrice(offer, quantity)}
        value={wanted.choices}
        onChange={(choices) => page.dispatch({ type: 'wantedChanged', offerId, change: { choices } })}
        renderPurchase={(choices, problem, pieceCost) => (
          <PurchaseBlock
            page={page}
            offer={offer}
            details={details}
            wanted={{ ...wanted, choices }}
            problem={problem}
            pieceCost={pieceCost}
            buildPurchase={isBuildMaterial ? record.build_purchase : undefined}
          />
        )}
      />
      <Divider />
      <ProductVideoGallery
        videos={videos?.length ? videos : video ? [video] : []}
        title={`${name} from ${business_name}`}
      />
      {/* Their buttons make one group. */}
      <Stack gap={2}>
        <OfferDetailsSection
          productId={productId}
          merchantProductId={offerId}
          merchantId={merchantId}
          details={details}
          showGallery={!isHealth}
          parts={isSparePart}
        />
        {!isSparePart && <MerchantPanel merchantId={merchantId} productId={productId} />}
      </Stack>
      {!isSparePart && !isHealth && <WhatTheAssistantSaid offerId={offerId} />}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 16 } });
