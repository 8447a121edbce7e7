import type { RecordWrite } from '@marevo/ui/writes';
import type { BuyingOverview } from '../../records/business/buying';
import type { OfBusiness } from '../../records/business/marketplace';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { ofThisBusiness, type useBusinessQuery } from '../page/useBusinessQuery';
import { useBusinessWrites } from '../page/useBusinessWrites';

/** What each part of the page gets. */
export interface BuyingPartProps {
  overview: BuyingOverview;
  /** When the overview was last read. */
  readAt: number;
  refetch: ReturnType<typeof useBusinessQuery<BuyingOverview>>['refetch'];
}

interface BuyingWrite<Answer> extends Omit<RecordWrite<BuyingOverview, Answer>, 'read' | 'send'> {
  /** `now`: the overview as the first try has left it, if that arrived. */
  send: (businessId: string, now?: BuyingOverview) => Promise<Answer>;
}

/** All that is changed on the page: one thing at a time, and the page is read again after it. */
export function useBuyingWrites({ overview, readAt, refetch }: BuyingPartProps) {
  const { businessId } = useOpenBusiness();
  const { write, ...work } = useBusinessWrites({
    record: 'buying',
    query: { data: overview, dataUpdatedAt: readAt, refetch },
  });
  return {
    ...work,
    write: <Answer extends OfBusiness>({ send, ...change }: BuyingWrite<Answer>) =>
      write({ ...change, send: async ({ now }) => ofThisBusiness(businessId, await send(businessId, now)) }),
  };
}

export type BuyingWork = ReturnType<typeof useBuyingWrites>;
