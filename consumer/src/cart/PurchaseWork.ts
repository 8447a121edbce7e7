import type { SessionGuard } from '@marevo/ui/client';
import { ActionStore, isDefiniteRefusal, isOutcomeOpen } from '@marevo/ui/writes';
import { useSyncExternalStore } from 'react';
import { checkoutUsed, getUsedBasket, type UsedCheckoutRequest } from '../api/calls/usedBasket';
import { accountKey } from '../api/clientSession';
import { failureText } from '../api/serverMessage';
import { deliveryPinKeeper } from '../session/savedDeliveryPins';

export interface Purchase {
  request: UsedCheckoutRequest;
  /** What is bought. */
  titles: string[];
}

interface PurchaseView {
  /** "pay", "look", or the id of the listing that is taken out of the basket. */
  running?: string;
  /** It was sent, and no answer has told yet that there is an order. */
  held?: Purchase;
  /** Why there was no such answer to the last try. */
  failure?: string;
  /** There may be an order all the same. */
  isOpen?: boolean;
  /** Its order was made after the checkout had been left. */
  missedOrderId?: string;
}

/**
 * What this phone does with one customer's second-hand basket, one step at a time. It outlives the screens: as long as
 * nobody knows what became of a purchase, only that same one can be sent again.
 */
class PurchaseWork extends ActionStore<PurchaseView> {
  constructor() {
    super({});
  }

  /**
   * Sends the purchase, and holds it until there is an order. Answers the id of that. The guard is that of the screen on
   * which it was decided.
   */
  async send(purchase: Purchase, isSameSession: SessionGuard): Promise<string | undefined> {
    this.show({ held: purchase });
    if (!isSameSession()) return this.fail('Account changed. Open checkout again.');
    const keepPin = deliveryPinKeeper();
    let orderId = '';
    const failure = await checkoutUsed(purchase.request, ({ order_id, deliveryPin }) => {
      orderId = String(order_id ?? '');
      if (deliveryPin) void keepPin(orderId, deliveryPin);
    }).then(
      () => undefined,
      (error: unknown) => error,
    );
    // With its id the order stands, though the session may have ended meanwhile.
    if (orderId) {
      this.letGo();
      return orderId;
    }
    // One that never left the phone says nothing of an earlier try.
    this.show({ isOpen: isOutcomeOpen(failure) || (this.view.isOpen && !isDefiniteRefusal(failure)) });
    this.fail(isSameSession() ? failureText(failure) : 'Account changed. Check your orders.');
  }

  /**
   * Finds the order of a purchase without an answer. What was ordered has left the basket, but the PIN comes with the
   * answer alone, and without it nobody can collect. So the same request goes out again: it makes no second order.
   * Answers "none" where there is no order, and nothing as long as nobody knows.
   */
  async findOrder(isSameSession: SessionGuard): Promise<string | 'none' | undefined> {
    const { held, isOpen } = this.view;
    if (!held || !isOpen) return 'none';
    if (!isSameSession()) return undefined;
    const basket = await getUsedBasket().catch(() => undefined);
    if (!basket) return this.fail('Could not check your order. Try again.');
    const isThere = basket.items?.some(({ listing_id }) => held.request.listingIds.includes(listing_id));
    return isThere ? 'none' : this.send(held, isSameSession);
  }

  private fail(failure: string): undefined {
    this.show({ failure });
  }

  letGo = (): void => this.show({ held: undefined, failure: undefined, isOpen: false });

  noteMissed = (missedOrderId?: string): void => this.show({ missedOrderId });
}

const works = new Map<string, PurchaseWork>();

/** For the customer who is served. What one agent has sent for them, no other sends again. */
export function purchaseWork(): PurchaseWork {
  const account = accountKey('second-hand purchase');
  const work = works.get(account) ?? new PurchaseWork();
  works.set(account, work);
  return work;
}

export function usePurchaseWork() {
  const work = purchaseWork();
  return { work, ...useSyncExternalStore(work.subscribe, work.getView) };
}
