import { keepPreviousData, useQuery, useQueryClient } from '@tanstack/react-query';
import { useReducer } from 'react';
import { useNetworkStatus } from '../../network/useNetworkStatus';
import { bulkWork } from './bulk/BulkWork';
import { useBulkChange } from './bulk/useBulkChange';
import { type CollectionAction, collectionQuery, collectionState, startCollection } from './collectionState';
import { collectionView, offsetWithin } from './collectionView';
import type { SellerCollectionProps } from './SellerCollectionProps';

/** What the seller sees of the list, has chosen in it, and is changing. */
export function useSellerCollection(props: SellerCollectionProps) {
  const { contextKey, scope, cacheScope = 'default', initialStatus = 'all' } = props;
  const isSimple = props.simpleWholesale === true && contextKey === 'OFFERS';
  const { online } = useNetworkStatus();
  const queries = useQueryClient();
  const work = bulkWork(queries, JSON.stringify([contextKey, cacheScope, scope]));
  const [state, dispatch] = useReducer(collectionState, undefined, () =>
    startCollection({
      status: initialStatus,
      layout: isSimple ? 'list' : 'grid',
      isChoosing: isSimple && work.hasChange(),
    }),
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

  const bulk = useBulkChange(work, {
    props,
    state,
    dispatch,
    latest: read.data,
    hasFailed: read.isError,
    mayChoose: !isSimple || state.isChoosing,
    isStopped: isSimple && !online,
    refresh: () => queries.invalidateQueries({ queryKey: ['seller-collection', contextKey] }),
  });

  return {
    ...props,
    ...collectionView({ state, page: frame, contextKey, isSimple }),
    isSimple,
    online,
    /** Names what the page shows. */
    view: JSON.stringify(query),
    state,
    dispatch,
    /** Turns to another view of the list, where nothing is chosen yet. */
    browse: (action: CollectionAction) => {
      if (work.getView().running) return;
      dispatch(action);
      work.forget();
    },
    page,
    frame,
    /** The name of the whole list. */
    label: read.data?.label ?? 'All',
    read,
    bulk,
  };
}

/** What each part of the list gets. */
export type SellerList = ReturnType<typeof useSellerCollection>;
