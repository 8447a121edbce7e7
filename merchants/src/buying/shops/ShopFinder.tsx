/*
 * Lists the wholesalers that match a typed name within a chosen scope, a page at a time, with
 * panels for regular shops and for price comparison below them. The name, the scope and the
 * visited pages are held by the parent: each handler here hands a partial state to `change`, and
 * the new state comes back through props. The typed name passes through `useWholesaleSearch`,
 * whose `query` goes into the read, while `pending` holds the read back and hides the results. An
 * answer's `next_offset` leads to the following page.
 */
import { Button, Row, SearchField, Section, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { listWholesalers } from '../../api/calls/shops';
import { CompareCard } from '../../offer/CompareCard';
import type { SearchScope } from '../../records/WholesaleOffer';
import { useAuth } from '../../session/MerchantAuthContext';
import { useBuyer } from '../../session/useBuyer';
import { BuyerQuery } from '../../shared/BuyerQuery';
import { Finding } from '../../shared/Finding';
import { useWholesaleSearch } from '../../shared/useWholesaleSearch';
import { BuyPanelToggle } from '../BuyPanelToggle';
import { type BuyTabProps, FIRST_PAGE } from '../buyState';
import { ScopeButtons } from '../offers/ScopeButtons';
import { RegularShops } from './RegularShops';
import { ShopCard } from './ShopCard';

/** Finds shops by name, in the buyer's city or everywhere. */
export function ShopFinder({ state, change, parts }: BuyTabProps & { parts: boolean }) {
  const { shopName, shopScope: scope, shopPages } = state;
  const { assistedDiscovery } = useAuth();
  const { key, isReady } = useBuyer();
  const { query: q, pending, submit } = useWholesaleSearch(shopName);
  // `shopPages` is a trail of offsets that ends with the page on show. From [0], an answer with
  // `next_offset` 30 makes [0, 30], and the offset becomes 30; Previous shops cuts the last entry
  // and returns to 0. An empty trail counts as 0.
  const offset = shopPages.at(-1) ?? 0;
  const shops = useQuery({
    queryKey: ['wholesalers', ...key, q, offset, scope],
    // `q`, `scope` and `offset` also stand in the key, next to the buyer's. A new parameter has to
    // be added in both places, or cached shops from one search would be shown for another.
    queryFn: () => listWholesalers({ q, scope, offset }),
    enabled: isReady && !pending,
  });

  // Null means either that no data is here yet or that this is the last page; in both cases More
  // shops is hidden.
  const next = shops.data?.next_offset ?? null;
  // An offset counts within one list, so a new scope starts again at the first page, as a changed
  // name does.
  const choose = (shopScope: SearchScope) => change({ shopScope, shopPages: FIRST_PAGE });
  return (
    <>
      <Section title="Find shops">
        <SearchField
          label="Shop name"
          value={shopName}
          onChangeText={(text) => change({ shopName: text.slice(0, 80), shopPages: FIRST_PAGE })}
          onSubmit={submit}
          testID="wholesaler-search"
        />
        <View accessibilityRole="tablist" accessibilityLabel="Shop location">
          <ScopeButtons role="tab" scope={scope} city={shops.data?.buyer_city} onChoose={choose} />
        </View>
        {pending ? (
          <Finding text="Finding shops…" />
        ) : (
          <BuyerQuery query={shops} errorTitle="Couldn't load shops" finding="Finding shops…">
            {({ wholesalers }) => (
              <Stack gap={3}>
                {wholesalers.length === 0 && <ThemedText tone="muted">No shops found here.</ThemedText>}
                {wholesalers.length === 0 && scope === 'local' && (
                  <Button variant="secondary" block onPress={() => choose('all')}>
                    Find shops in all areas
                  </Button>
                )}
                {wholesalers.map((shop) => (
                  <ShopCard key={shop.merchant_id} shop={shop} />
                ))}
              </Stack>
            )}
          </BuyerQuery>
        )}
        {!pending && (shopPages.length > 1 || next !== null) && (
          <Row wrap>
            {shopPages.length > 1 && (
              <Button variant="secondary" onPress={() => change({ shopPages: shopPages.slice(0, -1) })}>
                Previous shops
              </Button>
            )}
            {next !== null && (
              <Button variant="secondary" onPress={() => change({ shopPages: [...shopPages, next] })}>
                More shops
              </Button>
            )}
          </Row>
        )}
      </Section>
      {!assistedDiscovery && (
        <BuyPanelToggle
          state={state}
          change={change}
          panel="regularShops"
          labels={['My regular shops and requests', 'Hide my shops']}
        >
          <RegularShops />
        </BuyPanelToggle>
      )}
      {!parts && (
        <BuyPanelToggle
          state={state}
          change={change}
          panel="comparison"
          labels={['Compare shop prices', 'Hide price comparison']}
        >
          <CompareCard />
        </BuyPanelToggle>
      )}
    </>
  );
}
