import { ApiError } from '@marevo/ui/client';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { stockListsQuery } from '../lists/useStockLists';
import { useAuth } from '../session/MerchantAuthContext';
import { useBuyer } from '../session/useBuyer';

/** What the business has put into its cart for an agent to order, or why nothing can be bought for it. */
export function useAgentsCart(): { products?: number; refusal?: string } {
  const { assistedDiscovery = false } = useAuth();
  const { key, isReady } = useBuyer();
  const isInFront = useIsFocused();
  const { data, error } = useQuery({ ...stockListsQuery(key), enabled: assistedDiscovery && isReady && isInFront });
  // For members the query is off, but it still returns what the cart's own tab has read.
  if (!assistedDiscovery) return {};
  if (error instanceof ApiError && error.status === 403) return { refusal: error.message };
  return { products: data && (data.lists.find(({ is_cart }) => is_cart)?.items.length ?? 0) };
}
