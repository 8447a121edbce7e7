import { useEffect, useSyncExternalStore } from 'react';
import type { PayoutApi } from './PayoutApi';
import { PayoutWallet } from './withdrawal/PayoutWallet';

const wallets = new Map<string, PayoutWallet>();

function walletNamed(name: string): PayoutWallet {
  const wallet = wallets.get(name) ?? new PayoutWallet();
  wallets.set(name, wallet);
  return wallet;
}

/** For what changes a wallet from outside its card, such as the account that its money goes to. */
export const readWallet = (api: PayoutApi): Promise<void> => walletNamed(api.wallet).read(api);

/** The wallet behind the calls, read when the card opens. */
export function usePayoutWallet(api: PayoutApi) {
  const wallet = walletNamed(api.wallet);
  const view = useSyncExternalStore(wallet.subscribe, wallet.getView);
  useEffect(() => void wallet.read(api), [wallet, api]);
  return { wallet, view };
}
