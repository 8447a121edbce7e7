/*
 * Shows the saved buying rule and a button that switches it to the other setting. The button's
 * text names the setting it leads to, while the line above names the current one.
 */
import { Button, Card, Stack, ThemedText } from '@marevo/ui';
import type { BusinessSupplierList } from '../../records/business/suppliers';
import { StepOutcome } from '../page/StepOutcome';
import { useBuyingRule } from './useSupplierWrites';

/** Whether the business buys from everybody, or only from suppliers that it has approved. */
export function BuyingRule({ suppliers }: { suppliers: BusinessSupplierList }) {
  const { approvedOnly, items } = suppliers;
  const rule = useBuyingRule(suppliers);
  // Limiting purchases needs at least one approved supplier, since otherwise nobody would be left
  // to buy from. Lifting the limit is possible even with none: approvedOnly true and no approved
  // items still gives true.
  const canChange = approvedOnly || items.some(({ approved }) => approved);
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="subheading">Who can we buy from?</ThemedText>
        <ThemedText>{approvedOnly ? 'Only suppliers you have approved.' : 'Any eligible seller on Marevo.'}</ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          Saved buying rule. It will apply when business orders are connected.
        </ThemedText>
        <Button block variant="secondary" loading={rule.busy} disabled={!canChange} onPress={() => void rule.change()}>
          {approvedOnly ? 'Allow all eligible sellers' : 'Buy only from approved suppliers'}
        </Button>
        <StepOutcome work={rule} done={{ rule: 'Buying rule saved.' }} />
      </Stack>
    </Card>
  );
}
