import { useState } from 'react';
import type { DraftEditorProps } from './DraftEditor';
import { type TypedQuantities, typedLines } from './draftQuantities';
import { useDraftReads } from './useDraftReads';
import { useDraftWrites } from './useDraftWrites';

/**
 * A draft, its price, and what the buyer is about to change. What was typed outlives a newer version of the order, which
 * somebody else may have made; an open choice and the question before sending belong to the one on screen.
 */
export function useDraft({ order, onRefresh, disabled }: DraftEditorProps) {
  const { quote: quoteRead, canRead, mayPlace, ...places } = useDraftReads(order);
  const { change, send, busy: isWriting, running, failure } = useDraftWrites({ order, onRefresh });
  const [typed, setTyped] = useState<TypedQuantities>();
  const [placeOpenAt, setPlaceOpenAt] = useState<number>();
  const [reviewed, setReviewed] = useState<string>();

  const { data, isError, isFetching } = quoteRead;
  const quote = !isError && data?.version === order.version ? data : undefined;
  const busy = disabled || !canRead || isWriting;
  const isCurrent = quote !== undefined && !isFetching && !busy;
  const isChoosingPlace = placeOpenAt === order.version;
  const total = quote?.total;
  const isReady = isCurrent && !typed && !isChoosingPlace && !!total && quote.meets_minimum_order_value;
  const review = `${order.version} ${total}`;
  const lines = typed && typedLines(order.lines, typed);

  return {
    order,
    ...places,
    quoteRead,
    /** Of the version on screen. It stands while it is read again, when nothing may be done with it. */
    quote,
    mayPlace,
    busy,
    isCurrent,
    isReady,
    running,
    failure,
    /** Sends a change at once. */
    change: (...wanted: Parameters<typeof change>) => {
      setReviewed(undefined);
      if (!busy && mayPlace) void change(...wanted);
    },

    typed,
    canSaveQuantities: !busy && lines !== undefined,
    editQuantities: (quantities?: TypedQuantities) => {
      setReviewed(undefined);
      setTyped(quantities);
    },
    saveQuantities: async () => {
      if (lines && (await change({ lines }, { part: 'goods' }))) setTyped(undefined);
    },

    isChoosingPlace,
    choosePlace: (isOpen: boolean) => {
      setReviewed(undefined);
      setPlaceOpenAt(isOpen ? order.version : undefined);
    },

    canSend: isReady && mayPlace && quote.approval?.can_submit === true,
    isReviewed: reviewed === review,
    /** Asks whether to send the order as it is shown. */
    reviewSending: (isOpen: boolean) => setReviewed(isOpen ? review : undefined),
    send: async () => {
      if (total && (await send(total)) === false) setReviewed(undefined);
    },
  };
}

export type Draft = ReturnType<typeof useDraft>;
