import { useIsCovered } from '@marevo/ui';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { getMyProfile } from '../../api/calls/sellerShop';
import type { SellerShop, WholesaleSellerProfile } from '../../records/SellerProfile';
import { useBuyer } from '../../session/useBuyer';
import { useCardWrites } from '../../session/useCardWrites';

/** How the business sells wholesale, read afresh each time that a card shows it, and what is changed there. */
export function useSellerShop() {
  const { key, isKnown } = useBuyer();
  const queries = useQueryClient();
  const queryKey = ['wholesale-profile', ...key];
  const query = useQuery({ queryKey, queryFn: getMyProfile, enabled: !useIsCovered() && isKnown });
  const writes = useCardWrites({ record: ['wholesale-profile'], query });
  /** Shows the profile that a write has returned, without another read. */
  const showProfile = (profile: WholesaleSellerProfile) =>
    queries.setQueryData<SellerShop>(queryKey, (shop) => shop && { ...shop, profile });
  return { query, writes, showProfile };
}

export type SellerShopWork = ReturnType<typeof useSellerShop>;
