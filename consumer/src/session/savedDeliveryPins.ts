import { inTurn } from '@marevo/ui/writes';
import { accountVault } from './accountVault';

// The four digits that a customer gives at the handover, kept for the orders that this phone placed. Nothing here is
// sent anywhere, and no failure reaches a screen: a PIN that is missing can always be read from the order.

type Vault = ReturnType<typeof accountVault>;
type Pins = [orderId: string, pin: string][];

const MOST = 40;
const PIN = /^\d{4}$/;

/** By account: what the phone had no room for. It is lost with the app, unless a later save can write it. */
const unwritten = new Map<string, Pins>();

let account: string | null = null;
let revision = 0;

/** Each account has a record of its own; an assisted session's account names the agent and the customer. */
export function setDeliveryPinAccount(next: string | null): void {
  if (next === account) return;
  account = next;
  revision += 1;
}

/** All operations of all accounts run one after another. */
const inOrder = <Answer>(operation: () => Promise<Answer>): Promise<Answer | undefined> =>
  inTurn('delivery PINs', operation).catch(() => undefined);

/** Waits until all that was asked for so far is done. */
export const deliveryPinsSettled = (): Promise<unknown> => inOrder(async () => undefined);

/** The selected account's record, and whether that account is still selected. */
interface Captured {
  owner: string;
  vault: Vault;
  isCurrent: () => boolean;
}

function capture(): Captured | undefined {
  if (account === null) return undefined;
  const captured = revision;
  const vault = accountVault('marevo_consumer_delivery_pins_v2-', account);
  return { owner: account, vault, isCurrent: () => revision === captured };
}

/** A text that is no record of PINs counts as an empty one, so that the next save replaces it. */
function parsePins(text: string | null): Pins {
  try {
    const record: unknown = JSON.parse(text ?? '{}');
    if (typeof record !== 'object' || record === null || Array.isArray(record)) return [];
    return Object.entries(record).filter(
      (pair): pair is [string, string] => typeof pair[1] === 'string' && PIN.test(pair[1]),
    );
  } catch {
    return [];
  }
}

/** A store that merely does not answer gets a second chance. */
const readWritten = async (vault: Vault) => parsePins(await vault.get().catch(() => vault.get()));

/** The newest stand last, each order once. */
const withNewer = (pins: Pins, newer: Pins): Pins => [
  ...pins.filter(([id]) => !newer.some(([newerId]) => newerId === id)),
  ...newer,
];

async function save(orderId: string, pin: string, { owner, vault, isCurrent }: Captured) {
  if (!orderId || !PIN.test(pin)) return;
  await inOrder(async () => {
    if (!isCurrent()) return;
    const added = withNewer(unwritten.get(owner) ?? [], [[orderId, pin]]);
    try {
      const pins = withNewer(await readWritten(vault), added);
      if (!isCurrent()) return;
      await vault.set(JSON.stringify(Object.fromEntries(pins.slice(-MOST))));
      unwritten.delete(owner);
    } catch {
      unwritten.set(owner, added);
    }
  });
}

export async function saveDeliveryPin(orderId: string, pin: string): Promise<void> {
  const captured = capture();
  if (captured) await save(orderId, pin, captured);
}

/**
 * Called before an order is sent or asked for. The returned function keeps its PIN for this account, even if somebody
 * else is served when the answer comes.
 */
export function deliveryPinKeeper(): (orderId: string, pin: string) => Promise<void> {
  const captured = capture();
  return async (orderId, pin) => {
    if (captured) await save(orderId, pin, { ...captured, isCurrent: () => true });
  };
}

export async function getDeliveryPin(orderId: string): Promise<string | null> {
  const captured = capture();
  if (!captured) return null;
  const { owner, vault, isCurrent } = captured;
  const pinIn = (pins: Pins = []) => pins.find(([id]) => id === orderId)?.[1];
  const found = await inOrder(async () => {
    if (!isCurrent()) return undefined;
    const pin = pinIn(unwritten.get(owner)) ?? pinIn(await readWritten(vault));
    return isCurrent() ? pin : undefined;
  });
  return found ?? null;
}

/** Called when customers sign out. It goes ahead even if the account has changed meanwhile. */
export async function clearDeliveryPins(): Promise<void> {
  const captured = capture();
  if (!captured) return;
  const { owner, vault } = captured;
  await inOrder(() => {
    unwritten.delete(owner);
    // What can't be deleted is overwritten, so that it is never read again.
    return vault.remove().catch(() => vault.set('{}'));
  });
}
