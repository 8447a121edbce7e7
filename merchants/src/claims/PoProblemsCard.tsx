import { Button, Card, IntoView, Stack, ThemedText } from '@marevo/ui';
import type { WholesalePurchaseOrder } from '../records/PurchaseOrder';
import { useAuth } from '../session/MerchantAuthContext';
import { ClaimsCard } from './ClaimsCard';
import { ReportProblem } from './ReportProblem';

export interface PoProblemsCardProps {
  order: WholesalePurchaseOrder;
  disabled: boolean;
  /** Opens the goods check of the same screen. */
  onReceive?: () => void;
}

/** Reports a problem with a paid order, and shows those reported. */
export function PoProblemsCard({ order, disabled, onReceive }: PoProblemsCardProps) {
  const { assistedDiscovery } = useAuth();
  return (
    <>
      <IntoView>
        <Card>
          <Stack gap={3}>
            <ThemedText variant="heading">What is wrong?</ThemedText>
            {onReceive && (
              <Button block variant="secondary" onPress={onReceive}>
                Missing, damaged or wrong goods — count goods
              </Button>
            )}
            <ThemedText tone="muted">
              {assistedDiscovery
                ? 'Report the problem here. Do not send goods back without instructions.'
                : 'For goods already recorded, or goods that need to go back, use Get help with this order. Do not send goods back without instructions.'}
            </ThemedText>
            <ReportProblem order={order} disabled={disabled} />
          </Stack>
        </Card>
      </IntoView>
      <ClaimsCard side="BUYER" orderId={order.purchase_order_id} />
    </>
  );
}
