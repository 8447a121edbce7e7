import { type Dispatch, useState } from 'react';
import { askBusinessPrices } from '../../api/calls/businessWholesale';
import { useSendOnce } from '../../shared/useSendOnce';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { ofThisBusiness } from '../page/useBusinessQuery';
import type { WholesaleEvent } from './wholesaleState';

export interface WantedLine {
  wholesale_offer_id: string;
  quantity: number;
}

/** Asks wholesalers what goods would cost, once for the same goods: a second try carries the key of the first. */
export function useAskPrices(source: string, dispatch: Dispatch<WholesaleEvent>) {
  const { businessId } = useOpenBusiness();
  const { busy, failure, isUnclear, send } = useSendOnce({
    record: `wholesale prices of ${businessId}, ${source}`,
    failureText: 'Could not ask for prices. Try again.',
  });
  const [hasTried, setTried] = useState(false);

  const ask = (lines: WantedLine[]) => {
    setTried(true);
    return send({
      sends: sorted(lines),
      post: async (request_key) =>
        ofThisBusiness(businessId, await askBusinessPrices(businessId, { request_key, lines })),
      close: () => dispatch({ type: 'sent', notice: 'Price request sent.' }),
    });
  };

  const problem = isUnclear
    ? 'We could not confirm your price request. Ask again: the same request is sent only once.'
    : hasTried
      ? failure
      : undefined;
  return { busy, problem: busy ? undefined : problem, ask };
}

/** The same goods are the same question, in whatever sequence they are listed. */
const sorted = (lines: readonly WantedLine[]) =>
  lines
    .map(({ wholesale_offer_id, quantity }) => ({ wholesale_offer_id, quantity }))
    .sort((one, other) => (one.wholesale_offer_id < other.wholesale_offer_id ? -1 : 1));
