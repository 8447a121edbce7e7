/*
 * Offers saving, asking the assistant, sharing and reviews below a product. Saving and asking run
 * through the page model, which also supplies their loading states, while sharing is done here.
 * The kind of product decides what appears: a health product has no assistant button, a medicine
 * has no reviews, and a spare part shows its reviews on request.
 */
import { settings, share } from '@marevo/device';
import { Button, Row } from '@marevo/ui';
import type { MerchantOffer } from '../../records/goods/merchantOffer';
import type { ProductDetailRecord } from '../../records/goods/productDetail';
import type { MerchantProfile } from '../../records/goods/shops';
import { isRouteOpen } from '../../session/isRouteOpen';
import { ProductReviews } from '../reviews/ProductReviews';
import type { ProductKind } from './productKind';
import type { ProductPageModel } from './useProductPage';

interface ProductActionsProps {
  page: ProductPageModel;
  record: ProductDetailRecord;
  kind: ProductKind;
  /**
   * Needed for sharing, because the link names a shop. Without an offer the button is left out.
   */
  offer?: MerchantOffer;
  /** The shop that the page is limited to. */
  shop?: MerchantProfile;
}

/** What else can be done with a product, and what others say of it. */
export function ProductActions({ page, record, kind, offer, shop }: ProductActionsProps) {
  const { state, dispatch, saveForLater, saving, askAboutThis, asking } = page;
  const { product, merchants } = record;
  const { isHealth, isMedicine, isSparePart } = kind;

  const save = () => {
    // Searches all merchants of the record, not just the offers that can be chosen now.
    const selected = merchants?.find(({ merchant_product_id }) => merchant_product_id === state.selectedId);
    // A selected offer decides the shop even if it has gone from the record, and then no shop is
    // passed. The page's own shop counts when nothing is selected.
    void saveForLater(state.selectedId ? selected?.merchant_id : shop?.merchant_id);
  };

  return (
    <>
      <Row gap={2} evenButtons>
        <Button
          size="sm"
          variant="secondary"
          icon={state.isSaved ? 'check' : 'saved'}
          loading={saving}
          disabled={state.isSaved}
          onPress={save}
        >
          {state.isSaved ? 'Saved for later' : 'Save for later'}
        </Button>
        {!isHealth && isRouteOpen('Assistant') && (
          <Button
            size="sm"
            variant="secondary"
            icon="assistant"
            loading={asking}
            onPress={() => void askAboutThis(product.name)}
          >
            Ask about this
          </Button>
        )}
        {offer && (
          <Button
            size="sm"
            variant="secondary"
            icon="send"
            onPress={() =>
              void shareProduct({ productId: product.product_id, name: product.name, merchantId: offer.merchant_id })
            }
          >
            Share
          </Button>
        )}
      </Row>
      {isSparePart && !isMedicine && (
        <Button variant="secondary" expanded={state.showsReviews} onPress={() => dispatch({ type: 'reviewsToggled' })}>
          {state.showsReviews ? 'Hide reviews' : 'See reviews'}
        </Button>
      )}
      {!isMedicine && (!isSparePart || state.showsReviews) && <ProductReviews productId={product.product_id} />}
    </>
  );
}

interface SharedProduct {
  productId: string;
  name: string;
  merchantId: string;
}

/** Offers a link to the product in this shop. */
async function shareProduct({ productId, name, merchantId }: SharedProduct): Promise<void> {
  // Both ids are encoded so that each stays one segment of the path: 'a/b' becomes 'a%2Fb'.
  const place = `store/${encodeURIComponent(merchantId)}/product/${encodeURIComponent(productId)}`;
  const link = `https://${settings.webHost}/${place}?utm_source=customer_share`;
  // A rejected share is dropped without a message. The button does not wait for the promise, so
  // the rejection has to end here.
  await share.text({ title: name, message: `${name}\n${link}` }).catch(() => undefined);
}
