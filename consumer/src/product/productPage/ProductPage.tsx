/*
 * Lays out a product that has been read: pictures, the buying part and further actions. The offer
 * selected in the page state is looked up once and handed to all three, so they speak of the same
 * shop. The three pieces are built first and then placed, in two columns on a wide screen or one
 * below the other on a narrow one.
 */
import { formatUgx, InlineAlert, Screen, TOKENS, useIsWide } from '@marevo/ui';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ConsumerRouteParams } from '../../navigation/routes';
import { effectivePrice } from '../../records/goods/merchantOffer';
import { ProductGallery } from '../ProductGallery';
import { BuySection } from './BuySection';
import { ProductActions } from './ProductActions';
import { productKind } from './productKind';
import type { ProductView } from './productView';
import type { ProductPageModel } from './useProductPage';

interface ProductPageProps {
  page: ProductPageModel;
  /**
   * Only the view that has a record and offers is accepted, so nothing here has to handle loading
   * or failure.
   */
  shown: Extract<ProductView, { show: 'product' }>;
  back: ComponentProps<typeof Screen>['back'];
  params: ConsumerRouteParams['ProductDetail'];
}

/** The product with its pictures, its shops and the way into the cart. */
export function ProductPage({ page, shown: { record, offers, shop }, back, params }: ProductPageProps) {
  const isWide = useIsWide();
  const { product } = record;
  const kind = productKind(record);
  // Undefined when nothing is selected or the selected id is no longer among the offers. The page
  // then has no price under its title, and the gallery gets no offer id.
  const offer = offers.find(({ merchant_product_id }) => merchant_product_id === page.state.selectedId);
  const price = offer && effectivePrice(offer);
  // The attributes are not trusted to hold text, so the value is tested before it serves as the
  // fallback picture.
  const photo = product.attributes.photo_url;

  // The key follows the offer, so another shop gets a new gallery and does not inherit the state
  // of the last one.
  const gallery = (
    <View style={styles.gallery}>
      <ProductGallery
        key={offer?.merchant_product_id}
        merchantProductId={offer?.merchant_product_id}
        fallbackUrl={typeof photo === 'string' ? photo : undefined}
        name={product.name}
      />
    </View>
  );
  const buying = (
    <BuySection
      page={page}
      record={record}
      kind={kind}
      offers={offers}
      offer={offer}
      presentation={params.presentation}
    />
  );
  // On a wide screen this stands under the pictures. On a narrow one it comes last, so that buying
  // is reached first.
  const more = <ProductActions page={page} record={record} kind={kind} offer={offer} shop={shop} />;

  return (
    <Screen
      title={product.name}
      subtitle={price && Number.isFinite(Number(price)) ? formatUgx(price) : undefined}
      back={back}
    >
      {page.state.assistantFailed && (
        <InlineAlert>Marevo AI is not available right now. You can still order from this page.</InlineAlert>
      )}
      {isWide ? (
        <View style={styles.columns}>
          <View style={[styles.column, styles.pictures]}>
            {gallery}
            {more}
          </View>
          <View style={[styles.column, styles.buying]}>{buying}</View>
        </View>
      ) : (
        <>
          {gallery}
          {buying}
          {more}
        </>
      )}
    </Screen>
  );
}

/**
 * With a basis of 0 the columns share the width by their grow values alone: of 1100 left after the
 * gap, the pictures get 500 and buying gets 600.
 */
const styles = StyleSheet.create({
  gallery: { width: '100%', maxWidth: 520, alignSelf: 'center' },
  columns: { flexDirection: 'row', alignItems: 'flex-start', gap: TOKENS.space[6] },
  column: { flexBasis: 0, gap: TOKENS.space[5] },
  pictures: { flexGrow: 5 },
  buying: { flexGrow: 6 },
});
