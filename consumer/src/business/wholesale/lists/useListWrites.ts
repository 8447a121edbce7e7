/*
 * Gives the three changes of one wholesale list: setting a quantity, renaming and removing. Each
 * write sends its request and brings tests that compare freshly read lists with what was wanted
 * and with what the member saw.
 */
import { changeWholesaleList, saveWholesaleItem } from '../../../api/calls/businessWholesale';
import type { BusinessWholesaleList } from '../../../records/business/wholesale';
import { useOpenBusiness } from '../../page/OpenBusinessContext';
import { useBusinessWrites } from '../../page/useBusinessWrites';
import type { WholesaleListsQuery } from './useWholesaleLists';

/** Changes one list. Each change of its goods names the quantity that the member saw. */
export function useListWrites(list: BusinessWholesaleList | undefined, query: WholesaleListsQuery) {
  const { businessId } = useOpenBusiness();
  const id = list?.list_id ?? '';
  const { write, ...work } = useBusinessWrites({ record: `wholesale list ${id}`, query });
  type Lists = { lists: readonly BusinessWholesaleList[] };
  const listIn = ({ lists }: Lists) => lists.find(({ list_id }) => list_id === id);
  // Gives null both for goods not in the list and for a missing list.
  const heldIn = (now: BusinessWholesaleList | undefined, offerId: string) =>
    now?.items.find(({ wholesale_offer_id }) => wholesale_offer_id === offerId)?.quantity ?? null;

  /** Without a quantity, the goods leave the list. */
  const setItem = (offerId: string, quantity: number | null) => {
    // Goods listed at 5 and set to 8 are sent with 5 as the expected quantity and 8 as the new
    // one.
    const seen = heldIn(list, offerId);
    const change = quantity === null ? ({ remove: true } as const) : { quantity };
    return write({
      name: `item ${offerId}`,
      send: () =>
        saveWholesaleItem(businessId, id, { wholesale_offer_id: offerId, expected_quantity: seen, ...change }),
      isDone: (now) => heldIn(listIn(now), offerId) === quantity,
      // The list itself must still exist, because for goods that weren't in it a vanished list
      // would also give null and look unchanged.
      isAsSeen: (now) => listIn(now) !== undefined && heldIn(listIn(now), offerId) === seen,
    });
  };
  const rename = (name: string) =>
    write({
      name: 'rename',
      send: () => changeWholesaleList(businessId, id, { name }),
      // Spaces around the name are ignored on both sides, so a name stored without them still
      // counts as done.
      isDone: (now) => listIn(now)?.name.trim() === name.trim(),
      isAsSeen: (now) => listIn(now)?.name === list?.name,
    });
  const remove = () =>
    write({
      name: 'remove',
      send: () => changeWholesaleList(businessId, id, { remove: true }),
      isDone: (now) => listIn(now) === undefined,
      isAsSeen: () => true,
    });
  return { ...work, setItem, rename, remove };
}
