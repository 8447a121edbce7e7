/*
 * Puts the form for a new request above the list of earlier ones. The state of the form is held
 * here, so that a card in the list can fill and open it.
 */
import { amountToType } from '@marevo/ui';
import { useCallback } from 'react';
import type { BuyingRequest } from '../../../records/business/buying';
import type { BuyingPartProps } from '../useBuyingWrites';
import { NewRequest } from './NewRequest';
import { RequestList } from './RequestList';
import { isOffered, useNewRequest } from './useNewRequest';

/** What was asked for, and the way to ask for more. */
export function BuyingRequests(part: BuyingPartProps) {
  const { overview } = part;
  const creation = useNewRequest(part);
  const { open } = creation;
  const askAgain = useCallback(
    ({ title, amount, sourceKind: kind, sourceId: id }: BuyingRequest) => {
      // A request without a source id was only described, so the form gets null. A source that is
      // no longer offered is dropped too, while title and amount are kept.
      const source = id ? { kind, id } : null;
      open({ title, amount: amountToType(amount), source: source && isOffered(overview, source) ? source : null });
    },
    [open, overview],
  );
  return (
    <>
      {overview.canRequest && <NewRequest overview={overview} creation={creation} />}
      <RequestList {...part} onAskAgain={askAgain} />
    </>
  );
}
