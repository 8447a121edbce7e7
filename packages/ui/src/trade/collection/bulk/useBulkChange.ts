import { type Dispatch, useEffect, useRef, useSyncExternalStore } from 'react';
import type { SellerCollectionPage } from '../collectionPage';
import { type CollectionAction, type CollectionState, chosenItems } from '../collectionState';
import type { SellerCollectionProps } from '../SellerCollectionProps';
import type { BulkWork } from './BulkWork';
import type { BulkPreviewRequest } from './bulkChange';
import { sentValue } from './bulkTexts';

interface ListAround {
  props: SellerCollectionProps;
  state: CollectionState;
  dispatch: Dispatch<CollectionAction>;
  /** The last answer of the server, also while the next page is loaded. */
  latest?: SellerCollectionPage;
  /** The last load has failed. */
  hasFailed: boolean;
  /** The seller may choose items in the present view. */
  mayChoose: boolean;
  /** Nothing can be sent now. */
  isStopped: boolean;
  refresh: () => Promise<void>;
}

/** The change of many items: whether one may be made, how far it is, and its next steps. */
export function useBulkChange(work: BulkWork, list: ListAround) {
  const { props, state, dispatch, latest, hasFailed, mayChoose, isStopped, refresh } = list;
  const { actions, scope } = props;
  const change = useSyncExternalStore(work.subscribe, work.getView);
  const { preview, result, running, asked, isUnclear } = change;

  const isWritable = !hasFailed && latest?.canWrite === true && actions.length > 0;
  const isOn = isWritable && mayChoose;
  useEnd(isOn, () => {
    dispatch({ type: 'bulkEnded' });
    // If the list can't be loaded, the seller still needs to read what became of the change.
    if (!hasFailed || !result) work.forget();
  });

  const total = latest?.total ?? 0;
  const chosenCount = state.isAllChosen ? total : state.chosen.length;
  const isOffered = actions.some(({ action }) => action === preview?.action);
  // To find out what became of an unclear change, the seller may apply it again even without a fresh list.
  const mayApply = (isOn || isUnclear) && !isStopped && isOffered && (preview?.summary.eligible ?? 0) > 0;

  const ask = (items: Pick<BulkPreviewRequest, 'ids' | 'matching'>, { action, value = '' }: BulkPreviewRequest) => {
    const wanted = actions.find((one) => one.action === action);
    if (!isOn || isStopped || !wanted) return;
    void work.preview({ action, ...(wanted.value && { value: sentValue(wanted, value) }), ...items }, props.preview);
  };

  return {
    ...change,
    isBusy: running !== undefined,
    isWritable,
    isOn,
    isStopped,
    total,
    chosenCount,
    /**
     * Whether the seller can choose a change. In the mode for choosing items (`isChoosing`), that is so before the
     * first tick, which then moves nothing on the page.
     */
    isReady: isOn && (state.isChoosing || chosenCount > 0),
    mayApply,
    /**
     * The preview of a change that may have been made stays, so that the seller can apply it again to find out. If that
     * change is no longer offered, it may go.
     */
    mayGoBack: !isUnclear || !isOffered,
    previewChosen: () => ask(chosenItems(state, scope), state),
    previewAgain: (ids: string[]) => ask({ ids }, asked ?? state),
    apply: () => {
      if (!mayApply) return;
      void work.apply(props.apply, async () => {
        dispatch({ type: 'choiceCleared' });
        await refresh();
      });
    },
    goBack: work.dropPreview,
    closeResult: work.dropResult,
  };
}

/** Runs `onEnd` when `isOn` turns false. */
function useEnd(isOn: boolean, onEnd: () => void) {
  const wasOn = useRef(false);
  useEffect(() => {
    if (wasOn.current && !isOn) onEnd();
    wasOn.current = isOn;
  });
}
