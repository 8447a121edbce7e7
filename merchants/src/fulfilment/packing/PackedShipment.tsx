/*
 * Shows one shipment and offers the steps that its status allows. While it is being picked, a
 * sheet that can ship gets the checklist; otherwise a line of text tells where the shipment
 * stands. Each step goes through `change` of the shared `packing`, whose `running` names the step
 * under way.
 */
import { Button, Stack, ThemedText } from '@marevo/ui';
import type { Shipment, WarehouseSheet } from '../../records/Warehouse';
import { CancelPacking } from './CancelPacking';
import { PackingChecklist } from './PackingChecklist';
import { packingState, shipmentRows, shipmentText } from './packingState';
import type { Packing } from './usePacking';

interface PackedShipmentProps {
  shipment: Shipment;
  sheet: WarehouseSheet;
  packing: Packing;
  disabled: boolean;
}

/** What was packed together, and what can still be done with it. */
export function PackedShipment({ shipment, sheet, packing, disabled }: PackedShipmentProps) {
  // The checklist keeps its ticks under `id` and `version` together, so a shipment with a new
  // version doesn't take up the ticks of the old one.
  const { shipment_id: id, version, status } = shipment;
  const { running, change } = packing;
  // Without `isWhole` the rows are still shown, but the checklist is disabled and can't be saved.
  const { rows, isWhole } = shipmentRows(shipment, sheet.pick_list);
  // Undoing is offered in these two states and while picking, sending a part only in these two.
  const isReady = status === 'PACKED' || status === 'STAGED';
  return (
    <Stack gap={3}>
      {status === 'PICKING' && sheet.can_ship ? (
        <PackingChecklist
          goods={`${id} ${version}`}
          rows={rows}
          disabled={disabled || !isWhole}
          busy={running === `PACKED ${id}`}
          onSave={(packages, form) => void change(shipment, 'PACKED', { packages, form })}
        />
      ) : (
        <ThemedText variant="subheading">{shipmentText(shipment)}</ThemedText>
      )}
      {sheet.can_ship && (isReady || status === 'PICKING') && (
        <CancelPacking
          disabled={disabled}
          busy={running === `CANCEL ${id}`}
          onCancel={() => void change(shipment, 'CANCEL')}
        />
      )}
      {isReady && packingState(sheet).mayGoInParts && (
        <Button
          block
          variant="secondary"
          disabled={disabled}
          loading={running === `DISPATCHED ${id}`}
          onPress={() => void change(shipment, 'DISPATCHED')}
        >
          Record this part sent
        </Button>
      )}
    </Stack>
  );
}
