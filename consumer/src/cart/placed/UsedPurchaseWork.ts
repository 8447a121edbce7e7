import { NetworkUnavailableError, serverNow } from '@marevo/ui';
import type { SessionGuard } from '@marevo/ui/client';
import { ActionStore, isDefiniteRefusal, isOutcomeUnclear, perRun } from '@marevo/ui/writes';
import { useSyncExternalStore } from 'react';
import { getUsedListing } from '../../api/calls/secondhand';
import { checkoutUsed, getUsedBasket, type UsedBasketLine, type UsedCheckoutRequest } from '../../api/calls/usedBasket';
import { accountKey, currentSession } from '../../api/clientSession';
import { failureText } from '../../api/serverMessage';
import { accountVault } from '../../session/accountVault';
import { deliveryPinKeeper } from '../../session/savedDeliveryPins';
import { readAfterCut } from '../../shared/readAfterCut';

export interface Purchase {
  request: UsedCheckoutRequest;
  /** What is bought. */
  titles: string[];
}

interface PurchaseView {
  /** "pay", "look", or the id of the listing that is taken out of the basket. */
  running?: string;
  /** The purchase that was sent, until an answer tells that there is an order. */
  held?: Purchase;
  /** What the user is told of the last try, if it has brought no order. */
  failure?: string;
  /** There may be an order all the same. */
  isUnclear?: boolean;
  /** What this phone has bought, the last first. */
  bought?: readonly { orderId: string; listingIds: readonly string[] }[];
}

/** These refusals are about what the agent may do, and say nothing of an earlier try. */
const SILENT_ON_EARLIER_TRY = [401, 403];

/**
 * What this phone does with one customer's second-hand basket, one step at a time. It outlives the screens, and the app:
 * as long as nobody knows what became of a purchase, only that same one can be sent again.
 */
export class UsedPurchaseWork extends ActionStore<PurchaseView> {
  /** Keeps the purchase that may be on its way, also when the phone ends the app. */
  private readonly vault;
  private isRestored = false;
  /** When the last purchase went out, if the connection broke before its answer. */
  private cutOffSince?: number;

  /** Without an account, nobody could tell later whose purchase it was. */
  constructor(account: string | null) {
    super({});
    this.vault = account === null ? undefined : accountVault('marevo_used_checkout_v1_', account);
  }

  /**
   * Sends the purchase, and holds it until there is an order. Returns the id of that order. `isSameSession` comes from
   * the screen on which the user decided to buy.
   */
  async send(purchase: Purchase, isSameSession: SessionGuard): Promise<string | undefined> {
    this.isRestored = true;
    this.show({ held: purchase });
    // Cheap phones end this app while the customer pays in another one. A full phone stops no purchase.
    await this.vault?.set(JSON.stringify(purchase)).catch(() => undefined);
    const orderId = await this.order(purchase, isSameSession);
    if (orderId) {
      const { listingIds } = purchase.request;
      this.show({ bought: [{ orderId, listingIds }, ...(this.view.bought ?? [])] });
      await this.letGo();
    } else if (!this.view.isUnclear) await this.forget();
    return orderId;
  }

  private async order(purchase: Purchase, isSameSession: SessionGuard): Promise<string | undefined> {
    if (!isSameSession()) return this.fail('Account changed. Open checkout again.');
    const keepPin = deliveryPinKeeper();
    const sentAt = serverNow();
    let orderId = '';
    let pinKept: Promise<void> | undefined;
    const failure = await checkoutUsed(purchase.request, ({ order_id, deliveryPin }) => {
      orderId = String(order_id ?? '');
      if (deliveryPin) pinKept = keepPin(orderId, deliveryPin);
    }).then(
      () => undefined,
      (error: unknown) => error,
    );
    // Once it has an id, the order stands, even if the session has ended meanwhile.
    if (orderId) {
      await pinKept;
      return orderId;
    }
    this.cutOffSince = failure instanceof NetworkUnavailableError ? sentAt : undefined;
    // A try that never left the phone, or that the agent may not make, says nothing of an earlier one.
    const isStillOpen = this.view.isUnclear && !isDefiniteRefusal(failure, SILENT_ON_EARLIER_TRY);
    this.show({ isUnclear: isOutcomeUnclear(failure) || isStillOpen });
    this.fail(isSameSession() ? failureText(failure) : 'Account changed. Check your orders.');
  }

  /**
   * Finds the order of a purchase that got no answer. If its goods can still be bought, there is none. Otherwise the
   * same request goes out again, which makes no second order: the PIN comes with the answer alone, and without it
   * nobody can collect. Returns "none" if there is no order, and nothing as long as nobody knows.
   */
  async findOrder(isSameSession: SessionGuard): Promise<string | 'none' | undefined> {
    await this.restore();
    const { held, isUnclear } = this.view;
    if (!held || !isUnclear) return 'none';
    if (!isSameSession()) return undefined;
    const { listingIds } = held.request;
    try {
      if (await readAfterCut(this.cutOffSince, () => canStillBeBought(listingIds), Boolean)) return 'none';
    } catch {
      return isSameSession() ? this.fail('Could not check your order. Try again.') : undefined;
    }
    return this.send(held, isSameSession);
  }

  /** Reads once what may have been on its way when the app was ended. After that, this work knows better. */
  private async restore(): Promise<void> {
    if (this.isRestored) return;
    try {
      const kept: Purchase | null = JSON.parse((await this.vault?.get()) ?? 'null');
      this.isRestored = true;
      if (!kept) return;
      this.show({ held: kept, isUnclear: true, failure: 'The app was closed before your order was confirmed.' });
    } catch {
      // If the phone can't read it now, the next call tries again.
    }
  }

  private fail(failure: string): undefined {
    this.show({ failure });
  }

  letGo = (): Promise<void> => {
    this.show({ held: undefined, failure: undefined, isUnclear: false });
    return this.forget();
  };

  private forget = async (): Promise<void> => this.vault?.remove().catch(() => undefined);
}

/** Whether the things can still be bought: then they were not ordered. */
async function canStillBeBought(listingIds: readonly string[]): Promise<boolean> {
  const { items } = await getUsedBasket();
  const isOffered = ({ listing_id, available }: UsedBasketLine) =>
    listingIds.includes(listing_id) && available !== false;
  // The customer may have taken them out of the basket on another phone.
  return items?.some(isOffered) || isOnSale(listingIds[0]);
}

const isOnSale = (listingId = ''): Promise<boolean> =>
  getUsedListing(listingId).then(
    ({ available }) => available === true,
    (error) => {
      if (isDefiniteRefusal(error, SILENT_ON_EARLIER_TRY)) return false;
      throw error;
    },
  );

const workOf = perRun(() => new UsedPurchaseWork(currentSession().account));

/** The purchases of the customer who is served. Each agent has their own: what one has sent, no other sends again. */
export const usedPurchaseWork = () => workOf(accountKey('second-hand purchase'));

export function useUsedPurchaseWork() {
  const work = usedPurchaseWork();
  return { work, ...useSyncExternalStore(work.subscribe, work.getView) };
}
