/*
 * Lists one page of offers with the filters above and the paging buttons below. The rows come from
 * the offers query in useSectorGoods, while each press is dispatched to the shared reducer, whose
 * new state leads to the next read. BuyerQuery draws the notes around the result, and the rows
 * themselves are drawn after it from the same data.
 */
import { Button, FoundInView, InlineAlert, Row, Stack, ThemedText } from '@marevo/ui';
import { BuyerQuery } from '../../shared/BuyerQuery';
import { Finding } from '../../shared/Finding';
import { WholesaleOfferRows } from '../offers/WholesaleOfferRows';
import type { BrowserPart } from './BrowserPart';
import { isNarrowed, NO_FILTERS } from './browserState';
import { GoodsFilterPanel } from './GoodsFilterPanel';

/** The goods under the present choices, one page at a time. */
export function GoodsFound({ state, dispatch, goods, kind }: BrowserPart) {
  const { typed, searches, categoryId, page, scope, filters } = state;
  const { offers, isPending, isLeaf } = goods;
  const isHealth = kind === 'HEALTH';
  // Spaces alone do not count as a search.
  const isSearched = typed.trim() !== '';
  // Health goods are not read until there are words or the end of the tree is reached, so the
  // heading asks for one of these instead of announcing goods.
  const title = isHealth && !isSearched && !isLeaf ? 'Choose a health category or search for goods' : undefined;
  // Identifies the search whose result is to be brought into view. Under typed words it is the
  // count of search taps, so tapping again with the same words changes it from 1 to 2; at the end
  // of the tree it is the category.
  const search = isSearched ? searches : isLeaf ? categoryId : undefined;
  // While typed text waits to be searched, the query may still hold rows for the earlier words, so
  // they are held back.
  const found = (!isPending && offers.data?.offers) || [];
  // Another page exists only if the answer names a numeric offset. The offset itself is not used:
  // the reducer counts pages and useSectorGoods works out where each begins.
  const hasNext = !isPending && typeof offers.data?.next_offset === 'number';
  // True for a price limit and for both price_asc and price_desc, as the prices in the rows are
  // for the smallest order and may differ from the normal price compared here.
  const comparesPrices = filters.maxPrice !== '' || filters.sort.startsWith('price');
  return (
    <Stack gap={3}>
      <ThemedText variant="heading">{title ?? (isSearched ? 'Goods found' : 'Goods to buy')}</ThemedText>
      <GoodsFilterPanel
        filters={filters}
        isOpen={state.open.filters === true}
        onToggle={() => dispatch({ type: 'toggled', panel: 'filters' })}
        onChange={(change) => dispatch({ type: 'filtered', filters: change })}
      />
      {kind === 'PARTS' && (
        <InlineAlert tone="warning">
          Check the part number, markings and quantity with the supplier before buying. Search results do not confirm
          fit.
        </InlineAlert>
      )}
      {isPending ? (
        <Finding text="Finding stock…" />
      ) : (
        <BuyerQuery query={offers} finding="Finding stock…">
          {({ offers: rows }) =>
            rows.length > 0 ? (
              <ThemedText variant="bodySmall" tone="muted">
                Prices are for the smallest order allowed. Stock may change. Open goods to choose your quantity.
                {comparesPrices && ' Price filters and sorting use the normal price.'}
              </ThemedText>
            ) : (
              <>
                <ThemedText tone="muted">
                  {isSearched ? 'No matching goods. Try fewer words or check the spelling.' : 'No goods found here.'}
                </ThemedText>
                {scope === 'local' && (
                  <Button block onPress={() => dispatch({ type: 'scopeChosen', scope: 'all' })}>
                    Find goods in all areas
                  </Button>
                )}
                {(isSearched || isNarrowed({ ...filters, sort: NO_FILTERS.sort })) && (
                  <Button variant="secondary" block onPress={() => dispatch({ type: 'searchAndFiltersCleared' })}>
                    Clear search and filters
                  </Button>
                )}
              </>
            )
          }
        </BuyerQuery>
      )}
      <FoundInView search={search} isFound={found.length > 0}>
        <WholesaleOfferRows offers={found} health={isHealth} />
      </FoundInView>
      {(hasNext || page > 0) && (
        <Row wrap>
          {page > 0 && (
            <Button variant="secondary" onPress={() => dispatch({ type: 'paged', by: -1 })}>
              Previous products
            </Button>
          )}
          {hasNext && (
            <Button variant="secondary" onPress={() => dispatch({ type: 'paged', by: 1 })}>
              More products
            </Button>
          )}
        </Row>
      )}
    </Stack>
  );
}
