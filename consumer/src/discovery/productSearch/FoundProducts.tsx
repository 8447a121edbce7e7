/*
 * Turns the state of one search query into what the user reads: placeholders, a failure, an empty
 * result, a question about unclear words, or product tiles. The query itself belongs to the
 * parent, which passes it in; new words and the wish for more choices go back up through
 * callbacks. From the readable reply come the offered products, the clarification and the area,
 * and these decide which parts are drawn.
 */
import {
  Button,
  Card,
  countOf,
  EmptyState,
  FoundInView,
  failureOf,
  LoadError,
  Row,
  Section,
  Skeleton,
  Stack,
  ThemedText,
  TOKENS,
  useNetworkStatus,
} from '@marevo/ui';
import type { UseQueryResult } from '@tanstack/react-query';
import { useMemo } from 'react';
import { View } from 'react-native';
import type { ProductSearchReply } from '../../api/calls/search';
import { canConfirmDiscoveryEmpty, readableDiscoveryData } from '../../search/discoveryAnswer';
import { searchAreaLabel, searchedOneTown, type TownChoice } from '../../search/towns/townChoice';
import { useSearchAll } from '../../search/useSearchAll';
import { SPONSORED_DISCLOSURE } from '../../texts/offerComparison';
import { budgetNote } from '../../texts/searchOffer';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { clarificationQuery, searchClarification } from '../clarification/clarificationPrompt';
import { SearchClarification } from '../clarification/SearchClarification';
import { offeredProducts } from '../productSearchQuery';
import { ProductTiles } from './ProductTiles';

interface FoundProductsProps {
  q: string;
  presentation: ConsumerVerticalKey;
  cityId: TownChoice;
  /**
   * The whole query result is passed, not just its data, because loading, failure and a paused
   * request each have their own text.
   */
  found: UseQueryResult<ProductSearchReply>;
  /** How often "Search" was tapped. */
  searches: number;
  /** The list of towns is open. */
  isChoosing: boolean;
  onSearch: (q: string) => void;
  /** Opens all goods under this search, with their filters. `isSeen`: the user has seen some of them here already. */
  onMore: (isSeen: boolean) => void;
}

/** What a search found, with what is to be said about it. */
export function FoundProducts({
  q,
  presentation,
  found,
  searches,
  isChoosing,
  onSearch,
  onMore,
  cityId,
}: FoundProductsProps) {
  const { online } = useNetworkStatus();
  const allMarkets = useSearchAll(q, cityId);
  const reply = readableDiscoveryData(found);
  // Keeps the same array while the reply is the same, so a redraw for another reason does not hand
  // the tiles a new list.
  const products = useMemo(() => (reply ? offeredProducts(reply) : []), [reply]);
  const clarification = searchClarification(reply, q);
  const area = searchAreaLabel(reply?.scope);
  // An empty list alone proves nothing: the request may be loading, have failed or wait for a
  // connection. A clarification also rules this out, since its choices are then the answer.
  const isEmpty = products.length === 0 && !clarification && canConfirmDiscoveryEmpty(online, found);
  const count = countOf(products.length, 'product');

  // The parts have separate conditions, so a failure can stand above tiles. `isLoading` is true
  // during a first fetch but not during a refetch, which therefore leaves the tiles in place; nor
  // is it true while a fetch is paused, when the last line speaks of the connection. The `search`
  // value joins words and taps: submitting `rice` twice gives `rice 1` and `rice 2`, which tells
  // the repetition apart. The disclosure looks at the first offer of each product, the one its
  // tile shows.
  return (
    <Section
      title={found.isLoading ? 'Searching…' : `Results for "${q}"`}
      actions={products.length > 0 && <ThemedText tone="muted">{count}</ThemedText>}
    >
      {found.isLoading && <TilePlaceholders />}
      {found.isError && online && (
        <LoadError title="Could not load products" {...failureOf(found, products.length > 0)} />
      )}
      <FoundInView search={`${q} ${searches}`} isFound={isEmpty} isEmpty isChoosing={isChoosing}>
        <Card>
          <Stack gap={3}>
            <EmptyState
              compact
              icon="search"
              title={`No products matched "${q}"`}
              description={
                searchedOneTown(cityId, reply?.scope) ? 'Try another town, or another word.' : 'Try another word.'
              }
              action={allMarkets}
            />
            {presentation === 'BUILD' && <Button onPress={() => onMore(false)}>Look in building supplies</Button>}
          </Stack>
        </Card>
      </FoundInView>
      {area && (
        <ThemedText variant="bodySmall" tone="muted" testID="browse-search-area">
          {area}
        </ThemedText>
      )}
      {reply?.budget && (
        <ThemedText variant="bodySmall" testID="budget-note">
          {budgetNote(reply.budget)}
        </ThemedText>
      )}
      {products.length > 0 && (
        <Row>
          <Button variant="secondary" size="sm" icon="filter" testID="filter-sort" onPress={() => onMore(true)}>
            More choices
          </Button>
        </Row>
      )}
      <FoundInView
        search={`${q} ${searches}`}
        isFound={products.length > 0 || clarification !== undefined}
        isChoosing={isChoosing}
      >
        <Stack>
          {clarification && (
            <SearchClarification
              value={clarification}
              presentation={presentation}
              onChoose={(choice) => onSearch(clarificationQuery(choice, reply))}
            />
          )}
          {products.length > 0 && <ProductTiles products={products} presentation={presentation} />}
        </Stack>
      </FoundInView>
      {products.some(({ merchants }) => merchants[0]?.sponsored) && (
        <ThemedText variant="caption" tone="muted" testID="sponsored-disclosure">
          {SPONSORED_DISCLOSURE}
        </ThemedText>
      )}
      {(!online || found.fetchStatus === 'paused') && <ThemedText tone="muted">Waiting for a connection.</ThemedText>}
    </Section>
  );
}

/**
 * `accessible` makes the group one element for a screen reader, which reads "Loading" once instead
 * of meeting four blank boxes.
 */
const TilePlaceholders = () => (
  <View accessible aria-busy accessibilityLabel="Loading">
    <Row wrap>
      {['1', '2', '3', '4'].map((one) => (
        <Skeleton key={one} width={156} height={220} radius={TOKENS.radius.lg} />
      ))}
    </Row>
  </View>
);
