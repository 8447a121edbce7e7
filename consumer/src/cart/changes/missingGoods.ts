import { mayBeUnread, perSignIn, ViewStore } from '@marevo/ui/writes';
import { useCallback } from 'react';
import { accountKey } from '../../api/clientSession';
import { useIsInFront } from '../../navigation/useIsInFront';

interface Missing {
  /** The id of the offer, since two sizes of a thing have the same name. If there is no offer, the name. */
  id: string;
  /** Names what did not get into the cart. */
  what: string;
  why: string;
  at: number;
}

/** What did not get into a customer's cart, for a user who had left the page where it was added. */
class MissingGoods extends ViewStore<{ missing: readonly Missing[] }> {
  constructor() {
    super({ missing: [] });
  }

  /** Notes what became of an addition. Without `why`, it is in the cart, or the user was told already. */
  note = (what: string, why?: string, id = what): void => {
    const others = this.view.missing.filter((one) => one.id !== id);
    this.show({ missing: why ? [...others, { id, what, why, at: Date.now() }] : others });
  };

  /** Drops what the user has read: the notices were on screen from `since` until now. */
  forgetRead = (since: number): void => {
    this.show({ missing: this.view.missing.filter(({ at }) => mayBeUnread(Math.max(at, since))) });
  };
}

const goods = perSignIn(() => new MissingGoods());

/** What did not get into the cart of the customer who is served. */
export const missingGoods = () => goods(accountKey('cart'));

/**
 * Returns a function that notes what became of an addition. Its page says by itself why it failed; if the user has left
 * that page, the cart says so.
 */
export function useNoteAddition() {
  const isInFront = useIsInFront();
  const { note } = missingGoods();
  return useCallback(
    (what: string, problem?: string, id?: string, isLeft = false) =>
      note(what, isInFront() && !isLeft ? undefined : problem, id),
    [isInFront, note],
  );
}
