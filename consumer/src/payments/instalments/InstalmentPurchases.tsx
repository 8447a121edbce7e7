import { useOptionalAuth } from '../../session/ConsumerAuthContext';
import { PurchaseList, type PurchaseWays } from './PurchaseList';

/** What the signed-in customer pays bit by bit; nothing for everybody else. */
export function InstalmentPurchases(ways: PurchaseWays) {
  const session = useOptionalAuth()?.session;
  if (!session?.customerId || session.provisional) return null;
  return <PurchaseList key={session.customerId} scope={session.customerId} {...ways} />;
}
