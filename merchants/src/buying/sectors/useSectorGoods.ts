/*
 * Reads the category tree, the usual categories, the present level and one page of offers for the
 * browser's state. Typed words and amounts first pass through useWholesaleSearch, and offers wait
 * until none of them is pending. The level is read before health offers can be, since it tells
 * whether the end of the tree is reached.
 */
import { typedAmount, typedCount, useNetworkStatus } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getCategoryLevel, listSectorOffers } from '../../api/calls/offers';
import { businessCategoriesQuery } from '../../businessCategories/businessCategoriesQuery';
import { useAuth } from '../../session/MerchantAuthContext';
import { useBuyer } from '../../session/useBuyer';
import { useWholesaleSearch } from '../../shared/useWholesaleSearch';
import { wholesaleTreeQuery } from '../../shared/wholesaleTreeQuery';
import type { BrowserState, GoodsKind } from './browserState';

/**
 * Page 0 begins at offset 0 and page 2 at offset 60.
 */
const PAGE = 30;
const FRESH_MS = { usual: 60_000, level: 30_000 };

/** Reads the categories and the goods under the present choices. */
export function useSectorGoods({ typed, categoryId, scope, page, filters }: BrowserState, kind: GoodsKind) {
  const { assistedDiscovery = false } = useAuth();
  const { online } = useNetworkStatus();
  const { key, isReady } = useBuyer();
  const words = useWholesaleSearch(typed);
  // Amounts wait for a pause in typing, too: otherwise, each digit would start a search.
  const maxMoq = useWholesaleSearch(typedCount(filters.maxMoq) ?? '');
  // Text that gives no amount becomes an empty text, which means no limit.
  const maxPrice = useWholesaleSearch(typedAmount(filters.maxPrice) ?? '');
  const isPending = words.pending || maxMoq.pending || maxPrice.pending;
  const isHealth = kind === 'HEALTH';
  const presentation = isHealth ? 'HEALTH' : undefined;

  const tree = useQuery({
    ...wholesaleTreeQuery,
    enabled: !isHealth && (online || !assistedDiscovery),
  });
  // Only the full browser for the business itself offers usual categories, so other cases do not
  // ask for them.
  const usual = useQuery({
    ...businessCategoriesQuery(key),
    staleTime: FRESH_MS.usual,
    enabled: isReady && kind === 'ALL' && !assistedDiscovery,
  });
  // Everything the call depends on is in the key, so another buyer, category or area has its own
  // entry.
  const level = useQuery({
    queryKey: ['wholesale-level', ...key, categoryId, scope, presentation],
    queryFn: () => getCategoryLevel({ scope, presentation, ref: categoryId }),
    staleTime: FRESH_MS.level,
    enabled: isReady,
  });

  // The id is compared as well, so a leaf answer counts only for the category chosen now.
  const isLeaf = level.data?.leaf === true && level.data.node?.id === categoryId;
  const search = {
    presentation,
    categoryId,
    q: words.query,
    tradeUnit: filters.tradeUnit,
    maxMoq: maxMoq.query,
    maxPrice: maxPrice.query,
    sort: filters.sort,
    scope,
    offset: PAGE * page,
  } as const;
  // The whole search object is part of the key, so any change in it is a read of its own.
  const offers = useQuery({
    queryKey: ['wholesale-sector', ...key, search],
    queryFn: () => listSectorOffers(search),
    // Medicines show only after a search, or at the end of their tree.
    enabled: isReady && !isPending && (!isHealth || words.query !== '' || isLeaf),
  });

  return {
    tree,
    usualIds: usual.data?.buyingCategoryIds ?? [],
    level,
    isLeaf,
    offers,
    isPending,
    submitSearch: words.submit,
    isReady,
    isAssisted: assistedDiscovery,
  };
}

/**
 * Taken from the hook, so BrowserPart follows whatever it returns.
 */
export type SectorGoods = ReturnType<typeof useSectorGoods>;
