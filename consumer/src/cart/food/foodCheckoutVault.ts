import { inTurn } from '@marevo/ui/writes';
import { accountVault } from '../../session/accountVault';
import { validRecoveryCartId } from '../placed/validRecoveryCartId';

// The food cart that was sent as an order, kept until it is known what became of it: also when the app is closed.

function vaultOf(customerId: string) {
  if (!customerId) throw new Error('Sign in to check your food order.');
  return accountVault('marevo_food_checkout_v1_', customerId);
}

export async function readFoodCheckout(customerId: string): Promise<string | undefined> {
  const kept = await vaultOf(customerId).get();
  if (kept === null) return undefined;
  if (!validRecoveryCartId(kept)) throw new Error('Could not read your last food order.');
  return kept;
}

/** Call this before the order is sent. It fails while another order may be on its way. */
export async function rememberFoodCheckout(customerId: string, cartId: string): Promise<void> {
  const vault = vaultOf(customerId);
  if (!validRecoveryCartId(cartId)) throw new Error('Check your food cart.');
  await inTurn(`food order of ${customerId}`, async () => {
    const kept = await readFoodCheckout(customerId);
    if (kept !== undefined && kept !== cartId) throw new Error('Check your earlier food order first.');
    await vault.set(cartId);
  });
}

/** Leaves another cart's order alone. */
export async function forgetFoodCheckout(customerId: string, cartId: string): Promise<void> {
  const vault = vaultOf(customerId);
  await inTurn(`food order of ${customerId}`, async () => {
    if ((await readFoodCheckout(customerId)) === cartId) await vault.remove();
  });
}
