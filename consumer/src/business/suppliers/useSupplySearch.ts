import { harmless } from '@marevo/ui/writes';
import { useState } from 'react';
import { findSupplies } from '../../api/calls/businessSuppliers';
import type { BusinessMarketKind } from '../../records/business/marketplace';
import { useBusinessForm } from '../page/useBusinessForm';
import { useBusinessQuery } from '../page/useBusinessQuery';

interface SupplyWishes {
  kind: BusinessMarketKind;
  /** Empty: all towns. */
  townId: string;
  /** One thing on each line. */
  needs: string;
}

const NOTHING: SupplyWishes = { kind: 'SHOP', townId: '', needs: '' };

/** The list of what the business needs, which stays while its member looks at other pages, and what was found for it. */
export function useSupplySearch() {
  const { values: wishes, change } = useBusinessForm('needs', NOTHING);
  const [search, setSearch] = useState<SupplyWishes>();
  const found = useBusinessQuery({
    name: ['supplies', search],
    read: async (businessId) => {
      const { kind, townId, needs } = search ?? NOTHING;
      return harmless(findSupplies(businessId, { kind, needs, ...(townId && { cityId: townId }) }));
    },
    isWanted: search !== undefined,
    isKept: true,
  });
  return {
    wishes,
    /** Takes away what was found for the words before. */
    change: (next: Partial<SupplyWishes>) => {
      setSearch(undefined);
      change(next);
    },
    find: () => (search ? void found.refetch() : setSearch(wishes)),
    found,
    isFinding: search !== undefined && found.isFetching,
  };
}

export type SupplySearch = ReturnType<typeof useSupplySearch>;
