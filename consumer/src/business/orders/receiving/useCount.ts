import { isDefiniteRefusal, isOutcomeUnclear, longRequestKey } from '@marevo/ui/writes';
import { useState } from 'react';
import type { BusinessReceivingCount, ReceivingCounts } from '../../../records/business/orders';
import { useBusinessForm } from '../../page/useBusinessForm';
import { type OrderPartProps, takesActions } from '../useBusinessOrder';
import { countedLines, hasCounts, type TypedCounts } from './receivingCounts';

interface CountForm {
  typed: TypedCounts;
  /** It may have been counted: only the same, under its key, is sent again. */
  held?: BusinessReceivingCount;
}

const NOTHING: CountForm = { typed: {} };

/** The count of what arrived. It stays until it is saved, also while the user looks at other pages. */
export function useCount({ order, open }: OrderPartProps) {
  const form = useBusinessForm(`count of ${order.id}`, NOTHING);
  const { typed, held } = form.values;
  const [isWrong, setIsWrong] = useState(false);
  const canCount = takesActions(order) && order.receipt.canReceive;

  const save = () => {
    const lines = held?.lines ?? countedLines(order.receipt.lines, typed);
    setIsWrong(!lines);
    if (!lines) {
      // What is said of the last count is not meant for this one.
      open.forgetOutcome();
      return;
    }
    const count = held ?? { idempotency_key: longRequestKey(), lines };
    void open.step({
      action: 'receive',
      body: count,
      form: form.part('typed'),
      onDone: () => form.change({ held: undefined }),
      close: form.clear,
      onFailure: keep(count),
    });
  };
  const keep = (count: BusinessReceivingCount) => (error: unknown) => {
    if (isOutcomeUnclear(error)) form.change({ held: count });
    if (isDefiniteRefusal(error)) form.change({ held: undefined });
  };

  return {
    typed,
    canCount,
    canSave: canCount || held !== undefined,
    isUnclear: held !== undefined,
    /** Counting would end without them. What can't be saved any more holds nothing up. */
    isUnsaved: held !== undefined || (canCount && hasCounts(order.receipt.lines, typed)),
    isWrong,
    type: (lineId: string, name: keyof ReceivingCounts, text: string) => {
      setIsWrong(false);
      form.change({ typed: { ...typed, [lineId]: { ...typed[lineId], [name]: text } } });
    },
    save,
    clear: form.clear,
  };
}

export type Count = ReturnType<typeof useCount>;
