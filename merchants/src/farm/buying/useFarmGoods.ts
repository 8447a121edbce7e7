/*
 * Runs the reads that the present choice calls for and joins their states into one. All three
 * queries are set up on every render, as hooks must be, and the enabled flags decide which of them
 * ask the server. The flags and the returned data follow the same conditions.
 */
import { useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useAuth } from '../../session/MerchantAuthContext';
import type { FarmChoice } from './farmChoice';
import { farmCategoriesQuery, farmGoodsQuery, farmSuppliersQuery } from './farmQueries';

/** Reads what there is under the present choice. */
export function useFarmGoods({ mode, scope, search, category, supplier, offset }: FarmChoice) {
  const businessId = useAuth().session?.merchantId ?? '';
  const { online } = useNetworkStatus();
  const isLive = useIsFocused() && online;
  const isForGoods = mode === 'goods';
  // Categories are for browsing: they go away once a supplier is chosen or a search has begun.
  // Text that is typed but not yet searched for leaves them in place.
  const showsCategories = isForGoods && !supplier && search === '';

  const level = { businessId, scope, categoryId: category?.id };
  const page = { businessId, scope, search, offset };
  const categories = useQuery({ ...farmCategoriesQuery(level), enabled: isLive && showsCategories });
  const goods = useQuery({
    ...farmGoodsQuery({ ...level, ...page, supplierId: supplier?.id }),
    enabled: isLive && isForGoods,
  });
  const suppliers = useQuery({ ...farmSuppliersQuery(page), enabled: isLive && !isForGoods });

  // The reads that count for loading and failure. A hidden category read is left out, so its
  // failure cannot mark the goods as failed.
  const reads = [isForGoods ? goods : suppliers, ...(showsCategories ? [categories] : [])];
  return {
    categories: showsCategories ? categories.data : undefined,
    goods: isForGoods ? goods.data : undefined,
    suppliers: isForGoods ? undefined : suppliers.data,
    /** Something is being read for the first time. */
    isFinding: reads.some(({ isLoading }) => isLoading),
    isReading: reads.some(({ isFetching }) => isFetching),
    hasFailed: reads.some(({ isError }) => isError),
    // A refetch runs even on a disabled query, so it is confined to the reads in use. The promises
    // are dropped because failures show through hasFailed.
    readAgain: () => {
      for (const read of reads) void read.refetch();
    },
  };
}
