import { ClaimsCard } from '../claims/ClaimsCard';
import { useMerchantTools } from '../navigation/MerchantTools';

/** Whether the shop is ready to trade, and what its buyers reported. */
export function SellerProcurementCards() {
  const { ReadinessCard } = useMerchantTools();
  return (
    <>
      {ReadinessCard && <ReadinessCard />}
      <ClaimsCard side="SELLER" />
    </>
  );
}
