import { useCallback, useState } from 'react';
import { createBuyingRequest } from '../../../api/calls/businessBuying';
import type { BuyingOverview, BuyingSource } from '../../../records/business/buying';
import { useSendOnce } from '../../../shared/useSendOnce';
import { useOpenBusiness } from '../../page/OpenBusinessContext';
import { useBusinessForm } from '../../page/useBusinessForm';
import { ofThisBusiness } from '../../page/useBusinessQuery';
import { buyingAmount } from '../buyingAmount';
import type { BuyingPartProps } from '../useBuyingWrites';

type ChosenSource = Pick<BuyingSource, 'kind' | 'id'>;

interface RequestForm {
  isOpen: boolean;
  title: string;
  amount: string;
  /** Null if the title alone says what is wanted. */
  source: ChosenSource | null;
}

const EMPTY: RequestForm = { isOpen: false, title: '', amount: '', source: null };

export const isOffered = ({ sources }: BuyingOverview, { kind, id }: ChosenSource): boolean =>
  sources.some((source) => source.kind === kind && source.id === id);

/** What its user still has to type. */
function missingIn({ title, amount }: RequestForm): string | false {
  if (!title.trim()) return 'Type what you need.';
  return buyingAmount(amount) === undefined && 'Type the maximum amount.';
}

/** A request that is being written. It stays until it is saved, and is saved once. */
export function useNewRequest({ refetch }: Pick<BuyingPartProps, 'refetch'>) {
  const { businessId } = useOpenBusiness();
  const form = useBusinessForm('buying request', EMPTY);
  const { send, ...sending } = useSendOnce({
    record: `buying request of ${businessId}`,
    form,
    failureText: 'Could not finish. Try again.',
  });
  const [isSaved, setIsSaved] = useState(false);
  const [opening, setOpening] = useState(0);
  const { values, change, clear } = form;
  const { isUnclear } = sending;
  const title = values.title.trim();
  const amount = buyingAmount(values.amount);

  const open = useCallback(
    (fields: Partial<RequestForm> = {}) => {
      setIsSaved(false);
      setOpening((count) => count + 1);
      // A request that may have arrived must first be sent again as it was.
      if (!isUnclear) clear();
      change({ isOpen: true, ...(!isUnclear && fields) });
    },
    [isUnclear, clear, change],
  );

  const save = () => {
    if (amount === undefined) return;
    const request = {
      title,
      amount,
      sourceKind: values.source?.kind ?? 'MANUAL',
      sourceId: values.source?.id ?? null,
    };
    void send({
      sends: request,
      post: async (requestKey) =>
        ofThisBusiness(businessId, await createBuyingRequest(businessId, { ...request, requestKey })),
      onDone: () => {
        setIsSaved(true);
        void refetch();
      },
    });
  };

  return {
    ...sending,
    values,
    change,
    missing: missingIn(values),
    /** The last request has arrived. */
    isSaved,
    open,
    /** Changes each time that the form is opened, even if it was open: it then comes into view again. */
    opening,
    close: () => change({ isOpen: false }),
    save,
  };
}

export type RequestCreation = ReturnType<typeof useNewRequest>;
