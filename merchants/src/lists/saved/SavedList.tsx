/*
 * Shows one saved list by shop and runs its two actions, copying to the cart and deleting. `ask`
 * opens a question through `work.setQuestion`, its yes button starts `copy` or `remove`, and
 * `onDone` closes it again. Both writes use the list id as their place, so progress and failure of
 * either are looked up under that id.
 */
import { AnswerAlert, Button, Stack } from '@marevo/ui';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { copyListToCart, deleteStockList } from '../../api/calls/stockLists';
import type { CartCopyResult, StockList } from '../../records/StockList';
import { PageQuestion } from '../../shared/PageQuestion';
import { readyToCopy } from '../readyToOrder';
import { ShopGoods } from '../ShopGoods';
import { groupListItems } from '../stockListRules';
import type { ListWork } from '../useListWork';

interface SavedListProps {
  list: StockList;
  work: ListWork;
  /**
   * Called without results to clear those of an earlier copy.
   */
  onCopied: (results?: CartCopyResult['results']) => void;
  /** What became of the last copy. */
  children: ReactNode;
}

/** The goods of a saved list, and the ways to buy them again and to delete the list. */
export function SavedList({ list, work, onCopied, children }: SavedListProps) {
  const { list_id: id, items } = list;
  // Goods that can't be bought now are left out and don't block the rest: with 3 of 5 ready, 3 are
  // sent. With none ready, the yes button is disabled.
  const ready = readyToCopy(items);
  // `work` holds a single question for all lists and lines, so the id is part of its text. Copying
  // and deleting can therefore never be asked about together.
  const isCopying = work.question === `copy ${id}`;
  const isDeleting = work.question === `delete ${id}`;
  const ask = (question: 'copy' | 'delete') => {
    // Takes away the result of the last copy, which would otherwise stand beside the new question.
    onCopied(undefined);
    work.setQuestion(`${question} ${id}`);
  };
  const failure = work.failureAt(id);
  const shared = { disabled: !work.canChange, busy: work.running === id, failure };

  const copy = () =>
    work.write({
      place: id,
      call: () => copyListToCart(id, ready),
      onDone: (answer) => {
        work.setQuestion();
        // Without an answer this passes undefined, and the parent then shows no result.
        onCopied(answer?.results);
      },
    });
  const remove = () =>
    work.write<unknown>({
      place: id,
      call: () => deleteStockList(id),
      // After a lost answer, the list counts as deleted once its id is missing from the lists.
      isDone: (lists) => !lists.some(({ list_id }) => list_id === id),
      onDone: () => work.setQuestion(),
    });

  // The action buttons give way to an open question. An empty list can't be copied but can still
  // be deleted.
  return (
    <Stack style={styles.goods}>
      {groupListItems(items).map((shop) => (
        <ShopGoods key={shop[0]?.wholesaler.merchant_id} list={list} items={shop} work={work} />
      ))}
      {children}
      {isCopying && (
        <PageQuestion
          {...shared}
          title="Buy these goods again"
          yes="Add ready goods to cart"
          no="Cancel"
          disabled={shared.disabled || ready.length === 0}
          onYes={copy}
          onNo={() => work.setQuestion()}
          text={`${ready.length} of ${items.length} products ready to copy. Your saved list stays unchanged. Existing cart quantities stay unchanged.`}
        />
      )}
      {isDeleting && (
        <PageQuestion
          {...shared}
          title="Delete this saved list?"
          yes="Delete list"
          no="Keep list"
          variant="danger"
          onYes={remove}
          onNo={() => work.setQuestion()}
        />
      )}
      {/* The question shows its failure itself, but is gone if its user has left the page meanwhile. */}
      {!isCopying && !isDeleting && failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      {!isCopying && !isDeleting && work.isEditor && (
        <Stack gap={2}>
          {items.length > 0 && (
            <Button
              block
              variant={children ? 'secondary' : 'primary'}
              disabled={!work.canChange}
              onPress={() => ask('copy')}
            >
              Buy these goods again
            </Button>
          )}
          <Button block variant="secondary" disabled={!work.canChange} onPress={() => ask('delete')}>
            Delete saved list
          </Button>
        </Stack>
      )}
    </Stack>
  );
}

const styles = StyleSheet.create({ goods: { marginTop: 16 } });
