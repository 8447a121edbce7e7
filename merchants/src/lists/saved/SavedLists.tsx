import { Button, Card, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import type { CartCopyResult, StockList } from '../../records/StockList';
import { CartUpdated } from '../CartUpdated';
import { type ListWork, placesIn } from '../useListWork';
import { NewList } from './NewList';
import { SavedList } from './SavedList';

interface SavedListsProps {
  /** The saved lists, and the cart, which may hold the same goods. */
  lists: readonly StockList[];
  work: ListWork;
  onSeeCart: () => void;
}

/** Sets of goods to buy again. One stands open at a time. */
export function SavedLists({ lists, work, onSeeCart }: SavedListsProps) {
  const saved = lists.filter(({ is_cart }) => !is_cart);
  const hasFailure = (list: StockList) => placesIn([list]).some(work.failureAt);
  /** At first, the list in which something was refused while its user was elsewhere. */
  const [openId, setOpenId] = useState(() => saved.find(hasFailure)?.list_id);
  const [copied, setCopied] = useState<CartCopyResult['results']>();
  const nameOf = (offerId: string) =>
    lists.flatMap(({ items }) => items).find((item) => item.wholesale_offer_id === offerId)?.name;
  return (
    <>
      {saved.length === 0 && <ThemedText tone="muted">No saved stock lists yet.</ThemedText>}
      {saved.map((list) => {
        const { list_id: id, name, items } = list;
        const isOpen = id === openId;
        const toggle = () => {
          setOpenId(isOpen ? undefined : id);
          setCopied(undefined);
        };
        return (
          <Card key={id} padding="sm">
            <Button block variant="secondary" expanded={isOpen} onPress={toggle}>
              {`${name} (${items.length})`}
            </Button>
            {isOpen && (
              <SavedList list={list} work={work} onCopied={setCopied}>
                {copied && <CartUpdated results={copied} nameOf={nameOf} onSeeCart={onSeeCart} />}
              </SavedList>
            )}
          </Card>
        );
      })}
      {work.isEditor && <NewList work={work} />}
    </>
  );
}
