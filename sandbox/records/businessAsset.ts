/*
 * Keeps the durable things that businesses own as one list per world, and builds new records for
 * it. A record holds the thing's own fields under `asset`, with its files, activities, history and
 * sale requests beside them. The builder only returns a record, so a caller has to add it to the
 * list.
 */
import { stateOf } from '../server/World';
import { newId } from './newId';

type Text = string | null;

interface AssetFile {
  id: string;
  label: string;
  kind: string;
  type: string;
  /** The picture loads without a token, so nobody can guess its link. */
  link: string;
}

export interface SaleRequest {
  id: string;
  version: number;
  state: string;
  vertical: string;
  price: string;
  createdAt: string;
  requestNote: string;
  reason: Text;
}

/** A durable thing of a business, in the form in which clients read it, with all that happened to it. */
export interface BusinessAsset {
  businessId: string;
  asset: {
    id: string;
    version: number;
    name: string;
    category: string;
    condition: string;
    status: string;
    source: string;
    identification: Text;
    acquiredOn: Text;
    cost: Text;
    locationId: Text;
    custodianId: Text;
    locationNote: Text;
    ownershipNote: Text;
    warrantyUntil: Text;
    nextService: Text;
    nextInspection: Text;
    marketValue: Text;
    valuedOn: Text;
    life: number | null;
    residual: Text;
    depreciationStart: Text;
  };
  files: AssetFile[];
  activities: { id: string; kind: string; on: string; note: Text; cost: Text }[];
  history: { id: string; action: string; at: string; details: object | null }[];
  /** The newest first. */
  sales: SaleRequest[];
}

export const businessAssetsIn = stateOf<BusinessAsset[]>(() => []);

/**
 * `fields` is spread last, so it replaces any default, even the new id: with a name and `version:
 * 3`, the version is 3 while the condition stays "GOOD". It reaches `asset` only; files,
 * activities, history and sales start empty and have to be filled on the returned record.
 */
export const businessAsset = (
  businessId: string,
  fields: Partial<BusinessAsset['asset']> & { name: string },
): BusinessAsset => ({
  businessId,
  asset: {
    id: newId('asset'),
    version: 1,
    category: 'OTHER',
    condition: 'GOOD',
    status: 'STORED',
    source: 'EXTERNAL',
    identification: null,
    acquiredOn: null,
    cost: null,
    locationId: null,
    custodianId: null,
    locationNote: null,
    ownershipNote: null,
    warrantyUntil: null,
    nextService: null,
    nextInspection: null,
    marketValue: null,
    valuedOn: null,
    life: null,
    residual: null,
    depreciationStart: null,
    ...fields,
  },
  files: [],
  activities: [],
  history: [],
  sales: [],
});
