import { useMerchantTools } from '../../navigation/MerchantTools';
import { CompareCard } from '../../offer/CompareCard';
import { useMyPermissions } from '../../session/capabilities';

/** What else helps a business to buy: goods to count, help at a pickup point, prices of several shops. */
export function BuyerProcurementCards() {
  const { ReceivingQueueCard, CounterAuthorizationCard } = useMerchantTools();
  const mayOrder = useMyPermissions()?.includes('purchasing.place');
  return (
    <>
      {ReceivingQueueCard && <ReceivingQueueCard />}
      {CounterAuthorizationCard && mayOrder && <CounterAuthorizationCard />}
      <CompareCard />
    </>
  );
}
