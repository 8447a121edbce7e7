import { keepPreviousData, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useReducer, useRef, useSyncExternalStore } from 'react';
import { useNetworkStatus } from '../../network/useNetworkStatus';
import { bulkWork } from './bulk/BulkWork';
import type { BulkAction, BulkApplyRequest, BulkApplyResult, BulkPreview, BulkPreviewRequest } from './bulk/bulkChange';
import type { CollectionItem, SellerCollectionPage, SellerCollectionQuery } from './collectionPage';
import {
  type CollectionAction,
  chosenItems,
  collectionQuery,
  collectionState,
  startCollection,
} from './collectionState';
import { collectionView, isWritable, offsetWithin } from './collectionView';

export interface SellerCollectionProps {
  /** The kind of list, such as "STORE", "MENU", "OFFERS" or "C2C". */
  contextKey: string;
  /** With "OFFERS": a plain stock list, in which the seller first asks to change products. */
  simpleWholesale?: boolean;
  initialStatus?: string;
  statusFilters: readonly { key: string; label: string }[];
  /** Narrows the list; goes along with each load, and with a change of all that matches. */
  scope?: string;
  /** Names the business and its sign-in: nothing is shown to another. */
  cacheScope?: string;
  load: (query: SellerCollectionQuery) => Promise<SellerCollectionPage>;
  /** None: nothing is changed in bulk. */
  actions: readonly BulkAction[];
  /** Works out what a change would do, and changes nothing. */
  preview: (request: BulkPreviewRequest) => Promise<BulkPreview>;
  /** Makes a previewed change; a second call with the same key changes nothing twice. */
  apply: (request: BulkApplyRequest) => Promise<BulkApplyResult>;
  /** Makes an address of a picture's reference. */
  resolveImage?: (reference: string) => string | undefined;
  onOpen: (item: CollectionItem) => void;
  tileNoun?: string;
  testID?: string;
}

/** What of the list is looked at, what is chosen in it, and the change that is under way. */
export function useSellerCollection(props: SellerCollectionProps) {
  const { contextKey, scope, cacheScope = 'default', actions, initialStatus = 'all' } = props;
  const isSimple = props.simpleWholesale === true && contextKey === 'OFFERS';
  const { online } = useNetworkStatus();
  const queries = useQueryClient();
  const work = bulkWork(queries, JSON.stringify([contextKey, cacheScope, scope]));
  const change = useSyncExternalStore(work.subscribe, work.getView);
  const hasChange = change.preview !== undefined || change.result !== undefined;
  const [state, dispatch] = useReducer(collectionState, undefined, () =>
    startCollection({ status: initialStatus, layout: isSimple ? 'list' : 'grid', isChoosing: isSimple && hasChange }),
  );

  const query = collectionQuery(state, scope);
  const read = useQuery({
    queryKey: ['seller-collection', contextKey, query, cacheScope],
    queryFn: () => props.load(query),
    placeholderData: keepPreviousData,
    retry: false,
    networkMode: 'always',
  });
  const page = read.isPlaceholderData ? undefined : read.data;
  // What stands around the items stays while the next of them are loaded, so that nothing jumps under a finger.
  const isSamePlace = read.data?.breadcrumb.at(-1)?.id === state.node;
  const frame = page ?? (isSamePlace ? read.data : undefined);

  const offset = page ? offsetWithin(state.offset, page.total) : state.offset;
  if (offset !== state.offset) dispatch({ type: 'cutShort', offset });

  const isBulkOn = isWritable(read.data, actions, read.isError) && (!isSimple || state.isChoosing);
  useBulkEnd(isBulkOn, () => {
    dispatch({ type: 'bulkEnded' });
    // After a failed load the seller still reads what has become of the change.
    if (!read.isError || !change.result) work.forget();
  });

  const isBusy = change.running !== undefined;
  /** Turns to another view of the list, where nothing is chosen yet. */
  const browse = (action: CollectionAction) => {
    if (work.getView().running) return;
    dispatch(action);
    work.forget();
  };
  const ask = (request: Pick<BulkPreviewRequest, 'ids' | 'matching'>, { action, value }: BulkPreviewRequest) => {
    const chosen = actions.find((one) => one.action === action);
    if (!isBulkOn || isStopped || !chosen) return;
    void work.preview({ action, ...(chosen.value && { value }), ...request }, props.preview);
  };
  const isStopped = isSimple && !online;
  const isOffered = actions.some(({ action }) => action === change.preview?.action);
  const mayApply =
    // To ask once more what became of a change, no fresh list is needed.
    (isBulkOn || change.isUnclear) && !isStopped && isOffered && (change.preview?.summary.eligible ?? 0) > 0;
  const refresh = () => queries.invalidateQueries({ queryKey: ['seller-collection', contextKey] });

  return {
    ...props,
    ...collectionView({ state, page: frame, contextKey, isSimple }),
    isSimple,
    online,
    /** Names what the page shows. */
    view: JSON.stringify(query),
    state,
    dispatch,
    browse,
    page,
    frame,
    /** The name of the whole list. */
    label: read.data?.label ?? 'All',
    read,
    isBusy,
    isWritable: isWritable(read.data, actions, read.isError),
    isBulkOn,
    bulk: {
      ...change,
      chosenCount: state.isAllChosen ? (read.data?.total ?? 0) : state.chosen.length,
      total: read.data?.total ?? 0,
      isStopped,
      mayApply,
      /** A change that may have been made keeps its preview, unless it can't be asked for again anyway. */
      mayGoBack: !change.isUnclear || !isOffered,
      previewChosen: () => ask(chosenItems(state, scope), state),
      previewAgain: (ids: string[]) => ask({ ids }, state.action || !change.asked ? state : change.asked),
      apply: () => {
        if (!mayApply) return;
        void work.apply(props.apply, async () => {
          dispatch({ type: 'choiceCleared' });
          await refresh();
        });
      },
      goBack: work.dropPreview,
      closeResult: work.dropResult,
    },
  };
}

/** What each part of the list gets. */
export type SellerList = ReturnType<typeof useSellerCollection>;

function useBulkEnd(isOn: boolean, onEnd: () => void) {
  const wasOn = useRef(false);
  useEffect(() => {
    if (wasOn.current && !isOn) onEnd();
    wasOn.current = isOn;
  });
}
