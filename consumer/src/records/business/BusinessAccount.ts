import type { BusinessPermission } from './BusinessPermission';

/** A business as one of its members sees it. */
export interface BusinessAccount {
  id: string;
  name: string;
  activity: string;
  location: string;
  region: string;
  phone: string;
  /** "OWNER", "ADMIN" or "MEMBER". */
  role: string;
  permissions?: BusinessPermission[] | null;
  /** "VERIFIED" or "REJECTED". Any other value means not verified yet. */
  verificationStatus?: string | null;
  /** Set if the owner's merchant company belongs to this business. */
  linkedMerchantCompany?: unknown;
}

export type BusinessRow = Pick<BusinessAccount, 'id' | 'name' | 'location'>;

export interface BusinessRegistrationOptions {
  /** The customer's merchant companies that can be registered as a business. */
  companies: { id: string; name: string }[];
  locations: { id: string; name: string; region: string }[];
}

/** What the server needs to open a business account. */
export interface NewBusiness {
  name: string;
  activity: string;
  phone: string;
  unitId: string;
  staffExpected: boolean;
  confirmAuthority: true;
  merchantCompanyId?: string;
}

export interface BusinessInvitation {
  id: string;
  businessId: string;
  name: string;
  role: string;
  /** The duties that this role has. */
  tasks: { label: string }[];
  version: number;
}
