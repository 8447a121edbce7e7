import { errorMessage } from '@marevo/ui';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { readBusinessFinance, readBusinessFinanceDocument } from '../../api/calls/businessFinance';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { businessKey, useBusinessQuery } from '../page/useBusinessQuery';
import { ofMonth } from './ofMonth';

/** The records of one month, and in it those of one order. */
export function useMonthRecords(firstMonth: string) {
  const { businessId } = useOpenBusiness();
  const queries = useQueryClient();
  /** Empty while the user has asked for no month. */
  const [month, setMonth] = useState(firstMonth);
  /** The order that was looked at last. */
  const [order, setOrder] = useState<{ id: string; isOpen: boolean }>();
  const asked = { businessId, month };

  const ofAll = useBusinessQuery({
    name: ['finance', month],
    read: async () => ofMonth(asked, await readBusinessFinance(businessId, month)),
    isWanted: month !== '',
    isExported: true,
  });
  const ofOrder = useBusinessQuery({
    name: ['finance', month, order?.id],
    read: async () => {
      const records = ofMonth(asked, await readBusinessFinanceDocument(businessId, order?.id ?? '', month));
      if (records.id !== order?.id) throw new Error('Order changed.');
      return records;
    },
    isWanted: order?.isOpen ?? false,
    isExported: true,
  });

  const show = (next: string) => {
    setMonth(next);
    setOrder(undefined);
  };
  return {
    report: viewOf(ofAll),
    order: order && { id: order.id, ...viewOf(ofOrder), records: order.isOpen ? ofOrder.data : undefined },
    hide: () => show(''),
    /** Forgets what was read earlier for this month: the user would take it for the new answer. */
    readMonth: (next: string) => {
      void queries.resetQueries({ queryKey: businessKey(businessId, 'finance', next), exact: true });
      show(next);
    },
    seeOrder: (id: string) => {
      if (order?.isOpen && order.id === id) void ofOrder.refetch();
      setOrder({ id, isOpen: true });
    },
    closeOrder: () => setOrder(order && { ...order, isOpen: false }),
  };
}

interface Read<Records> {
  data?: Records;
  error: Error | null;
  isFetching: boolean;
}

/** Once there are records, reading them again shows no spinner. */
const viewOf = <Records>({ data, error, isFetching }: Read<Records>) => ({
  records: data,
  isReading: isFetching && !data,
  problem: error && !isFetching ? errorMessage(error, 'Could not get records.') : undefined,
});
