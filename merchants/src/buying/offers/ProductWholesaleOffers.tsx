/*
 * Lists the wholesale offers for one product, page by page, in the buyer's city or in all areas.
 * Scope and page form the search, which is part of the query key, so changing either leads to
 * another query. The paging and browsing buttons stand outside BuyerQuery and so do not depend on
 * what it draws.
 */
import { Button, Row, Section, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { listProductOffers } from '../../api/calls/offers';
import type { SearchScope } from '../../records/WholesaleOffer';
import { useBuyer } from '../../session/useBuyer';
import { BuyerQuery } from '../../shared/BuyerQuery';
import { partsBuyingRoot } from '../../spareParts/partRules';
import { ScopeButtons } from './ScopeButtons';
import { WholesaleOfferRows } from './WholesaleOfferRows';

interface ProductWholesaleOffersProps {
  productId: string;
  name: string;
  /**
   * Limits the search through `partsBuyingRoot` and switches the advice and the last button to the
   * wording for spare parts.
   */
  parts?: boolean;
  onBrowseOther: () => void;
}

/**
 * Must agree with the number of rows the server sends, since the offset is worked out here: page 2
 * starts at 60. `next_offset` merely tells whether there is more. With answers of 20 rows, page 1
 * would still start at 30 and skip ten offers.
 */
const PAGE = 30;

/** What all shops ask for one product that the business sells itself, cheapest first. */
export function ProductWholesaleOffers({ productId, name, parts = false, onBrowseOther }: ProductWholesaleOffersProps) {
  // Scope and page change together, because a page number means nothing in another scope: going
  // from page 2 of the city to all areas has to start at offset 0 again.
  const [{ scope, page }, setPlace] = useState<{ scope: SearchScope; page: number }>({ scope: 'local', page: 0 });
  const { key, isReady } = useBuyer();
  const search = { productId, categoryId: partsBuyingRoot(parts), scope, offset: PAGE * page };
  // The query library compares keys by content, so the `search` object built on each render does
  // not cause new requests. A page visited before can be shown from the cache.
  const offers = useQuery({
    queryKey: ['wholesale-product-restock', ...key, search],
    queryFn: () => listProductOffers(search),
    enabled: isReady,
  });
  return (
    <Section title={`Buy more: ${name}`}>
      <ScopeButtons scope={scope} onChoose={(chosen) => setPlace({ scope: chosen, page: 0 })} />
      {!isReady && <ThemedText tone="muted">Connect to see current stock.</ThemedText>}
      <BuyerQuery query={offers} finding="Looking for wholesalers…">
        {({ offers: rows }) =>
          rows.length === 0 ? (
            <ThemedText tone="muted">
              {scope === 'local'
                ? 'No matching offer in your city. Try All areas.'
                : 'No matching offer yet. You can search other products and pack sizes below.'}
            </ThemedText>
          ) : (
            <>
              <ThemedText variant="bodySmall" tone="muted">
                {parts
                  ? 'Same catalogue item, not a fit guarantee. Confirm the exact markings, pack size and price before ordering.'
                  : 'Choose a wholesaler. Check the pack size and your price before ordering.'}
              </ThemedText>
              <WholesaleOfferRows offers={rows} />
            </>
          )
        }
      </BuyerQuery>
      <Row wrap>
        {page > 0 && (
          <Button variant="secondary" onPress={() => setPlace({ scope, page: page - 1 })}>
            Previous wholesalers
          </Button>
        )}
        {typeof offers.data?.next_offset === 'number' && (
          <Button variant="secondary" onPress={() => setPlace({ scope, page: page + 1 })}>
            More wholesalers
          </Button>
        )}
      </Row>
      <Button variant="secondary" block icon="search" onPress={onBrowseOther}>
        {parts ? 'Find other spare parts' : 'Search other sizes & products'}
      </Button>
    </Section>
  );
}
