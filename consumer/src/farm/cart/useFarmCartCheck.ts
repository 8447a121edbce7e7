import { useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { captureSessionGuard } from '../../api/clientSession';
import { useCustomerScope } from '../../session/ConsumerAuthContext';
import { reviewFarmCart } from '../farmCalls';
import type { FarmCartReview } from './farmCartReview';
import type { FarmCartState } from './farmCartState';

type Check = { about: string } & (
  | { state: 'none' | 'checking' | 'failed'; review?: undefined }
  | { state: 'checked'; review: FarmCartReview }
);

/**
 * Asks the server for stock and prices of the cart. The answer holds only for this very cart, while the screen is in
 * front and online. After any change it is dropped, even if it is still on its way.
 */
export function useFarmCartCheck({ lines, revision }: FarmCartState) {
  const { online } = useNetworkStatus();
  const isFocused = useIsFocused();
  const customer = useCustomerScope();

  const about = JSON.stringify([revision, online, isFocused, customer]);
  const [check, setCheck] = useState<Check>({ about, state: 'none' });
  if (check.about !== about) setCheck({ about, state: 'none' });

  const canCheck = online && isFocused && customer !== null && lines.length > 0 && check.state !== 'checking';
  const tappedOn = useRef<Check>(undefined);

  const start = async () => {
    // A second tap before the next redraw must not ask again.
    if (!canCheck || tappedOn.current === check) return;
    tappedOn.current = check;
    const isSameSession = captureSessionGuard();
    const mine: Check = { about, state: 'checking' };
    const finish = (result: Check) => setCheck((now) => (now === mine && isSameSession() ? result : now));
    setCheck(mine);
    try {
      finish({ about, state: 'checked', review: await reviewFarmCart(lines.map(({ request }) => request)) });
    } catch {
      finish({ about, state: 'failed' });
    }
  };

  const forget = () => setCheck({ about, state: 'none' });

  return { state: check.state, review: check.review, canCheck, online, start, forget };
}
