/*
 * Lists the buying requests as cards and gives them all one writer, so that a step running on one
 * card disables the buttons of the others. It also holds the question that is open.
 */
import { LongList, ThemedText } from '@marevo/ui';
import { memo, useState } from 'react';
import type { BuyingDecision, BuyingRequest } from '../../../records/business/buying';
import { useOpenBusiness } from '../../page/OpenBusinessContext';
import { type BuyingPartProps, useBuyingWrites } from '../useBuyingWrites';
import { BuyingRequestCard } from './BuyingRequestCard';

/**
 * Exactly this many rows is taken as a sign that older ones may be left out: 199 show no note, 200
 * do. The note has the number in its own text, so change both together.
 */
const MOST_REQUESTS = 200;

interface RequestListProps extends BuyingPartProps {
  onAskAgain: (request: BuyingRequest) => void;
}

/** Not drawn again while the user types a new request above it. */
export const RequestList = memo(({ onAskAgain, ...part }: RequestListProps) => {
  const { requests, canRequest, canSetRules } = part.overview;
  const { permissions } = useOpenBusiness();
  const work = useBuyingWrites(part);
  // One question at most is open in the whole list: asking on a second card replaces the first.
  const [asked, setAsked] = useState<{ id: string; decision: BuyingDecision }>();
  return (
    <>
      {requests.length === 0 && <ThemedText>No buying requests yet.</ThemedText>}
      {requests.length === MOST_REQUESTS && <ThemedText tone="muted">Showing the latest 200 requests.</ThemedText>}
      <LongList
        rows={requests}
        keyOf={({ id }) => id}
        rowHeight={280}
        renderRow={(request) => (
          <BuyingRequestCard
            request={request}
            work={work}
            asked={asked?.id === request.id ? asked.decision : undefined}
            onAsk={(decision) => setAsked(decision && { id: request.id, decision })}
            onAskAgain={canRequest ? onAskAgain : undefined}
            mayRaiseLimit={canSetRules && permissions.includes('purchasing.place')}
          />
        )}
      />
    </>
  );
});
