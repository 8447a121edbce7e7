import { keyValueStore } from '@marevo/device';
import { createSessionVault } from '@marevo/ui';
import { perSignIn } from '@marevo/ui/writes';
import { vaultKeeper } from '../session/vaultKeeper';
import type { CheckoutChoices } from './model/checkoutChoices';
import type { ReceiverForm } from './more/receiverForm';

// Cheap phones end the app during a call, so what was chosen is kept until the order is placed or given up.

interface KeptCheckout {
  /** Who shops, and for whom. They have one cart at a time. */
  account: string;
  /** Names the account and the cart. */
  owner: string;
  /** The goods for which it was chosen. */
  lines?: readonly string[];
  isMeal?: boolean;
  choices: Partial<CheckoutChoices>;
  receiver: ReceiverForm;
  offeredFor?: string;
}

interface KeptRecord {
  /** Who shops on this phone. If it is somebody else by now, the record is deleted. */
  shopper: string;
  checkouts: readonly KeptCheckout[];
}

/** How many customers' checkouts the phone keeps. */
const MOST = 8;

const vault = createSessionVault('marevo_kept_checkouts_v1', keyValueStore, { strict: true });

class KeptCheckouts {
  private readonly save = vaultKeeper<KeptRecord>(vault);
  private readonly isRead: Promise<void>;
  private checkouts: readonly KeptCheckout[] = [];

  constructor(private readonly shopper: string) {
    this.isRead = this.read().catch(() => undefined);
  }

  find = async (owner: string): Promise<KeptCheckout | undefined> => {
    await this.isRead;
    return this.checkouts.find((one) => one.owner === owner);
  };

  keep = async (checkout: KeptCheckout): Promise<void> => {
    await this.isRead;
    const others = this.checkouts.filter(({ account }) => account !== checkout.account);
    this.change([...others, checkout].slice(-MOST));
  };

  forget = async (owner: string): Promise<void> => {
    await this.isRead;
    const others = this.checkouts.filter((one) => one.owner !== owner);
    if (others.length < this.checkouts.length) this.change(others);
  };

  private async read(): Promise<void> {
    const record: KeptRecord | null = JSON.parse((await vault.get()) ?? 'null');
    if (record?.shopper === this.shopper) this.checkouts = record.checkouts;
    else if (record) this.save();
  }

  private change(checkouts: readonly KeptCheckout[]): void {
    this.checkouts = checkouts;
    this.save(checkouts.length > 0 ? { shopper: this.shopper, checkouts } : undefined);
  }
}

const keptBy = perSignIn((shopper) => new KeptCheckouts(shopper));

/** The kept checkouts of the user. An agent's account ends with the customer's id, which is cut off here. */
export const keptCheckouts = (account: string): KeptCheckouts => keptBy(account.replace(/:[^:]*$/, ''));
