/*
 * Supplies the changes of one wholesale list to its card and to the offer page. Each write names
 * itself, sends its request, and tells from newly read lists whether the change is there. The
 * names let callers ask about one change alone, such as that of a single offer.
 */
import { DECIDE_AGAIN, type SentForm } from '@marevo/ui/writes';
import { changeWholesaleList, saveWholesaleItem } from '../../../api/calls/businessWholesale';
import type { BusinessWholesaleList } from '../../../records/business/wholesale';
import { useOpenBusiness } from '../../page/OpenBusinessContext';
import { useBusinessWrites } from '../../page/useBusinessWrites';
import type { WholesaleListsQuery } from './useWholesaleLists';

/** Changes one list. Each change of its goods names the quantity that the member saw. */
export function useWholesaleListWrites(list: BusinessWholesaleList | undefined, query: WholesaleListsQuery) {
  const { businessId } = useOpenBusiness();
  const id = list?.list_id ?? '';
  const { write, ...work } = useBusinessWrites({ record: `wholesale list ${id}`, query });
  type Lists = { lists: readonly BusinessWholesaleList[] };
  const listIn = ({ lists }: Lists) => lists.find(({ list_id }) => list_id === id);
  // Null stands for goods that aren't listed, the same value that setItem takes for removal. That
  // lets one comparison in isDone cover both saving and removing.
  const heldIn = (now: BusinessWholesaleList | undefined, offerId: string) =>
    now?.items.find(({ wholesale_offer_id }) => wholesale_offer_id === offerId)?.quantity ?? null;

  /** Null takes the goods off the list. */
  const setItem = (offerId: string, quantity: number | null) => {
    const seen = heldIn(list, offerId);
    const change = quantity === null ? ({ remove: true } as const) : { quantity };
    return write({
      name: `item ${offerId}`,
      sends: quantity,
      // When newer lists are at hand, the expected quantity comes from them and not from the
      // screen. If the member saw 5 but the lists now hold 7, setting 10 is sent with 7 as
      // expected.
      send: ({ now }) =>
        saveWholesaleItem(businessId, id, {
          wholesale_offer_id: offerId,
          expected_quantity: now ? heldIn(listIn(now), offerId) : seen,
          ...change,
        }),
      isDone: (now) => heldIn(listIn(now), offerId) === quantity,
      // A list that is gone would also give null, so its presence is tested first.
      isAsSeen: (now) => listIn(now) !== undefined && heldIn(listIn(now), offerId) === seen,
      changedText: DECIDE_AGAIN,
    });
  };
  const rename = (name: string, form: SentForm) =>
    write({
      name: 'rename',
      sends: name,
      form,
      send: () => changeWholesaleList(businessId, id, { name }),
      isDone: (now) => listIn(now)?.name.trim() === name.trim(),
      isAsSeen: (now) => listIn(now)?.name === list?.name,
    });
  const remove = () =>
    write({
      name: 'remove',
      sends: 'REMOVE',
      send: () => changeWholesaleList(businessId, id, { remove: true }),
      // The removal counts as done once the list is absent, whoever removed it.
      isDone: (now) => listIn(now) === undefined,
    });
  return { ...work, setItem, rename, remove };
}
