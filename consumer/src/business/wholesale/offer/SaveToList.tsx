/*
 * Saves the quoted quantity of the open offer to a list that the member selects. The selected list
 * is kept in the shared wholesale state, so a list chosen on its card is already selected here.
 * With no lists at all, a button leads to the tab where one can be created.
 */
import { AnswerAlert, Button, QueryState, Select, Stack, ThemedText } from '@marevo/ui';
import type { Dispatch } from 'react';
import type { BusinessOfferDetail } from '../../../records/business/wholesale';
import { useWholesaleLists } from '../lists/useWholesaleLists';
import { useWholesaleListWrites } from '../lists/useWholesaleListWrites';
import type { WholesaleEvent } from '../wholesaleState';
import type { OfferPrice } from './useOfferPrice';

interface SaveToListProps {
  detail: BusinessOfferDetail;
  price: OfferPrice;
  listId: string;
  dispatch: Dispatch<WholesaleEvent>;
}

/** Keeps the quantity in a list of the business. */
export function SaveToList({ detail: { offer, quote }, price, listId, dispatch }: SaveToListProps) {
  const query = useWholesaleLists();
  // There is no match while the lists load, when none is chosen, or when the chosen one is gone.
  // The save button is then disabled, so setItem isn't called without a list.
  const list = query.data?.lists.find(({ list_id }) => list_id === listId);
  const { busy, failureOf, isDone, setItem } = useWholesaleListWrites(list, query);
  // Only what became of these goods is told here, and not of others in the same list.
  const write = `item ${offer.wholesale_offer_id}`;
  // Looks up what the list holds now, to compare it with the quote.
  const held = list?.items.find(({ wholesale_offer_id }) => wholesale_offer_id === offer.wholesale_offer_id);
  // The note must fit what is on screen. After saving 12, typing 20 hides it, and it stays hidden
  // once 20 is priced, because the list still holds 12.
  const isSaved = isDone(write) && price.isPriced && held?.quantity === quote.quantity;
  // Asks by the name that setItem gives its write, so the two must be built alike.
  const failure = failureOf(write);
  return (
    <QueryState query={query} compact skeletonRows={1}>
      {({ lists }) =>
        lists.length === 0 ? (
          <Stack gap={2}>
            <ThemedText tone="muted">Create a list in My lists first.</ThemedText>
            <Button variant="secondary" size="sm" onPress={() => dispatch({ type: 'tabChosen', tab: 'lists' })}>
              My lists
            </Button>
          </Stack>
        ) : (
          <Stack gap={3}>
            <Select
              label="Save to a list"
              options={lists.map(({ list_id, name }) => ({ value: list_id, label: name }))}
              value={listId}
              disabled={busy}
              onValueChange={(id) => dispatch({ type: 'listChosen', listId: id })}
            />
            <Button
              block
              variant="secondary"
              loading={busy}
              disabled={price.isReading || !price.isPriced || !list}
              onPress={() => void setItem(offer.wholesale_offer_id, quote.quantity)}
            >
              Save quantity
            </Button>
            {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
            {isSaved && <AnswerAlert tone="success">Saved.</AnswerAlert>}
          </Stack>
        )
      }
    </QueryState>
  );
}
