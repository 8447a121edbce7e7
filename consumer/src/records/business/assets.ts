import type { BusinessPermission } from './BusinessPermission';
import type { OfBusiness } from './marketplace';

/** A durable thing that a business owns. Dates look like "2026-12-24", and amounts are decimal texts. */
export interface BusinessAsset {
  id: string;
  version: number;
  name: string;
  category: string;
  condition: string;
  status: string;
  /** "EXTERNAL" if it was bought elsewhere, "TEST_WHOLESALE" if it came from a development purchase. */
  source: string;
  identification: string | null;
  acquiredOn: string | null;
  cost: string | null;
  locationId: string | null;
  custodianId: string | null;
  locationNote: string | null;
  ownershipNote: string | null;
  warrantyUntil: string | null;
  nextService: string | null;
  nextInspection: string | null;
  marketValue: string | null;
  valuedOn: string | null;
  /** How many months it should last. */
  life: number | null;
  residual: string | null;
  depreciationStart: string | null;
  depreciation?: { book: string | null; lost: string | null } | null;
  /** The marketplace that the server proposes for it. */
  saleVertical: string;
  marketplaceLinked?: boolean;
}

export type AssetRow = Pick<BusinessAsset, 'id' | 'name' | 'category' | 'status' | 'condition' | 'source'>;

interface NamedChoice {
  id: string;
  name: string;
  active: boolean;
}

export interface BusinessAssetBook extends OfBusiness {
  assets: AssetRow[];
  nextCursor?: string | null;
  permissions: BusinessPermission[];
  locations: NamedChoice[];
  staff: NamedChoice[];
  /** Whether goods of development purchases may be added as assets. */
  testImports?: boolean;
}

export interface BusinessAssetDetail extends OfBusiness {
  asset: BusinessAsset;
  files: AssetFile[];
  costs: { kind: string; total: string | null }[];
  activities: { id: string; kind: string; on: string; note: string | null; cost: string | null }[];
  history: { id: string; action: string; at: string; details?: unknown }[];
  moreHistory?: boolean;
  /** Missing if the asset can't be sold. */
  disposal?: AssetDisposal | null;
}

export interface AssetFile {
  id: string;
  label: string;
  kind: string;
  /** The media type of the file. */
  type: string;
}

export interface AssetReceiptLine {
  id: string;
  name: string;
  remaining: number;
  number: string;
  nextUnit: number;
}

export interface AssetDisposal {
  current?: AssetDisposalRequest | null;
  history: Pick<AssetDisposalRequest, 'id' | 'createdAt' | 'state' | 'price'>[];
  more?: boolean;
}

/** A request for permission to sell an asset. */
export interface AssetDisposalRequest {
  id: string;
  version: number;
  state: string;
  vertical: string;
  price: string;
  createdAt: string;
  estimate?: { fee: string; proceeds: string } | null;
  requestNote?: string | null;
  reason?: string | null;
  canApprove?: boolean;
  canDecline?: boolean;
  canCancel?: boolean;
}
