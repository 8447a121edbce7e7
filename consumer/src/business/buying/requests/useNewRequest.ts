import { useCallback, useState } from 'react';
import { createBuyingRequest } from '../../../api/calls/businessBuying';
import type { BuyingOverview, BuyingSource } from '../../../records/business/buying';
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
  /** Null: the title describes it. */
  source: ChosenSource | null;
}

const EMPTY: RequestForm = { isOpen: false, title: '', amount: '', source: null };

export const isOffered = ({ sources }: BuyingOverview, { kind, id }: ChosenSource): boolean =>
  sources.some((source) => source.kind === kind && source.id === id);

/** A request that is being written. It stays until it is saved, and is saved once. */
export function useNewRequest({ overview, refetch }: BuyingPartProps) {
  const { businessId } = useOpenBusiness();
  const { clear, change, send, ...form } = useBusinessForm('buying request', EMPTY);
  const [isSaved, setIsSaved] = useState(false);
  const [opening, setOpening] = useState(0);
  const { values, isUnclear } = form;
  const title = values.title.trim();
  const amount = buyingAmount(values.amount);
  const isComplete = title !== '' && amount !== undefined && (!values.source || isOffered(overview, values.source));

  const open = useCallback(
    (fields: Partial<RequestForm> = {}) => {
      setIsSaved(false);
      setOpening((count) => count + 1);
      // One that may have arrived is sent again first, as it was.
      if (!isUnclear) clear();
      change({ isOpen: true, ...(!isUnclear && fields) });
    },
    [isUnclear, clear, change],
  );

  const save = async () => {
    if (amount === undefined) return;
    const request = {
      title,
      amount,
      sourceKind: values.source?.kind ?? 'MANUAL',
      sourceId: values.source?.id ?? null,
    };
    const saved = await send(request, async (requestKey) =>
      ofThisBusiness(businessId, await createBuyingRequest(businessId, { ...request, requestKey })),
    );
    if (!saved) return;
    setIsSaved(true);
    await refetch();
  };

  return {
    ...form,
    change,
    canSave: isUnclear || isComplete,
    /** The last request has arrived. */
    isSaved,
    open,
    /** Another one each time that the form is opened, also where it was open. */
    opening,
    close: () => change({ isOpen: false }),
    save: () => void save(),
  };
}

export type RequestCreation = ReturnType<typeof useNewRequest>;
