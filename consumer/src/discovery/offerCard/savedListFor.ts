import type { UseQueryOptions } from '@tanstack/react-query';
import { getSavedAssets, removeSavedAsset, saveAsset } from '../../api/calls/assets';
import { deleteSavedItem, getSavedItemsLive, saveItem } from '../../api/calls/savedItems';
import { savedAssetsQuery } from '../../motorsProperty/assetQueries';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import { savedItemsQuery } from '../../shared/savedItemsQuery';
import { changeUsedSaved, readUsedSaved, usedSavedKey } from '../usedSaved';

type ListQuery<List = unknown> = Pick<
  UseQueryOptions<List, Error, List, string[]>,
  'queryKey' | 'queryFn' | 'staleTime'
>;

/** Where an offer is kept when the customer saves it. */
export interface SavedList {
  /** What is kept: the product or the listing. */
  id: string;
  /** Whether the list is on the device, and so works without a connection, too. */
  isLocal: boolean;
  /** Reads the list of all that is saved there. */
  query: ListQuery;
  holds: (list: unknown) => boolean;
  /** Saves or removes the offer, and returns the new list. */
  change: (save: boolean) => Promise<unknown>;
}

interface ServerList<List> {
  id: string;
  query: ListQuery<List>;
  /** The list as it stands now. */
  read: () => Promise<List>;
  holds: (list: List) => boolean;
  save: () => Promise<unknown>;
  remove: (list: List) => Promise<unknown>;
}

/** Another device may have changed the list, so it is read before and after. */
const onServer = <List>({ id, query, read, holds, save, remove }: ServerList<List>): SavedList => ({
  id,
  isLocal: false,
  query: { ...query, staleTime: 30_000 } as ListQuery,
  holds: (list) => holds(list as List),
  change: async (wanted) => {
    const list = await read();
    if (holds(list) !== wanted) await (wanted ? save() : remove(list));
    return read();
  },
});

export function savedListFor(offer: DiscoveryOffer, vertical: string, scope: string): SavedList | undefined {
  const { kind, productId, listingId, title } = offer;
  if (kind === 'GOODS' || kind === 'MEAL') return productId ? savedItem(productId) : undefined;
  if (!listingId) return undefined;
  if (kind === 'ASSET') return savedAsset(listingId, vertical);
  return {
    id: listingId,
    isLocal: true,
    query: { queryKey: usedSavedKey(scope), queryFn: () => readUsedSaved(scope), staleTime: 0 },
    holds: (list) => (list as { listingId: string }[]).some((one) => one.listingId === listingId),
    change: (save) => changeUsedSaved(scope, { listingId, title }, save),
  };
}

const savedItem = (productId: string) =>
  onServer({
    id: productId,
    query: savedItemsQuery,
    read: getSavedItemsLive,
    holds: ({ saved_items }) => saved_items.some((one) => one.product_id === productId),
    save: () => saveItem({ productId, quantity: 1 }),
    remove: async ({ saved_items }) => {
      const saved = saved_items.find((one) => one.product_id === productId);
      if (saved) await deleteSavedItem(saved.saved_item_id);
    },
  });

const savedAsset = (listingId: string, vertical: string) =>
  onServer({
    id: listingId,
    query: savedAssetsQuery(vertical),
    read: () => getSavedAssets(vertical),
    holds: ({ saved }) => saved.some((one) => one.listingId === listingId),
    save: () => saveAsset(listingId),
    remove: () => removeSavedAsset(listingId),
  });
