import { countOf } from '@marevo/ui';
import type { PickLine, Shipment, WarehouseSheet } from '../../records/Warehouse';

/** A product on a packing list. */
export interface PackingRow extends PickLine {
  /** In trade units. */
  packQuantity: number;
}

/** Where the packing of an order stands. */
export function packingState({ can_ship, partial_allowed, lifecycle, pick_list, shipments }: WarehouseSheet) {
  const remaining = pick_list.filter((line) => line.remaining > 0);
  const live = shipments.filter(({ status }) => status !== 'CANCELLED');
  const isPicking = live.some(({ status }) => status === 'PICKING');
  const hasWork = remaining.length > 0 || isPicking;
  return {
    /** Goods that nobody has begun to pack. */
    rows: can_ship && !isPicking ? remaining.map((line) => ({ ...line, packQuantity: line.remaining })) : [],
    live,
    isPacked: can_ship && !hasWork && live.length > 0,
    isUnclear: can_ship && !hasWork && live.length === 0,
    isClosed: !can_ship && lifecycle !== 'DISPATCHED',
    mayGoInParts: partial_allowed && lifecycle === 'DISPATCHED' && live.length > 1,
  };
}

/** The goods of a shipment that is being picked; `isWhole` is false if some of them are missing from the list. */
export function shipmentRows({ lines }: Shipment, pickList: readonly PickLine[]) {
  const rows = lines.flatMap(({ po_line_id, quantity }): PackingRow[] => {
    const line = pickList.find(({ line_id }) => line_id === po_line_id);
    return line ? [{ ...line, packQuantity: quantity }] : [];
  });
  return { rows, isWhole: rows.length === lines.length };
}

const STATUS_TEXT: Partial<Record<Shipment['status'], string>> = {
  DISPATCHED: 'Goods sent (recorded)',
  STAGED: 'Ready for collection',
  PACKED: 'Packed',
};

export const shipmentText = ({ status, package_count }: Shipment): string =>
  `${STATUS_TEXT[status] ?? 'Packing started'}${package_count ? ` · ${countOf(package_count, 'package')}` : ''}`;
