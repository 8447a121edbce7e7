import { LoadError, LoadingSkeleton, SellerCollection, ThemedText } from '@marevo/ui';
import { assistedQueries } from '@marevo/ui/AssistedFrame';
import { CategoryPicturesProvider } from '@marevo/ui/catalogue';
import { catalogueThumbnail } from '@marevo/ui/thumbnails';
import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { type ComponentProps, useState } from 'react';
import { openSellerGoods } from '../../frame/openSellerGoods';

type Props = ComponentProps<typeof SellerCollection>;

const queries = assistedQueries();

const PRICE_CHANGES = [
  { action: 'SET_PRICE', label: 'Set one price', value: 'price' },
  { action: 'ADJUST_PRICE_PERCENT', label: 'Raise or lower prices', value: 'percent' },
];

const LISTS = {
  STORE: {
    actions: [...PRICE_CHANGES, { action: 'SET_STOCK', label: 'Set stock', value: 'count' }],
    statusFilters: [
      { key: 'ON_SALE', label: 'On sale' },
      { key: 'SOLD_OUT', label: 'Sold out' },
    ],
  },
  OFFERS: {
    actions: [
      ...PRICE_CHANGES,
      {
        action: 'SET_STATUS',
        label: 'Turn wholesale on or off',
        value: 'choice',
        choices: [
          { value: 'ENABLED', label: 'Wholesale on' },
          { value: 'DISABLED', label: 'Wholesale off' },
        ],
      },
    ],
    statusFilters: [
      { key: 'ENABLED', label: 'Wholesale on' },
      { key: 'DISABLED', label: 'Wholesale off' },
    ],
  },
} satisfies Record<string, Pick<Props, 'actions' | 'statusFilters'>>;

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
  const list = query.get('list') === 'OFFERS' || query.has('simple') ? 'OFFERS' : 'STORE';
  const [opened, setOpened] = useState('');
  const { data: goods, error } = useQuery({
    queryKey: ['sign-in', list],
    queryFn: () => openSellerGoods(list),
    staleTime: Number.POSITIVE_INFINITY,
  });
  if (error) return <LoadError error={error} />;
  if (!goods) return <LoadingSkeleton />;
  return (
    <CategoryPicturesProvider lookup={catalogueThumbnail} baseUrl={() => ''}>
      {opened !== '' && <ThemedText>{`Opened: ${opened}`}</ThemedText>}
      <SellerCollection
        contextKey={list}
        simpleWholesale={query.has('simple')}
        {...LISTS[list]}
        {...goods}
        onOpen={({ name }) => setOpened(name)}
      />
    </CategoryPicturesProvider>
  );
}
