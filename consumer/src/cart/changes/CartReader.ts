import { readNow, readResult } from '@marevo/ui/client';
import type { QueryClient } from '@tanstack/react-query';
import { type CartRevision, type ConsumerCart, getCartLive, getCartUnasked } from '../../api/calls/cart';
import { cartQuery } from '../cartQuery';
import { cartRevision } from '../cartRevision';
import type { CartAction } from './cartWait';

/** Whether a cart holds what was sent. */
export type HoldsIt = (now: ConsumerCart) => boolean;

/** What tells that a cart shows what was sent. */
type Proof =
  /** The goods in it: nothing else is on its way. */
  | { by: 'goods' }
  /** Its version, too: something else is on its way, and may look the same. */
  | { by: 'version'; atLeast: CartRevision }
  /** Only the last read: something else is on its way, and the version is not known, as no cart was read yet. */
  | { by: 'nothing' };

/** `isLive`: no copy on the phone will do. */
interface HowToRead {
  isLive?: boolean;
}

const LIVE_CART = { ...cartQuery, queryFn: getCartLive };

/**
 * Reads the cart until it shows what was sent: a server's reads may be a moment behind its writes. After 5 s the last
 * answer counts. Each change raises the cart's version; only a "+" that is taken back by a "−" may raise none.
 */
export class CartReader {
  /** The version that the cart will have once it shows all that has arrived. Undefined as soon as it does. */
  private awaited?: CartRevision | 'unknown';
  /** The read that waits until the cart shows all that has arrived, or 5 s have passed. */
  private reading?: Promise<void>;

  constructor(
    private readonly queries: QueryClient,
    /** Called with the last action while the cart does not show it yet, and without one when the wait is over. */
    private readonly noteLate: (action?: CartAction) => void,
  ) {}

  /** The cart as this phone knows it. */
  held = (): ConsumerCart | undefined => this.queries.getQueryData(cartQuery.queryKey);

  readOnce = ({ isLive }: HowToRead = {}): Promise<ConsumerCart> =>
    readNow(this.queries, isLive ? LIVE_CART : cartQuery);

  /** After something that was refused: if it asked for the area, nobody is asked a second time. */
  readUnasked = (): Promise<ConsumerCart> => readNow(this.queries, { ...cartQuery, queryFn: getCartUnasked });

  showsAll = (): boolean => this.awaited === undefined;

  whenShown = async (): Promise<void> => {
    while (this.reading !== undefined) await this.reading;
  };

  /**
   * Call this before something is sent. Once that has arrived, call what it returns: it reads until the cart shows it.
   */
  beforeSending(holdsIt: HoldsIt): (action: CartAction, how?: HowToRead) => Promise<void> {
    const held = this.held();
    const next = held && holdsIt(held) ? this.awaited : this.nextRevision();
    const proof = this.proofOf(next);
    return (action, how) => {
      // The first cart may have been read meanwhile, and with it a version.
      this.awaited = next === 'unknown' ? this.nextRevision() : next;
      return this.readUntil((now) => isProven(proof, now) && holdsIt(now), action, how);
    };
  }

  /** The caller waits only for the first answer. The reading goes on until the cart shows what was done. */
  readUntil(isShown: HoldsIt, action: CartAction, { isLive }: HowToRead = {}): Promise<void> {
    return new Promise((goOn, fail) => {
      // A later read takes the place of this one: it looks for all that was done before, too.
      const isNewest = () => this.reading === reading;
      const isOver = (now: ConsumerCart) => {
        if (!isNewest() || isShown(now)) return true;
        this.noteLate(action);
        goOn();
        return false;
      };
      const end = () => {
        if (!isNewest()) return;
        this.reading = undefined;
        this.noteLate();
      };
      const reading = readResult(this.queries, isLive ? LIVE_CART : cartQuery, isOver)
        .then(() => {
          if (isNewest()) this.awaited = undefined;
        })
        .finally(end)
        .then(goOn, fail);
      this.reading = reading;
    });
  }

  private proofOf(next?: CartRevision | 'unknown'): Proof {
    if (!this.awaited || !next) return { by: 'goods' };
    return next === 'unknown' ? { by: 'nothing' } : { by: 'version', atLeast: next };
  }

  /** The version that the cart will have after one more change, on top of those that it does not show yet. */
  private nextRevision(): CartRevision | 'unknown' {
    const { awaited } = this;
    const held = cartRevision(this.held());
    if (!held || awaited === 'unknown') return 'unknown';
    const version = awaited?.cart_id === held.cart_id ? Math.max(awaited.version, held.version) : held.version;
    return { ...held, version: version + 1 };
  }
}

/** After an order, and for a meal, the server may show another cart, whose version proves nothing. */
function isProven(proof: Proof, now: ConsumerCart): boolean {
  if (proof.by !== 'version') return proof.by === 'goods';
  const { cart_id, version } = proof.atLeast;
  return now.cart?.cart_id !== cart_id || now.cart.version >= version;
}
