/*
 * Lays out what `useStoreCatalogue` has read: search field, number of matches, loading or failure,
 * the tiles and what comes after them. It keeps no state of its own; typing goes to `search`, and
 * the new term comes back in `catalogue` along with its products. A failure of the first page is
 * told above the tiles, one of a later page below them, where reading can go on.
 */
import {
  Button,
  countOf,
  EmptyState,
  FoundInView,
  InlineAlert,
  LoadingSkeleton,
  ThemedText,
  TilePairs,
} from '@marevo/ui';
import { SearchWhileTyping } from '@marevo/ui/SearchWhileTyping';
import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { StoreListing } from '../../records/goods/shops';
import { StoreProductCard } from './StoreProductCard';
import type { StoreCatalogueRead } from './useStoreCatalogue';

/** How many products can be seen at a glance, without a search. */
const SEEN_AT_A_GLANCE = 6;

/** The shelves of a store, with a search if there are many products. */
export function StoreCatalogue({ catalogue }: { catalogue: StoreCatalogueRead }) {
  // An unread `count` is taken as 0, so the search field stays hidden until the store is known to
  // hold at least 7 products. Once a term is set the field stays, or the term could not be
  // cleared. `hasFailed` is also true when a later page fails, which is why it is checked together
  // with `!isRead`.
  const { count = 0, term, search, matches, products, isRead, isLoading, hasFailed, isReading, readAgain } = catalogue;
  return (
    <>
      {(count > SEEN_AT_A_GLANCE || term !== '') && <SearchWhileTyping label="Search this store" onSearch={search} />}
      {matches !== undefined && <ThemedText tone="muted">{`${countOf(matches, 'product')} match`}</ThemedText>}
      {isLoading && <LoadingSkeleton shape="tiles" rows={6} label="Loading products" />}
      {hasFailed && !isRead && (
        <InlineAlert tone="alert" action={{ label: 'Try again', onPress: readAgain, loading: isReading }}>
          Could not load this store's products.
        </InlineAlert>
      )}
      {isRead && products.length === 0 && (
        <EmptyState
          compact
          icon="package"
          title={term ? 'No products match your search.' : 'This store has no products listed yet.'}
        />
      )}
      <FoundInView search={term} isFound={products.length > 0}>
        <StoreProducts products={products} />
      </FoundInView>
      {isRead && <CatalogueEnd catalogue={catalogue} />}
    </>
  );
}

function StoreProducts({ products }: { products: readonly StoreListing[] }) {
  const navigation = useNavigation<ConsumerNavigation>();
  // The function depends on `navigation` alone, so it stays the same when more products are added.
  const renderTile = useCallback(
    (listing: StoreListing) => {
      const { product_id: productId, merchant_product_id: merchantProductId } = listing;
      // The customer may have come from this very product. Its page is opened anew, so that Back leads to the store.
      const open = () => navigation.push('ProductDetail', { productId, merchantProductId });
      return <StoreProductCard listing={listing} onOpen={open} />;
    },
    [navigation],
  );
  return <TilePairs rows={products} keyOf={keyOf} height={290} renderTile={renderTile} />;
}

/**
 * Repeated offers have been dropped by the time they get here, so the ids can serve as keys.
 */
const keyOf = ({ merchant_product_id }: StoreListing) => merchant_product_id;

/** What follows the products read so far: more of them, or their end. */
function CatalogueEnd({ catalogue }: { catalogue: StoreCatalogueRead }) {
  const { term, products, hasMore, hasMoreFailed, isReadingMore, showMore } = catalogue;
  // Must come before `hasMore`, which stays true after a failed page and would show the plain
  // button without the alert.
  if (hasMoreFailed) {
    return (
      <InlineAlert tone="alert" action={{ label: 'Try again', onPress: showMore, loading: isReadingMore }}>
        Could not load more products.
      </InlineAlert>
    );
  }
  if (hasMore) {
    return (
      <Button variant="secondary" loading={isReadingMore} onPress={showMore}>
        Show more products
      </Button>
    );
  }
  // The empty state above already says that there is nothing.
  if (products.length === 0) return null;
  return (
    <ThemedText variant="bodySmall" tone="muted" style={styles.end}>
      {term ? 'That is every match.' : "You have seen this store's whole catalogue."}
    </ThemedText>
  );
}

const styles = StyleSheet.create({ end: { textAlign: 'center' } });
