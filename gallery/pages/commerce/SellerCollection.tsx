/*
 * Loads a seller's goods for the list named in the address and shows them in a collection, with
 * the name of the last opened item above it. Until the goods arrive there is a skeleton, and a
 * failure replaces the whole view.
 */
import { LoadError, LoadingSkeleton, SellerCollection, ThemedText } from '@marevo/ui';
import { assistedQueries } from '@marevo/ui/AssistedFrame';
import { CategoryPicturesProvider } from '@marevo/ui/catalogue';
import { catalogueThumbnail } from '@marevo/ui/thumbnails';
import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { openSellerGoods } from '../../frame/openSellerGoods';
import { SELLER_LISTS } from '../../frame/sellerLists';

/**
 * Created once for the module, so loaded goods outlast a remount of the page.
 */
const queries = assistedQueries();

/** The goods of a shop; `&list=OFFERS` shows its wholesale offers, and `&simple` those as a plain stock list. */
export function Page() {
  return (
    <QueryClientProvider client={queries}>
      <Goods />
    </QueryClientProvider>
  );
}

function Goods() {
  const query = new URLSearchParams(window.location.search);
  // `simple` wins over `list`: `&list=STORE&simple` still gives OFFERS.
  const list = query.get('list') === 'OFFERS' || query.has('simple') ? 'OFFERS' : 'STORE';
  const [opened, setOpened] = useState('');
  // The list is part of the key, so each list is cached apart.
  const { data: goods, error } = useQuery({
    queryKey: ['sign-in', list],
    queryFn: () => openSellerGoods(list),
    staleTime: Number.POSITIVE_INFINITY,
  });
  if (error) return <LoadError error={error} />;
  if (!goods) return <LoadingSkeleton />;
  // Later spreads win: loaded goods override equal names from SELLER_LISTS.
  return (
    <CategoryPicturesProvider lookup={catalogueThumbnail} baseUrl={() => ''}>
      {opened !== '' && <ThemedText>{`Opened: ${opened}`}</ThemedText>}
      <SellerCollection
        contextKey={list}
        simpleWholesale={query.has('simple')}
        {...SELLER_LISTS[list]}
        {...goods}
        onOpen={({ name }) => setOpened(name)}
      />
    </CategoryPicturesProvider>
  );
}
