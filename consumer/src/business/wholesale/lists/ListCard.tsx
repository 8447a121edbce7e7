/*
 * Shows one saved list as a card and runs its changes: removing goods, renaming, removing the list
 * and asking for prices. Changes to the list go through useWholesaleListWrites and price requests
 * through useAskPrices, and the card merges their busy states and failures into one. Opening goods
 * for a check goes by events to the shared state, which leads to the offer page.
 */
import { AnswerAlert, Button, Card, LongList, Question, Stack, TapShield, TextInput, ThemedText } from '@marevo/ui';
import { type Dispatch, useState } from 'react';
import type { BusinessListItem, BusinessWholesaleList } from '../../../records/business/wholesale';
import { useBusinessForm } from '../../page/useBusinessForm';
import { useAskPrices } from '../useAskPrices';
import type { WholesaleEvent } from '../wholesaleState';
import { isListName } from './isListName';
import { ListItem } from './ListItem';
import type { WholesaleListsQuery } from './useWholesaleLists';
import { useWholesaleListWrites } from './useWholesaleListWrites';

interface ListCardProps {
  list: BusinessWholesaleList;
  /**
   * The same query serves all the cards, and the writes look in its lists to see whether a change
   * arrived.
   */
  query: WholesaleListsQuery;
  /**
   * Without this, the card still shows the goods and lets the member check them, but offers no
   * change and no price request.
   */
  canSave: boolean;
  /** Whether goods are saved into this list. */
  isChosen: boolean;
  dispatch: Dispatch<WholesaleEvent>;
}

/** One list with its goods, and what can be done with all of them. */
export function ListCard({ list, query, canSave, isChosen, dispatch }: ListCardProps) {
  const { list_id: id, name, items } = list;
  // A running change is known by its name: "item" with the offer id for goods, "rename" for the
  // name. The rows and buttons compare with these names to show which one is working, so the names
  // must match those in the hook.
  const writes = useWholesaleListWrites(list, query);
  const prices = useAskPrices(`list ${id}`, dispatch);
  const form = useBusinessForm(`name of list ${id}`, { typed: name });
  const { typed } = form.values;
  const [isRemoving, setRemoving] = useState(false);
  // Either kind of work blocks the whole card, so a list can't be renamed or removed while prices
  // are being asked for it.
  const busy = writes.busy || prices.busy;

  // Makes this the chosen list as well, so the offer page has it selected under "Save to a list".
  // The listed quantity goes along: goods listed at 12 are opened with 12 and not with the
  // smallest quantity.
  const check = ({ wholesale_offer_id, quantity }: BusinessListItem) => {
    dispatch({ type: 'listChosen', listId: id });
    dispatch({ type: 'offerOpened', offerId: wholesale_offer_id, quantity });
  };
  // If the removal fails, the question stays open beside the failure, ready for another try. After
  // success the choice is reset when it pointed to this list, so that no goods are saved to a list
  // that is gone.
  const remove = async () => {
    if (!(await writes.remove())) return;
    setRemoving(false);
    if (isChosen) dispatch({ type: 'listChosen', listId: '' });
  };
  // One alert serves both kinds of work, and a failed change of the list comes before a problem
  // with prices.
  const problem = writes.failureOf() ?? prices.problem;

  return (
    <Card>
      <Stack>
        <ThemedText variant="heading">{name}</ThemedText>
        {items.length === 0 ? (
          <ThemedText tone="muted">No goods saved.</ThemedText>
        ) : (
          <LongList
            rows={items}
            keyOf={itemId}
            rowHeight={150}
            renderRow={(item) => (
              <ListItem
                item={item}
                canSave={canSave}
                busy={busy}
                isRemoving={writes.running === `item ${item.wholesale_offer_id}`}
                onCheck={() => check(item)}
                onRemove={() => void writes.setItem(item.wholesale_offer_id, null)}
              />
            )}
          />
        )}
        {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
        {writes.isDone() && <AnswerAlert tone="success">Saved.</AnswerAlert>}
        {canSave && canAskPrices(list) && (
          <Button
            block
            about={name}
            loading={prices.busy}
            disabled={busy}
            onPress={() => void prices.ask(items.map(wantedLine))}
          >
            Ask prices for this list
          </Button>
        )}
        {canSave && form.isOpen && (
          <>
            <TextInput
              label="List name"
              editable={!busy}
              value={typed}
              onChangeText={(text) => form.change({ typed: text })}
            />
            <Button
              block
              loading={writes.running === 'rename'}
              disabled={busy || !isListName(typed)}
              onPress={() => void writes.rename(typed, form)}
            >
              Save name
            </Button>
            <Button block variant="secondary" disabled={busy} onPress={form.clear}>
              Close
            </Button>
          </>
        )}
        {canSave && !form.isOpen && (
          <Button block variant="secondary" about={name} disabled={busy} onPress={form.open}>
            Change name
          </Button>
        )}
        {isRemoving && (
          <Question
            plain
            title="Remove this list and all its saved goods?"
            yes="Yes, remove list"
            no="Keep list"
            variant="danger"
            busy={busy}
            onYes={() => void remove()}
            onNo={() => setRemoving(false)}
          />
        )}
        {canSave && !isRemoving && (
          <Button block variant="secondary" about={name} disabled={busy} onPress={() => setRemoving(true)}>
            Remove list
          </Button>
        )}
        <TapShield key={items.length} />
      </Stack>
    </Card>
  );
}

/**
 * Rows are told apart by item_id, while the writes find goods by wholesale_offer_id.
 */
const itemId = ({ item_id }: BusinessListItem) => item_id;

/**
 * Cuts an item down to the two fields that a price request takes, the same two that the offer page
 * sends.
 */
const wantedLine = ({ wholesale_offer_id, quantity }: BusinessListItem) => ({ wholesale_offer_id, quantity });

/**
 * A list of 100 goods can still be asked for in one request. With 101 goods, as with none, the
 * button isn't shown.
 */
const MOST_LINES = 100;

/** Prices can only be asked for a whole list, and only if all its goods can be bought in the listed quantities. */
const canAskPrices = ({ items }: BusinessWholesaleList) =>
  items.length > 0 &&
  items.length <= MOST_LINES &&
  items.every(({ available, quantity_problem }) => available && !quantity_problem);
