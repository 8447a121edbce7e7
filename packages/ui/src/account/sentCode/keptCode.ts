import { keyValueStore } from '@marevo/device';
import { inTurn } from '../../offline/inTurn';
import { createSessionVault } from '../../security/createSessionVault';

/** What belongs to a code that went to the user's e-mail address; never the code itself. */
export interface KeptCode<Facts = unknown> {
  /** The account that the code was sent for; `NOBODY` at the sign-in. */
  account: string;
  /** What the code is for. */
  name: string;
  /** In ms. */
  sentAt: number;
  facts: Facts;
}

export const NOBODY = '';

/** How long a code lasts. */
const LIFE_MS = 5 * 60_000;

// Phones often end the app while the user reads their e-mails. The phone keeps the facts of the latest code only.
const vault = createSessionVault('marevo.sent_code', keyValueStore, { strict: true });

/** Used if the phone has no secure store. It lasts as long as the app runs. */
let inMemory: string | undefined;

const inOrder = <Result>(task: () => Promise<Result>) => inTurn('sent code', task);

export const keepCode = (code: KeptCode): Promise<void> =>
  inOrder(async () => {
    const text = JSON.stringify(code);
    inMemory = await vault.set(text).then(
      () => undefined,
      () => text,
    );
  });

export const findCode = <Facts>(account: string, name: string): Promise<KeptCode<Facts> | undefined> =>
  inOrder(async () => {
    const code = await read();
    if (!code) return undefined;
    const age = Date.now() - code.sentAt;
    // A code from the future was kept before the phone's clock was put back.
    const isOver = !(age >= 0 && age < LIFE_MS);
    const isSignedOut = account === NOBODY && code.account !== NOBODY;
    if (isOver || isSignedOut) await remove();
    else if (code.account === account && code.name === name) return code as KeptCode<Facts>;
    return undefined;
  });

/** Call it when the code was used, or is not wanted any more. */
export const dropCode = (account: string, name: string): Promise<void> =>
  inOrder(async () => {
    const code = await read();
    if (code?.account === account && code.name === name) await remove();
  });

async function read(): Promise<KeptCode | undefined> {
  const text = inMemory ?? (await vault.get().catch(() => null));
  try {
    return JSON.parse(text ?? 'null') ?? undefined;
  } catch {
    return undefined;
  }
}

async function remove(): Promise<void> {
  inMemory = undefined;
  await vault.remove().catch(() => undefined);
}
