import { mayBeUnread, perSignIn, ViewStore } from '@marevo/ui/writes';
import { useCallback } from 'react';
import { accountKey } from '../api/clientSession';
import { useIsInFront } from '../navigation/useIsInFront';

interface Missing {
  /** The offer, or the name where there is none: two sizes of a thing have the same name. */
  id: string;
  /** Names what did not get into the cart. */
  what: string;
  why: string;
  at: number;
}

/** What did not get into a customer's cart, for whoever had left the page where it was added. */
class MissingGoods extends ViewStore<{ missing: readonly Missing[] }> {
  constructor() {
    super({ missing: [] });
  }

  /** Without a reason it is in the cart, or its user was told already. */
  note = (what: string, why?: string, id = what): void => {
    const others = this.view.missing.filter((one) => one.id !== id);
    this.show({ missing: why ? [...others, { id, what, why, at: Date.now() }] : others });
  };

  /** They were shown from `since` until now. */
  forgetRead = (since: number): void => {
    this.show({ missing: this.view.missing.filter(({ at }) => mayBeUnread(Math.max(at, since))) });
  };
}

const goods = perSignIn(() => new MissingGoods());

/** Of the customer who is served. */
export const missingGoods = () => goods(accountKey('cart'));

/** Tells what became of an addition. The page says by itself why it failed; once that was left, the cart does. */
export function useNoteAddition() {
  const isInFront = useIsInFront();
  const { note } = missingGoods();
  return useCallback(
    (what: string, problem?: string, id?: string, isLeft = false) =>
      note(what, isInFront() && !isLeft ? undefined : problem, id),
    [isInFront, note],
  );
}
