import { useEffect, useSyncExternalStore } from 'react';
import { useOnReconnect } from '../../network/useOnReconnect';
import { useAppActive } from '../../surroundings/useAppActive';
import { perRun } from '../../writes/perRun';
import type { PayoutApi } from './PayoutApi';
import { PayoutWallet } from './withdrawal/PayoutWallet';
import { isPaying } from './withdrawal/withdrawal';

const POLL_MS = 15_000;

const walletNamed = perRun(() => new PayoutWallet());

/** Reads a wallet after a change made outside its card, such as of the account that its money goes to. */
export const readWallet = (api: PayoutApi): Promise<void> => walletNamed(api.wallet).read(api);

/**
 * The wallet behind the calls: read when the card opens or comes back to the front, when the connection is back, while money
 * is on its way, and until a failed read has worked.
 */
export function usePayoutWallet(api: PayoutApi) {
  const wallet = walletNamed(api.wallet);
  const view = useSyncExternalStore(wallet.subscribe, wallet.getView);
  const isActive = useAppActive();
  useEffect(() => {
    if (isActive) void wallet.read(api);
  }, [wallet, api, isActive]);
  useOnReconnect(() => void wallet.read(api));
  const { summary, readFailed } = view;
  // Reads by itself only with a summary on screen: without one, the user is asked to try again, and that must not jump.
  const isWatching = isActive && summary !== undefined && (readFailed || isPaying(summary));
  useEffect(() => {
    if (!isWatching) return;
    const timer = setInterval(() => void wallet.read(api), POLL_MS);
    return () => clearInterval(timer);
  }, [wallet, api, isWatching]);
  return { wallet, view };
}
