/*
 * Reads the warehouse sheet of one order and sends the shop's changes to it. `pack` creates a
 * shipment from the listed goods, and `change` moves an existing one on or cancels it. Both go
 * through the same `write`, and each brings its own tests on a newly read sheet: `isDone` tells
 * whether the change is already there, `isAsSeen` whether the record is still the one the user
 * saw. That is how a request whose answer was lost can still be recognised as saved.
 */
import { holds, type SentForm, type ShownIn } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { createShipment, updateShipment, warehouseSheet } from '../../api/calls/sales';
import type { Shipment, WarehouseSheet } from '../../records/Warehouse';
import { useBuyer } from '../../session/useBuyer';
import { useCardWrites } from '../../session/useCardWrites';
import { useReadFailed } from '../../shared/useReadFailed';
import type { PackingRow } from './packingState';

/**
 * The statuses that prove an action took effect. A later status counts as well: a shipment found
 * STAGED must have been packed before.
 */
const BECOMES: Record<'PACKED' | 'CANCEL' | 'DISPATCHED', readonly Shipment['status'][]> = {
  PACKED: ['PACKED', 'STAGED', 'DISPATCHED'],
  CANCEL: ['CANCELLED'],
  DISPATCHED: ['DISPATCHED'],
};

/**
 * How to read the sent fields from a stored shipment. Lines are cut down to the two fields that
 * `pack` sends, so that other fields cannot spoil the comparison.
 */
const SHOWN: ShownIn<Shipment, Pick<Shipment, 'lines' | 'package_count'>> = {
  lines: ({ lines }) => lines.map(({ po_line_id, quantity }) => ({ po_line_id, quantity })),
  package_count: (one) => one.package_count,
};

interface Packed {
  packages: number;
  /** The form in which the packages were counted. */
  form: SentForm;
}

/** The packing of one order, and what the shop records of it, one thing at a time. */
export function usePacking(orderId: string) {
  const { key, isReady } = useBuyer();
  const readFailed = useReadFailed();
  const query = useQuery({
    queryKey: ['warehouse', ...key, orderId],
    queryFn: () => warehouseSheet(orderId),
    enabled: isReady,
    refetchOnMount: 'always',
  });
  const { write, ...work } = useCardWrites<WarehouseSheet>({
    record: ['warehouse', orderId],
    query,
    alsoChanges: ['po', 'sales', 'orders'],
  });

  /** Records that all these goods are packed, and in how many packages. */
  const pack = ({ version, shipments }: WarehouseSheet, rows: readonly PackingRow[], { packages, form }: Packed) => {
    // Ids of the shipments that existed before the request. Without them, an older shipment with
    // equal lines and count would pass for the new one.
    const known = shipments.map(({ shipment_id }) => shipment_id);
    const packed = {
      lines: rows.map(({ line_id, packQuantity }) => ({ po_line_id: line_id, quantity: packQuantity })),
      package_count: packages,
    };
    return write({
      name: 'pack',
      form,
      sends: packed,
      send: () => createShipment(orderId, { ...packed, expected_po_version: version }),
      isDone: (now) =>
        now.shipments.some(
          (one) => !known.includes(one.shipment_id) && one.status !== 'CANCELLED' && holds(one, packed, SHOWN),
        ),
      // Creating a shipment depends on the whole order, so the order's version decides here, while
      // `change` compares the version of its shipment.
      isAsSeen: (now) => now.version === version,
      isFinal: true,
    });
  };

  const change = (
    { shipment_id: id, version }: Shipment,
    action: keyof typeof BECOMES,
    { packages: package_count, form }: Partial<Packed> = {},
  ) => {
    // Undefined if the shipment is no longer on the list, which both tests below have to allow
    // for.
    const after = ({ shipments }: WarehouseSheet) => shipments.find(({ shipment_id }) => shipment_id === id);
    return write({
      name: `${action} ${id}`,
      form,
      sends: package_count,
      send: () => updateShipment(orderId, id, { action, package_count, version }),
      isDone: (now) => {
        // A cancelled shipment may be missing from the list.
        const { status = 'CANCELLED', package_count: counted } = after(now) ?? {};
        // For PACKED with 3 packages, a shipment found STAGED with 3 is done and one with 4 is
        // not. Where no count was sent, the status alone decides.
        return BECOMES[action].includes(status) && (package_count === undefined || counted === package_count);
      },
      isAsSeen: (now) => after(now)?.version === version,
    });
  };

  /** Also reads the order again if that read has failed: nothing can be packed without it. */
  const readAgain = () => {
    // Neither result is awaited; a failed read shows through the state of its query.
    void query.refetch();
    void readFailed();
  };

  return { ...work, orderId, query, isReady, readAgain, pack, change };
}

export type Packing = ReturnType<typeof usePacking>;
