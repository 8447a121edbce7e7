import { useKeptForm } from '@marevo/ui/writes';
import { useState } from 'react';
import { accountKey } from '../../api/clientSession';
import type { PurchaseOrderQuote } from '../../records/OrderQuote';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import type { DraftEditorProps } from './DraftEditor';
import { type TypedQuantities, typedLines } from './draftQuantities';
import { missingInDraft } from './missingInDraft';
import { placeOfDraft } from './placeOfDraft';
import { useDraftReads } from './useDraftReads';
import { useDraftWrites } from './useDraftWrites';

const AS_ORDERED: TypedQuantities = {};

/**
 * A draft, its price, and what the buyer is about to change. Typed quantities stay when the page is left or somebody
 * else changes the order; an open choice of place and the question before sending don't.
 */
export function useDraft({ order, disabled }: Omit<DraftEditorProps, 'onRefresh'>) {
  const { quote: quoteRead, canRead, mayPlace, ...places } = useDraftReads(order);
  const quantities = useKeptForm([accountKey('quantities'), order.purchase_order_id], AS_ORDERED);
  const typed = quantities.isOpen ? quantities.values : undefined;
  const [placeOpenAt, setPlaceOpenAt] = useState<number>();
  const [reviewed, setReviewed] = useState<string>();

  const { data, isError, isFetching } = quoteRead;
  const { change, send, busy: isWriting, running, failureOf } = useDraftWrites({ order, quote: data });
  const [lastQuote, setLastQuote] = useState(data ?? undefined);
  if (data && data !== lastQuote) setLastQuote(data);
  const isPriced = data?.version === order.version;
  const isAwaited = !isError && data !== null;
  const quote = isPriced ? data : isAwaited && lastQuote ? beforeChange(lastQuote, order) : undefined;
  const busy = disabled || !canRead || isWriting;
  const isCurrent = isPriced && !isError && !isFetching && !busy;
  const isChoosingPlace = placeOpenAt === order.version;
  const total = quote?.total;
  const missing = missingInDraft({ isTyping: !!typed, isChoosingPlace, quote: isPriced ? data : undefined });
  const isReady = isCurrent && !missing;
  const review = `${order.version} ${total}`;
  const lines = typed && typedLines(order.lines, typed);
  const { locations, stations } = places;
  const known = { quote, locations: locations.data?.locations, stations: stations.data?.stations };

  return {
    order,
    ...places,
    /** Where the goods go; undefined while no place is chosen. */
    place: placeOfDraft(order.delivery, known),
    quoteRead,
    /** While a newer version of the order is priced, this is the last quote, and the buyer can't act on it. */
    quote,
    /** The quote is for the version on screen, even if it could not be read again. */
    isPriced,
    /** The last quote, which stays even if the next one can't be read. */
    lastQuote,
    mayPlace,
    busy,
    isCurrent,
    isReady,
    /** What the buyer still has to do before the order can be sent. */
    missing,
    running,
    failureOf,
    /** Sends a change at once. */
    change: (...wanted: Parameters<typeof change>) => {
      setReviewed(undefined);
      if (!busy && mayPlace) void change(...wanted);
    },

    typed,
    /** All quantities are numbers, and at least one product stays in the order. */
    canSaveQuantities: lines !== undefined,
    editQuantities: () => {
      setReviewed(undefined);
      quantities.open();
    },
    typeQuantity: (productId: string, text: string) => quantities.change({ [productId]: text }),
    dropQuantities: quantities.clear,
    saveQuantities: () => lines && void change({ lines }, { part: 'goods', form: quantities }),

    isChoosingPlace,
    choosePlace: (isOpen: boolean) => {
      setReviewed(undefined);
      setPlaceOpenAt(isOpen ? order.version : undefined);
    },

    canSend: isReady && mayPlace && quote?.approval?.can_submit === true,
    isReviewed: reviewed === review,
    /** Asks whether to send the order as it is shown. */
    reviewSending: (isOpen: boolean) => setReviewed(isOpen ? review : undefined),
    send: async () => {
      if (total && !isWriting && !(await send(total))) setReviewed(undefined);
    },
  };
}

/** An earlier quote, without what the order itself knows better by now. */
const beforeChange = (quote: PurchaseOrderQuote, { delivery }: WholesalePurchaseOrder): PurchaseOrderQuote => ({
  ...quote,
  lines: [],
  chosen_delivery_mode: delivery.mode,
  chosen_vehicle: null,
  destination: delivery.destination,
});

export type Draft = ReturnType<typeof useDraft>;
