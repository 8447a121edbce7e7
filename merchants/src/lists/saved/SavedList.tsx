import { Button, Stack } from '@marevo/ui';
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { copyListToCart, deleteStockList } from '../../api/calls/stockLists';
import type { CartCopyResult, StockList } from '../../records/StockList';
import { groupListItems } from '../groupListItems';
import { Question } from '../Question';
import { ShopGoods } from '../ShopGoods';
import { readyToCopy } from '../stockLine';
import type { ListWork } from '../useListWork';

interface SavedListProps {
  list: StockList;
  work: ListWork;
  onCopied: (results?: CartCopyResult['results']) => void;
  /** What became of the last copy. */
  children: ReactNode;
}

/** The goods of a saved list, and the ways to buy them again and to delete the list. */
export function SavedList({ list, work, onCopied, children }: SavedListProps) {
  const { list_id: id, items } = list;
  const [asked, setAsked] = useState<'copy' | 'delete'>();
  const ready = readyToCopy(items);
  const ask = (question: typeof asked) => {
    onCopied(undefined);
    setAsked(question);
  };
  const question = { disabled: !work.canChange, busy: work.running === id, failure: work.failureAt(id) };

  const copy = () =>
    work.write({
      place: id,
      call: () => copyListToCart(id, ready),
      onDone: (answer) => {
        setAsked(undefined);
        onCopied(answer?.results);
      },
    });
  const remove = () =>
    work.write<unknown>({
      place: id,
      call: () => deleteStockList(id),
      isDone: (lists) => !lists.some(({ list_id }) => list_id === id),
      onDone: () => setAsked(undefined),
    });

  return (
    <Stack style={styles.goods}>
      {groupListItems(items).map((shop) => (
        <ShopGoods key={shop[0]?.wholesaler.merchant_id} list={list} items={shop} work={work} />
      ))}
      {children}
      {asked === 'copy' && (
        <Question
          {...question}
          title="Buy these goods again"
          yes="Add ready goods to cart"
          no="Cancel"
          disabled={question.disabled || ready.length === 0}
          onYes={copy}
          onNo={() => ask(undefined)}
          text={`${ready.length} of ${items.length} products ready to copy. Your saved list stays unchanged. Existing cart quantities stay unchanged.`}
        />
      )}
      {asked === 'delete' && (
        <Question
          {...question}
          title="Delete this saved list?"
          yes="Delete list"
          no="Keep list"
          variant="danger"
          onYes={remove}
          onNo={() => ask(undefined)}
        />
      )}
      {!asked && work.isEditor && (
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
