/*
 * Puts the ways to report a problem with one order above the list of problems already reported for
 * it. ReportProblem decides by itself whether it draws anything, and ClaimsCard is narrowed to
 * this order by its id.
 */
import { Button, Card, IntoView, Stack, ThemedText } from '@marevo/ui';
import type { WholesalePurchaseOrder } from '../records/PurchaseOrder';
import { useMyPermissions } from '../session/capabilities';
import { useAuth } from '../session/MerchantAuthContext';
import { ClaimsCard } from './ClaimsCard';
import { ReportProblem } from './ReportProblem';

export interface PoProblemsCardProps {
  /**
   * If its inner order is missing or has an empty refund list, hasRefunds becomes false, and the
   * list below may then say that no refunds are waiting.
   */
  order: WholesalePurchaseOrder;
  disabled: boolean;
  /** Opens the goods check of the same screen. */
  onReceive?: () => void;
}

/** Reports a problem with a paid order, and shows the reported ones. An agent can only look at them. */
export function PoProblemsCard({ order, disabled, onReceive }: PoProblemsCardProps) {
  // Chooses the wording here and nothing else; the count button goes by permission.
  const { assistedDiscovery } = useAuth();
  // Permissions that are not known count as missing, so the count button stays hidden until they
  // are there.
  const mayCount = useMyPermissions()?.includes('purchasing.receive') ?? false;
  return (
    <>
      <IntoView>
        <Card>
          <Stack gap={3}>
            <ThemedText variant="heading">What is wrong?</ThemedText>
            {onReceive && mayCount && (
              <Button block variant="secondary" onPress={onReceive}>
                Missing, damaged or wrong goods — count goods
              </Button>
            )}
            <ThemedText tone="muted">
              {assistedDiscovery
                ? 'A member of the business must report this problem. Do not send goods back without instructions.'
                : 'For goods already recorded, or goods that need to go back, use Get help with this order. Do not send goods back without instructions.'}
            </ThemedText>
            <ReportProblem order={order} disabled={disabled} />
          </Stack>
        </Card>
      </IntoView>
      <ClaimsCard side="BUYER" orderId={order.purchase_order_id} hasRefunds={!!order.order?.refunds.length} />
    </>
  );
}
