import { isDefiniteRefusal, isOutcomeUnclear, longRequestKey } from '@marevo/ui/writes';
import { useState } from 'react';
import type { BusinessReceivingCount, ReceivingCounts } from '../../../records/business/orders';
import { useBusinessForm } from '../../page/useBusinessForm';
import { type OrderPartProps, takesActions } from '../useBusinessOrder';
import { countedLines, hasCounts, type TypedCounts } from './receivingCounts';

interface CountForm {
  typed: TypedCounts;
  /** A count that may have arrived: it is sent again as it was, under its own key. */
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
      // The message about the last count would seem to be about this one.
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
    /** Finishing now would lose typed counts. Those that can't be saved any more don't hold it up. */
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
