/*
 * Renders the products of one catalogue page, a message when there are none, and the buttons that
 * move between pages. The trail of offsets isn't kept here: `pages` comes with the search, and the
 * buttons pass a longer or shorter trail to `onPage`, after which the parent reads and supplies
 * another `page`.
 */
import { Button, FoundInView, LongList, Row, ThemedText, useNetworkStatus } from '@marevo/ui';
import type { ShopCatalogueProduct, WholesalerCataloguePage } from '../records/WholesaleShop';
import { Finding } from '../shared/Finding';
import { ShopProductCard } from './ShopProductCard';
import type { ShopSearch } from './shopSearch';

interface ShopGoodsProps {
  page: WholesalerCataloguePage | undefined;
  /** Other goods are being read: until they are here, `page` may still hold those of the last search. */
  isFinding: boolean;
  search: ShopSearch;
  /** How often the keyboard's search key was tapped. */
  searches: number;
  /**
   * Gets the whole trail: [0, 30] becomes [0, 30, 60] on the way forward and [0] on the way back.
   */
  onPage: (pages: readonly number[]) => void;
}

/** One page of the goods, and the ways to the next and back. */
export function ShopGoods({ page, isFinding, search: { text, category, pages }, searches, onPage }: ShopGoodsProps) {
  const { online } = useNetworkStatus();
  // Undefined stands for goods that aren't known yet, an empty list for a finished read without
  // goods. `undefined === 0` is false, so the message about no goods can't appear while a read is
  // under way.
  const shown = isFinding ? undefined : page;
  // Also null while goods are being found, which removes More products, so that an offset from the
  // last search can't be appended to `pages`.
  const next = shown?.next_offset ?? null;
  return (
    <>
      {online && isFinding && <Finding text="Finding goods…" />}
      <FoundInView search={searches} isFound={shown !== undefined}>
        {shown?.products.length === 0 ? (
          <ThemedText tone="muted">
            {text !== '' || category
              ? 'No matching goods. Try another search or choose all goods.'
              : 'No goods available to you in this shop yet.'}
          </ThemedText>
        ) : (
          <LongList
            rows={shown?.products ?? []}
            keyOf={keyOf}
            rowHeight={300}
            renderRow={(product) => <ShopProductCard product={product} />}
          />
        )}
      </FoundInView>
      {(pages.length > 1 || next !== null) && (
        <Row wrap>
          {pages.length > 1 && (
            <Button variant="secondary" disabled={isFinding} onPress={() => onPage(pages.slice(0, -1))}>
              Previous products
            </Button>
          )}
          {next !== null && (
            <Button variant="secondary" onPress={() => onPage([...pages, next])}>
              More products
            </Button>
          )}
        </Row>
      )}
    </>
  );
}

/**
 * Stands outside the component, so the list gets the same function at each render.
 */
const keyOf = ({ merchant_product_id }: ShopCatalogueProduct) => merchant_product_id;
