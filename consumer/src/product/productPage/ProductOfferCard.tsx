import { Card, Divider, tintForeground, useTheme } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import type { MerchantOffer } from '../../records/goods/merchantOffer';
import type { OfferDetails, ProductDetailRecord } from '../../records/goods/productDetail';
import { parseBuildQuantity } from '../../texts/buildContents';
import { MerchantPanel } from '../merchantPanel/MerchantPanel';
import { OfferDetailsSection } from '../offerDetails/OfferDetailsSection';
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
  kind: ProductKind;
  offer: MerchantOffer;
  details?: OfferDetails;
  isBestMatch: boolean;
}

/** What one shop offers: its price, what must be known of it, and the way into the cart. */
export function ProductOfferCard({ page, record, kind, offer, details, isBestMatch }: ProductOfferCardProps) {
  const theme = useTheme();
  const { merchant_product_id: offerId, merchant_id: merchantId, business_name, videos, video } = offer;
  const { isSparePart, isBuildMaterial, isHealth, isMedicine } = kind;
  const { product_id: productId, name } = record.product;
  const wanted = page.state.wanted[offerId] ?? NOTHING_SET;
  const busy = page.adding !== undefined;
  const accent = { borderWidth: 2, borderColor: tintForeground(theme.chromeAccent ?? theme.text, theme) };
  const pack = isBuildMaterial ? record.build_purchase?.pack : undefined;

  return (
    <Card style={[styles.card, isBestMatch && accent]}>
      <OfferHead offer={offer} details={details} isSparePart={isSparePart} isBestMatch={isBestMatch} />
      {record.health_detail && <HealthFacts health={record.health_detail} facts={details?.facts} />}
      {isBuildMaterial && (
        <BuildFacts
          offerId={offerId}
          facts={details?.facts}
          pack={pack}
          quantity={parseBuildQuantity(wanted.typed) ?? undefined}
          busy={busy}
        />
      )}
      {isSparePart && (
        <PartFacts offer={offer} productId={productId} facts={details?.facts} quantity={wanted.quantity} busy={busy} />
      )}
      <Divider />
      <OfferType0161
        merchantProductId={offerId}
        value={wanted.choices}
        onChange={(choices) => page.dispatch({ type: 'wantedChanged', offerId, change: { choices } })}
        renderPurchase={(choices, problem) => (
          <PurchaseBlock
            page={page}
            offer={offer}
            details={details}
            wanted={{ ...wanted, choices }}
            problem={problem}
            buildPurchase={isBuildMaterial ? record.build_purchase : undefined}
          />
        )}
      />
      <Divider />
      <ProductVideoGallery videos={videos ?? (video ? [video] : [])} title={`${name} from ${business_name}`} />
      <OfferDetailsSection
        productId={productId}
        merchantProductId={offerId}
        merchantId={merchantId}
        details={details}
        quantity={wanted.quantity}
        showVariants={!isBuildMaterial && !isSparePart && !isMedicine}
        showGallery={!isHealth}
        parts={isSparePart}
      />
      {!isSparePart && <MerchantPanel merchantId={merchantId} productId={productId} />}
      {!isSparePart && !isHealth && <WhatTheAssistantSaid offerId={offerId} />}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 16 } });
