import { useIsCovered } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { listMyListingsPage } from '../../api/calls/sellerShop';
import { useBuyer } from '../../session/useBuyer';
import { useWholesaleSearch } from '../../shared/useWholesaleSearch';

/** The products of the shop that are sold wholesale, or those that are not, found by name and page by page. */
export function useStoreGoods(filter: 'offered' | 'unoffered') {
  const { key, isReady } = useBuyer();
  const [typed, setTyped] = useState('');
  /** The cursors of the pages that the user has gone through; empty on the first page. */
  const [cursors, setCursors] = useState<string[]>([]);
  const { query: q } = useWholesaleSearch(typed);
  const cursor = cursors.at(-1);

  const page = useQuery({
    queryKey: ['wholesale-listings', ...key, filter, q, cursor],
    queryFn: () => listMyListingsPage({ q, filter, cursor }),
    enabled: !useIsCovered() && isReady,
  });
  const next = page.data?.next_cursor;

  return {
    page,
    typed,
    search: (text: string) => {
      setTyped(text);
      setCursors([]);
    },
    /** Absent if there is no such page. */
    showPrevious: cursors.length > 0 ? () => setCursors(cursors.slice(0, -1)) : undefined,
    showNext: next ? () => setCursors([...cursors, next]) : undefined,
  };
}
