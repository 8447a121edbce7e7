/*
 * Reads the member's lists, works out which one the goods go to, and writes the seen quantity
 * there through `saveOffer`. The buyer's choice is kept in the offer's state, so pressing a list
 * only replaces `saving`, and the next render derives the list, its earlier quantity and the
 * wording from it. A save that succeeds closes the panel by clearing `saving`; one that fails
 * leaves it open beside the problem.
 */
import { Button, errorMessage, failureOf, InlineAlert, LoadError, Stack, ThemedText } from '@marevo/ui';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { listStockLists } from '../../api/calls/stockLists';
import { refreshStockLists } from '../../lists/refreshStockLists';
import { stockListChoice } from '../../lists/stockListRules';
import { Finding } from '../../shared/Finding';
import type { SaveTarget } from '../offerState';
import type { OfferPartProps } from '../useOffer';
import { heldIn, saveOffer } from './saveOffer';

/** The key of the lists on the pages of offers. */
export const LISTS = ['wholesale-offer-lists'];

/** Says what the cart or the list holds of these goods, and changes it. */
export function SavePanel({ offer, review, target }: OfferPartProps & { target: SaveTarget }) {
  const { key, session, isConnected, change, action, mayAct, replaceReview } = offer;
  const { toCart, listId } = target;
  const queries = useQueryClient();
  // The key starts with `LISTS`, so invalidating `LISTS` alone reaches this query too.
  const lists = useQuery({ queryKey: [...LISTS, ...key], queryFn: listStockLists, enabled: isConnected });

  const all = lists.data?.lists ?? [];
  const saved = all.filter(({ is_cart }) => !is_cart);
  const list = toCart ? all.find(({ is_cart }) => is_cart) : stockListChoice(saved, listId);
  const isFirstList = !toCart && saved.length === 0;
  // A cart may still be missing, since saving makes it. A saved list must be found, unless there
  // is none at all and none was chosen. Waiting for `isFetching` keeps `previous` from coming out
  // of lists that are being replaced.
  const isReady = lists.isSuccess && !lists.isFetching && (toCart || !!list || (isFirstList && !listId));
  const { quantity } = review.quote;
  // Null if there is no list yet or it lacks these goods. `saveOffer` stops if this no longer
  // matches.
  const previous = heldIn(list, review.offer.wholesale_offer_id);

  const save = () =>
    action.run('save', async () => {
      if (!session) return;
      change({ saveProblem: undefined });
      // Holds the sign-in and review of this render, so the check compares with what the buyer saw
      // at the tap.
      const seen = { token: session.token, review, onChanged: replaceReview };
      try {
        await saveOffer({ ...seen, toCart, listId: list?.list_id, previous });
      } catch (error) {
        // Reads the lists again: another member may have changed one.
        void queries.invalidateQueries({ queryKey: LISTS });
        change({ saveProblem: errorMessage(error) });
        return;
      }
      change({ saving: undefined, saved: toCart ? 'cart' : 'list' });
      void refreshStockLists(queries);
    });

  const isSaving = action.running === 'save';
  return (
    <Stack gap={3}>
      <ThemedText variant="heading">{toCart ? 'Add goods to your cart' : 'Choose your stock list'}</ThemedText>
      {lists.isLoading && <Finding text="Finding your lists…" />}
      {lists.isError && <LoadError compact {...failureOf(lists)} />}
      {isReady && isFirstList && <ThemedText>Marevo will make your first stock list.</ThemedText>}
      {!toCart &&
        saved.map(({ list_id, name }) => {
          // Compares with the derived `list`, not `listId`, so the mark sits on the list that a
          // save would write to.
          const isChosen = list_id === list?.list_id;
          return (
            <Button
              key={list_id}
              block
              variant={isChosen ? 'primary' : 'secondary'}
              icon={isChosen ? 'check' : undefined}
              selected={isChosen}
              disabled={isSaving}
              onPress={() => change({ saving: { toCart, listId: list_id } })}
            >
              {name}
            </Button>
          );
        })}
      {previous !== null && (
        <InlineAlert>{`You already have ${previous} here. This will change the quantity to ${quantity}.`}</InlineAlert>
      )}
      <Button block loading={isSaving} disabled={!mayAct || !isReady} onPress={() => void save()}>
        {previous !== null ? 'Change quantity' : toCart ? 'Add goods' : 'Save goods'}
      </Button>
      <Button
        block
        variant="secondary"
        disabled={isSaving}
        onPress={() => change({ saving: undefined, saveProblem: undefined })}
      >
        Cancel
      </Button>
    </Stack>
  );
}
