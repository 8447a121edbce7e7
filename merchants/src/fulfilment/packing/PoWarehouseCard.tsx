/*
 * Shows what is left to pack for one order, the shipments already made, and the way on to the
 * handover. `PoWarehouseCard` gets the sheet and the writes from `usePacking` and settles whether
 * the user may act; `PackingSheet` turns the sheet into sections through `packingState`. A press
 * goes back to the hook's `pack`, or to the packing object handed to each shipment. Both share
 * that one object, so a write that runs in one section locks the others too.
 */
import { Badge, Button, Card, Divider, InlineAlert, IntoView, QueryState, Stack, ThemedText } from '@marevo/ui';
import { Fragment } from 'react';
import type { WarehouseSheet } from '../../records/Warehouse';
import { Finding } from '../../shared/Finding';
import { PackedShipment } from './PackedShipment';
import { PackingChecklist } from './PackingChecklist';
import { packingState } from './packingState';
import { type Packing, usePacking } from './usePacking';

interface PoWarehouseCardProps {
  orderId: string;
  /**
   * Added to the card's own reasons for locking the buttons; false does not by itself unlock them.
   */
  disabled: boolean;
  /** Opens the order's own page, on which it is marked ready and handed over. */
  onContinue: () => void;
}

/** A shop packs the goods of a paid order. Ticks and counts stay through a time offline. */
export function PoWarehouseCard({ orderId, disabled, onContinue }: PoWarehouseCardProps) {
  const packing = usePacking(orderId);
  const { query, isReady, busy } = packing;
  // A list that is being read again locks the buttons too, although it stays on screen. Otherwise
  // a press could send the version of a sheet that is about to be replaced.
  const mayAct = isReady && !disabled && !query.isFetching && !query.isError && !busy;
  return (
    <Card>
      <Stack>
        <ThemedText variant="heading">Pack goods</ThemedText>
        <QueryState
          query={query}
          errorTitle="Could not load goods to pack"
          onRetry={packing.readAgain}
          skeleton={<Finding text="Loading goods…" />}
        >
          {(sheet) => <PackingSheet sheet={sheet} packing={packing} disabled={!mayAct} onContinue={onContinue} />}
        </QueryState>
        {!isReady && <InlineAlert>Connect to the internet to pack this order.</InlineAlert>}
      </Stack>
    </Card>
  );
}

interface PackingSheetProps {
  sheet: WarehouseSheet;
  packing: Packing;
  disabled: boolean;
  onContinue: () => void;
}

/**
 * The sections are independent and several can show at once. With 2 boxes left and one shipment
 * packed, both the checklist and that shipment appear; with nothing left, the checklist goes and
 * the "Goods packed" part takes its place. While a shipment is being picked, `rows` is empty and
 * its goods are ticked within the shipment instead.
 */
function PackingSheet({ sheet, packing, disabled, onContinue }: PackingSheetProps) {
  const { rows, live, isPacked, isUnclear, isClosed } = packingState(sheet);
  // `busy` stands for any running write, `running` for its name. The checklist shows progress just
  // for `pack`; a change to a shipment locks it without that sign.
  const { query, busy, running, pack, failureOf, forgetOutcome } = packing;
  const failure = failureOf();
  return (
    <>
      {rows.length > 0 && (
        <PackingChecklist
          goods={contentKey(packing.orderId, sheet)}
          rows={rows}
          disabled={disabled}
          busy={running === 'pack'}
          onSave={(packages, form) => void pack(sheet, rows, { packages, form })}
        />
      )}
      {live.map((shipment, place) => (
        <Fragment key={`${shipment.shipment_id} ${shipment.version}`}>
          {(place > 0 || rows.length > 0) && <Divider />}
          <PackedShipment shipment={shipment} sheet={sheet} packing={packing} disabled={disabled} />
        </Fragment>
      ))}
      {isPacked && (
        <>
          <Badge tone="success">Goods packed</Badge>
          <Button block disabled={disabled} onPress={onContinue}>
            {sheet.lifecycle === 'READY_FOR_DISPATCH' ? 'Go to handover' : 'Continue to mark ready'}
          </Button>
        </>
      )}
      {isClosed && <ThemedText tone="muted">This order is not available for packing.</ThemedText>}
      {isUnclear && <InlineAlert tone="alert">Could not confirm the packing list. Refresh or get help.</InlineAlert>}
      {failure && (
        <IntoView>
          <Stack gap={3}>
            <InlineAlert tone="alert">{failure}</InlineAlert>
            <Button
              block
              variant="secondary"
              icon="refresh"
              disabled={busy}
              loading={query.isFetching}
              onPress={() => {
                // The old failure is dropped before the new read, so that the message does not
                // outlast the list it was about.
                forgetOutcome();
                packing.readAgain();
              }}
            >
              Refresh packing list
            </Button>
          </Stack>
        </IntoView>
      )}
      <ThemedText variant="bodySmall" tone="muted">
        Packing does not send the goods. Use the order handover and the required PIN.
      </ThemedText>
    </>
  );
}

/**
 * Names the goods to which the ticks belong. Other changes of the order, such as a new delivery time, keep the ticks.
 */
const contentKey = (orderId: string, { pick_list, shipments }: WarehouseSheet) =>
  JSON.stringify([
    orderId,
    pick_list.map(({ line_id, remaining }) => [line_id, remaining]),
    shipments.map(({ shipment_id, version }) => [shipment_id, version]),
  ]);
