import { readNow, readResult } from '@marevo/ui/client';
import type { QueryClient } from '@tanstack/react-query';
import { type CartRevision, type ConsumerCart, getCartLive } from '../api/calls/cart';
import { cartQuery } from './cartQuery';
import { cartRevision } from './cartRevision';
import type { CartAction } from './cartWait';

/** Whether a cart holds what was sent. */
export type HoldsIt = (now: ConsumerCart) => boolean;

/** What tells that a cart shows what was sent. */
type Proof =
  /** Its goods, as long as nothing else is on its way. */
  | { by: 'goods' }
  /** Its version as well: something else is on its way, and may look the same. */
  | { by: 'version'; atLeast: CartRevision }
  /** The same before any cart was read, so that no version is known. Only the last read is sure. */
  | { by: 'nothing' };

/** `isLive`: no copy on the phone will do. */
interface HowToRead {
  isLive?: boolean;
}

const LIVE_CART = { ...cartQuery, queryFn: getCartLive };

/**
 * Reads the cart until it shows what was sent: a server's reads may be a moment behind its writes. After 5 s the last answer
 * counts. Each change raises the cart's version; only a tap forth and back may raise none.
 */
export class CartReader {
  /** What the cart is called once it shows all that has arrived; nothing once it does. */
  private awaited?: CartRevision | 'unknown';
  /** Until it does, or nobody waits for that any more. */
  private reading?: Promise<void>;

  constructor(
    private readonly queries: QueryClient,
    /** Told what was done last while that does not show, and then nothing. */
    private readonly noteLate: (action?: CartAction) => void,
  ) {}

  /** The cart as this phone knows it. */
  held = (): ConsumerCart | undefined => this.queries.getQueryData(cartQuery.queryKey);

  readOnce = ({ isLive }: HowToRead = {}): Promise<ConsumerCart> =>
    readNow(this.queries, isLive ? LIVE_CART : cartQuery);

  showsAll = (): boolean => this.awaited === undefined;

  whenShown = async (): Promise<void> => {
    while (this.reading !== undefined) await this.reading;
  };

  /** Right before something is sent. Answers what to call once that has arrived: it reads until the cart shows it. */
  beforeSending(holdsIt: HoldsIt): (action: CartAction, how?: HowToRead) => Promise<void> {
    const held = this.held();
    const next = held && holdsIt(held) ? this.awaited : this.nextRevision();
    const proof = this.proofOf(next);
    return (action, how) => {
      // The first cart may have been read meanwhile.
      this.awaited = next === 'unknown' ? this.nextRevision() : next;
      return this.readUntil((now) => isProven(proof, now) && holdsIt(now), action, how);
    };
  }

  /** Whoever waits for it goes on with the first answer. */
  readUntil(isShown: HoldsIt, action: CartAction, { isLive }: HowToRead = {}): Promise<void> {
    return new Promise((goOn, fail) => {
      // What was done later is looked for with all that was done before.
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

  /** What the cart is called after one more change, whether or not it shows those before. */
  private nextRevision(): CartRevision | 'unknown' {
    const { awaited } = this;
    const held = cartRevision(this.held());
    if (!held || awaited === 'unknown') return 'unknown';
    const version = awaited?.cart_id === held.cart_id ? Math.max(awaited.version, held.version) : held.version;
    return { ...held, version: version + 1 };
  }
}

/** After an order, and for a meal, it may be another cart, whose versions say nothing. */
function isProven(proof: Proof, now: ConsumerCart): boolean {
  if (proof.by !== 'version') return proof.by === 'goods';
  const { cart_id, version } = proof.atLeast;
  return now.cart?.cart_id !== cart_id || now.cart.version >= version;
}
