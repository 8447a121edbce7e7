import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useMemo, useSyncExternalStore } from 'react';
import { useNoteAddition } from '../../cart/changes/missingGoods';
import { useWhileShown } from '../../navigation/useWhileShown';
import type { ShopAssistantBlockContext } from '../blocks/BlockContext';
import { missionsQuery } from '../missions/missionQueries';
import { latestTalk, talkIn } from '../talk/talks';
import { useTalk } from '../talk/useTalk';
import { useWaitingDrafts } from '../talk/useWaitingDrafts';
import { useBlockLinks, useMarketLinks } from '../useBlockLinks';
import { lineCancellations } from './LineCancellations';
import { shopActions } from './shopActions';
import { activeMissionId } from './threadFacts';
import type { Thread } from './useThread';

/** What the parts of all messages share. */
export interface BaseContext extends Omit<ShopAssistantBlockContext, 'isLive' | 'requestCancel'> {
  /** `key` names the part of an answer that asks for the cancellation. */
  requestCancel: (key: string, orderLineId: string, amount: string) => void;
  /** The parts of answers whose cancellation was confirmed already. */
  confirmed: ReadonlySet<string>;
}

/** The customer's side of a conversation with the shopping assistant. */
export function useShopTalk({ opened, conversationId, heldId, messages, newestFirst }: Thread) {
  const queries = useQueryClient();
  const noteAddition = useNoteAddition();
  const talk = useMemo(() => (opened ? talkIn(opened) : latestTalk(conversationId ?? '')), [opened, conversationId]);
  const view = useTalk(talk, messages);
  const cancellations = lineCancellations();
  const { confirmed } = useSyncExternalStore(cancellations.subscribe, cancellations.getView);
  const missionId = useLivingMission(activeMissionId(newestFirst));

  // Stays the same until a message comes: otherwise typing would draw all messages again.
  const actions = useMemo(
    () =>
      shopActions({
        thread: { opened, conversationId, heldId, newestFirst },
        talk,
        missionId,
        cancellations,
        queries,
        noteAddition,
      }),
    [opened, conversationId, heldId, newestFirst, talk, missionId, cancellations, queries, noteAddition],
  );

  const readAgain = useCallback(() => {
    void queries.invalidateQueries({ queryKey: ['assistant-thread'] });
    // The question may have begun a new mission.
    void queries.invalidateQueries({ queryKey: missionsQuery.queryKey });
  }, [queries]);
  const hasWaitingDraft = useWaitingDrafts({ conversationId }, readAgain);

  const links = useBlockLinks();
  const marketLinks = useMarketLinks();
  const busy = view.sending !== undefined;
  const baseCtx = useMemo<BaseContext>(() => {
    const { sendAction, sendText, saveProduct, requestCancel } = actions;
    const say = (text: string) => sendText(text);
    const acts = { sendAction, sendText: say, saveProduct, requestCancel };
    return { ...acts, ...links, ...marketLinks, busy, confirmed };
  }, [actions, links, marketLinks, busy, confirmed]);

  return { talk, view, busy, actions, missionId, baseCtx, hasWaitingDraft };
}

/** The mission of a conversation, unless it was deleted since. */
function useLivingMission(missionId: string | undefined): string | undefined {
  const missions = useQuery({ ...missionsQuery, enabled: useWhileShown(missionId !== undefined) });
  const isKnown = missions.isSuccess && !missions.isFetching;
  return isKnown && !missions.data.some(({ mission_id }) => mission_id === missionId) ? undefined : missionId;
}

export type ShopTalk = ReturnType<typeof useShopTalk>;
