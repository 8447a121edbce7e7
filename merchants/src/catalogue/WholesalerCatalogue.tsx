/*
 * Holds the search of one shop's goods and the read that follows from it. Words, category and the
 * trail of offsets form a single `search` state; the query's parameters come from it, and the
 * answer feeds both the shop's profile at the top and the goods below. The search field, the
 * category choice and the page buttons each put a new `search` in place of the old one. An outer
 * component wraps this form to give it a key made from the buyer's.
 */
import { Button, InlineAlert, Screen, SearchField, Section, useNetworkStatus } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useReducer, useState } from 'react';
import { getCatalogue } from '../api/calls/shops';
import { useBackTo } from '../navigation/useBackTo';
import type { WholesaleNavigation, WholesaleScreenProps } from '../navigation/WholesaleScreen';
import { useAuth } from '../session/MerchantAuthContext';
import { useBuyer } from '../session/useBuyer';
import { ReadFailed } from '../shared/ReadFailed';
import { useWholesaleSearch } from '../shared/useWholesaleSearch';
import { CategoryChoice } from './CategoryChoice';
import { UnfinishedOrder } from './directOrder/UnfinishedOrder';
import { ShopGoods } from './ShopGoods';
import { ShopProfile } from './ShopProfile';
import { ALL_GOODS, chooseCategory, typeWords } from './shopSearch';

/** What one shop sells wholesale. Nothing of one buyer stays for the next. */
export function WholesalerCatalogue({ route }: WholesaleScreenProps<'WholesalerCatalogue'>) {
  const { merchantId } = route.params;
  const { key } = useBuyer();
  // Another buyer means another key, so React mounts the form anew, and its search, page and open
  // panels start over.
  return <WholesalerCatalogueForm key={key.join(' ')} merchantId={merchantId} />;
}

/** The shop with its terms, and its goods by words or by category. */
function WholesalerCatalogueForm({ merchantId }: { merchantId: string }) {
  const navigation = useNavigation<WholesaleNavigation>();
  const { online } = useNetworkStatus();
  const { assistedDiscovery } = useAuth();
  const { key, isReady } = useBuyer();
  const [search, setSearch] = useState(ALL_GOODS);
  // `search.text` is what the field shows, `q` what is sent: the words “rice ” with a space at the
  // end go out as `q=rice`.
  const { query: q, pending, submit } = useWholesaleSearch(search.text);

  // A count rather than a flag, so a second tap with the same words is a change too.
  const [searches, searchAgain] = useReducer((count: number) => count + 1, 0);

  // With pages [0, 30] the offset is 30; an empty trail gives 0.
  const offset = search.pages.at(-1) ?? 0;
  const categoryId = search.category?.id ?? '';
  const catalogue = useQuery({
    queryKey: ['wholesale-catalogue', merchantId, ...key, q, offset, categoryId],
    // Each argument also stands in the key, so pages, words and categories are cached apart from
    // one another.
    queryFn: () => getCatalogue({ merchantId, q, offset, categoryId }),
    enabled: isReady && !pending,
    // The shop stays above the search field while somebody types there.
    placeholderData: keepPreviousData,
  });

  // A query that fails when it is repeated still has its `data`, so the alert and the earlier page
  // can be on the screen together. While words are pending, the alert is held back.
  const failed = !pending && catalogue.isError;
  // What was read stays when it can't be read again.
  const page = catalogue.data;
  // `useBackTo` is a hook called within this element, so a conditional `return` added above it
  // would change the order of hooks between renders. `isFinding` includes `isPlaceholderData`
  // because the goods then belong to the previous key and must not pass for results of the new
  // one.
  return (
    <Screen
      title={page?.wholesaler.business_name ?? 'Wholesale shop'}
      back={useBackTo('Wholesale', 'Buy stock')}
      testID="wholesaler-catalogue"
    >
      {failed && <ReadFailed query={catalogue} title="Could not open this shop" />}
      {page && <ShopProfile merchantId={merchantId} page={page} catalogue={catalogue} />}
      <SearchField
        label="Find goods in this shop"
        value={search.text}
        onChangeText={(text) => setSearch(typeWords(search, text))}
        onSubmit={() => {
          // `submit` belongs to the search hook; the count goes to `ShopGoods`, which hands it to
          // `FoundInView`.
          submit();
          searchAgain();
        }}
      />
      <CategoryChoice chosen={search.category} onChoose={(category) => setSearch(chooseCategory(search, category))} />
      <Button
        variant="secondary"
        block
        icon="cart"
        onPress={() => navigation.push('Wholesale', { wholesaleSide: 'BUY', buyTab: 'lists' })}
      >
        My cart
      </Button>
      <Section title="Goods in this shop">
        <ShopGoods
          page={page}
          isFinding={pending || catalogue.isLoading || catalogue.isPlaceholderData}
          search={search}
          searches={searches}
          onPage={(pages) => setSearch({ ...search, pages })}
        />
      </Section>
      <UnfinishedOrder merchantId={merchantId} />
      {!online && (
        <InlineAlert tone="warning">
          {assistedDiscovery
            ? 'Connect to see current prices and stock.'
            : 'Connect to order or request special prices.'}
        </InlineAlert>
      )}
    </Screen>
  );
}
