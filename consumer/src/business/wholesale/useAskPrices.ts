import { errorMessage } from '@marevo/ui';
import { useIsOpen } from '@marevo/ui/writes';
import { type Dispatch, useState } from 'react';
import { askBusinessPrices } from '../../api/calls/businessWholesale';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { useBusinessForm } from '../page/useBusinessForm';
import { ofThisBusiness } from '../page/useBusinessQuery';
import type { WholesaleEvent } from './wholesaleState';

export interface WantedLine {
  wholesale_offer_id: string;
  quantity: number;
}

/** Asks wholesalers what goods would cost, once for the same goods: a second try carries the key of the first. */
export function useAskPrices(source: string, dispatch: Dispatch<WholesaleEvent>) {
  const { businessId } = useOpenBusiness();
  const isOpen = useIsOpen();
  const { busy, failure, isUnclear, send } = useBusinessForm(`wholesale prices ${source}`, {});
  const [hasTried, setTried] = useState(false);

  const ask = async (lines: WantedLine[]) => {
    setTried(true);
    const asked = await send(sorted(lines), async (request_key) =>
      ofThisBusiness(businessId, await askBusinessPrices(businessId, { request_key, lines })),
    );
    if (asked && isOpen()) dispatch({ type: 'sent', notice: 'Price request sent.' });
  };

  const problem = isUnclear
    ? 'We could not confirm your price request. Ask again: the same request is sent only once.'
    : hasTried && failure
      ? errorMessage(failure, 'Could not ask for prices. Try again.')
      : undefined;
  return { busy, problem: busy ? undefined : problem, ask };
}

/** The same goods in another order are the same question. */
const sorted = (lines: readonly WantedLine[]) =>
  lines
    .map(({ wholesale_offer_id, quantity }) => ({ wholesale_offer_id, quantity }))
    .sort((one, other) => (one.wholesale_offer_id < other.wholesale_offer_id ? -1 : 1));
